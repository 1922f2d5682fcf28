import { firstBusinessTexts } from './first/business';
import { gateTexts } from './first/gates';
import { firstHomeTexts } from './first/home';
import { firstKitTexts } from './first/kit';
import { roleNames } from './first/roles';
import { firstServerTexts } from './first/server';
import { firstSharedTexts } from './first/shared';
import { signInTexts } from './first/signIn';

/** What the gates, signing in and home can show. It comes with the start. */
export const firstTexts = {
  ...firstBusinessTexts,
  ...gateTexts,
  ...firstHomeTexts,
  ...firstKitTexts,
  ...roleNames,
  ...firstServerTexts,
  ...firstSharedTexts,
  ...signInTexts,
};
