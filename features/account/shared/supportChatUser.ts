import { getAppVersion } from '@/core/platform/deviceFacts';
import { businessStore } from '@/core/stores/business';
import { deviceStore } from '@/core/stores/device';
import { userAccountStore } from '@/core/stores/userAccount';
import { readableEmail } from './contact';

const NONE = '🚫';

/** What the support team sees of the user beside the chat. */
function chatUser() {
  const { fullname, mobile, id } = userAccountStore;
  const email = readableEmail(userAccountStore.email);
  const name = fullname || email || mobile;
  const companies = businessStore.businessData.map((business) => business.name).join(' - ');
  const device = JSON.stringify({ ...deviceStore.deviceInfo, appVersion: getAppVersion() });
  return {
    email: email || NONE,
    phone: mobile || NONE,
    name: name ? `${name} - موبایل` : 'کاربر موبایل',
    tags: `userId: ${id || NONE}, companies: ${companies || NONE}, ${device} `,
    forceUpdate: true,
  };
}

/** A value as it may stand in any script: no text in it can end the literal or the script. */
const scriptLiteral = (value: unknown) =>
  JSON.stringify(value).replace(/[<\u2028\u2029]/g, (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`);

/** Tells the chat page who the user is, as soon as it listens. */
export const chatUserScript = () =>
  `window.addEventListener('goftino_ready', function () { Goftino.setUser(${scriptLiteral(chatUser())}); });`;
