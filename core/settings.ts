import { BuildFlags } from './buildFlags';

/**
 * Addresses, client keys and identifiers of one build. They come from the build's environment (see README);
 * whatever it leaves out leads to the local backend, so that a checkout runs without any setting.
 */
const apiHost =
  (BuildFlags.isDevelopmentVersion ? process.env.EXPO_PUBLIC_STAGING_API_HOST : process.env.EXPO_PUBLIC_API_HOST) ||
  'http://localhost:4600';

/** The web pages that belong to the company's other services. */
const webHost =
  (BuildFlags.isDevelopmentVersion ? process.env.EXPO_PUBLIC_STAGING_WEB_HOST : process.env.EXPO_PUBLIC_WEB_HOST) ||
  `${apiHost}/web`;

const supportChatSiteId =
  (BuildFlags.isDevelopmentVersion
    ? process.env.EXPO_PUBLIC_STAGING_SUPPORT_CHAT_ID
    : process.env.EXPO_PUBLIC_SUPPORT_CHAT_ID) || '';

const websiteUrl = process.env.EXPO_PUBLIC_WEBSITE_URL || `${webHost}/site`;

const googleClientId = process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID || '';

export const settings = {
  apiHost,
  webHost,
  rfiProjectLink: process.env.EXPO_PUBLIC_RFI_LINK || `${webHost}/rfi`,
  websiteUrl,
  /** Questions and answers about products and services. */
  itemsHelpPage: process.env.EXPO_PUBLIC_ITEMS_HELP_PAGE || `${websiteUrl}/help/items`,
  minioUrl: process.env.EXPO_PUBLIC_OBJECT_STORE_URL || `${apiHost}/files`,
  crispUrl: `${process.env.EXPO_PUBLIC_SUPPORT_CHAT_URL || `${webHost}/chat`}?website_id=${encodeURIComponent(supportChatSiteId)}`,
  customerClubLink: process.env.EXPO_PUBLIC_CUSTOMER_CLUB_LINK || `${webHost}/club`,
  catalogLink: process.env.EXPO_PUBLIC_CATALOG_LINK || `${webHost}/catalog`,
  peloraPayLink: BuildFlags.isDevelopmentVersion
    ? `${apiHost}/pay`
    : process.env.EXPO_PUBLIC_PAY_LINK || `${webHost}/pay`,
  mervaLink: process.env.EXPO_PUBLIC_MERVA_LINK || `${webHost}/merva`,
  unleashUrl: process.env.EXPO_PUBLIC_FLAGS_URL || `${apiHost}/proxy`,
  unleasClientKey: process.env.EXPO_PUBLIC_FLAGS_KEY || 'local',
  staticFilesUrl: process.env.EXPO_PUBLIC_STATIC_FILES_URL || `${apiHost}/static`,
  /** The live-chat page of the support sheet. */
  goftinoUrl: process.env.EXPO_PUBLIC_LIVE_CHAT_URL || `${webHost}/live-chat`,
  supportUserEmail: process.env.EXPO_PUBLIC_SUPPORT_EMAIL || 'support@pelora.example',
  /** The server gives accounts made without an e-mail an address of this domain, which nobody reads. */
  placeholderEmailDomain: process.env.EXPO_PUBLIC_PLACEHOLDER_EMAIL_DOMAIN || 'no-email.pelora.example',
  googleClientId,
  /** The identity module's configuration: see core/platform/identityModule.ts. */
  identityConfiguration:
    process.env.EXPO_PUBLIC_IDENTITY_CONFIGURATION || JSON.stringify({ service: `${apiHost}/api/v1/identity` }),
  /** What opens Google's sign-in in a browser. */
  googleScriptUrl: googleClientId ? 'https://accounts.google.com/gsi/client' : `${webHost}/google-sign-in.js`,
  cafeBazaarPage: `${process.env.EXPO_PUBLIC_CAFE_BAZAAR_URL || 'https://cafebazaar.ir'}/app/ir.pelora.app`,
  myketPage: `${process.env.EXPO_PUBLIC_MYKET_URL || 'https://myket.ir'}/app/ir.pelora.app`,
};
