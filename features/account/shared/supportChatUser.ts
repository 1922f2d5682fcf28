import { getAppVersion } from '@/core/platform/deviceFacts';
import { scriptLiteral } from '@/core/platform/scriptLiteral';
import { businessStore } from '@/core/stores/business';
import { deviceStore } from '@/core/stores/device';
import { userAccountStore } from '@/core/stores/userAccount';
import { readableEmail } from './contact';

/** What the support team sees of the user beside the chat. `missing` stands for what isn't known. */
function chatUser(missing: string) {
  const { fullname, mobile, id } = userAccountStore;
  const email = readableEmail(userAccountStore.email);
  const name = fullname || email || mobile;
  const companies = businessStore.businessData.map((business) => business.name).join(' - ');
  // Whoever has the push token can send messages in the app's name.
  const { pushNotificationToken: _secret, ...facts } = deviceStore.deviceInfo;
  const device = JSON.stringify({ ...facts, appVersion: getAppVersion() });
  return {
    email: email || missing,
    phone: mobile || missing,
    name: name ? `${name} - موبایل` : 'کاربر موبایل',
    tags: `userId: ${id || missing}, companies: ${companies || missing}, ${device} `,
    forceUpdate: true,
  };
}

/** Tells the chat page who the user is: as soon as it listens, or at once when it does already. */
export const chatUserScript = (missing: string) => `(function () {
  function tell() { window.Goftino.setUser(${scriptLiteral(chatUser(missing))}); }
  if (window.Goftino && window.Goftino.setUser) tell();
  else window.addEventListener('goftino_ready', tell);
})();`;

/**
 * Has the chat page forget the conversation of the device's last user, which it keeps in its own storage. Whoever signs in
 * after they have begun to write goes on with theirs.
 */
export const ownChatScript = () => `(function () {
  var user = ${scriptLiteral(userAccountStore.id)};
  var last = localStorage.getItem('peloraUser');
  if (last && last !== user) {
    localStorage.clear();
    sessionStorage.clear();
    var host = location.hostname.split('.');
    document.cookie.split('; ').forEach(function (cookie) {
      var ended = cookie.split('=')[0] + '=; max-age=0; path=/';
      document.cookie = ended;
      // It may be for a larger part of the address.
      host.forEach(function (_, place) { document.cookie = ended + '; domain=' + host.slice(place).join('.'); });
    });
  }
  if (user) localStorage.setItem('peloraUser', user);
})();`;
