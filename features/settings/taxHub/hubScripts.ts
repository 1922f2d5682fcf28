import { scriptLiteral } from '@/core/platform/scriptLiteral';

interface HubSession {
  companyId: string;
  token: string;
}

/** Only the hub's own pages get the session; the page compares, as it writes its origin the same way on both sides. */
const onlyAt = (link: string, script: string) =>
  `(function () { if (location.origin !== new URL(${scriptLiteral(link)}).origin) return; ${script} })();`;

/**
 * Hands the session over before the page's own scripts run, and takes away the hub's session for another business or
 * user, which the page would show until it is told.
 */
export const firstHubScript = (link: string, { companyId, token }: HubSession) =>
  onlyAt(
    link,
    `
  var companyId = ${scriptLiteral(companyId)}, token = ${scriptLiteral(token)};
  window.peloraCompanyId = companyId;
  window.peloraToken = token;
  if (localStorage.getItem('peloraCompanyId') !== companyId || localStorage.getItem('peloraToken') !== token)
    localStorage.removeItem('mervaToken');
`,
  );

/** Runs in the loaded page: one that began with another session keeps the new one and starts again. */
export const hubSyncScript = (link: string, { companyId, token }: HubSession) =>
  onlyAt(
    link,
    `
  var companyId = ${scriptLiteral(companyId)}, token = ${scriptLiteral(token)};
  var storedCompanyId = localStorage.getItem('peloraCompanyId');
  var storedToken = localStorage.getItem('peloraToken');
  function post(message) { window.ReactNativeWebView.postMessage(JSON.stringify(message)); }
  post({
    storedMervaToken: localStorage.getItem('mervaToken'),
    storedCompanyId: storedCompanyId,
    storedToken: storedToken,
    newCompanyId: companyId,
    newToken: token
  });
  if (storedCompanyId !== companyId || storedToken !== token) {
    localStorage.removeItem('mervaToken');
    localStorage.setItem('peloraCompanyId', companyId);
    localStorage.setItem('peloraToken', token);
    location.reload();
  } else post({ peloraCompanyId: storedCompanyId, peloraToken: storedToken });
`,
  );

/**
 * For browsers, where neither script reaches the hub: it goes by this address, and ends the session of whoever used the
 * browser before.
 */
export function hubAddressFor(link: string, userId: string): string {
  const address = new URL(link);
  address.searchParams.set('user', userId);
  return address.href;
}
