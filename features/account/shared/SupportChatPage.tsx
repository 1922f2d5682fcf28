import { useState } from 'react';
import { BuildFlags } from '@/core/buildFlags';
import { settings } from '@/core/settings';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { WritablePage } from '@/ui/pages/frames/WritablePage';
import { readableEmail } from './contact';
import { chatUserScript, ownChatScript } from './supportChatUser';

interface SupportChatPageProps {
  /** What the support team reads in place of a fact about the user that isn't known. */
  missing?: string;
}

/** The chat with the support team, which learns who the user is by the time it opens. */
export function SupportChatPage({ missing = '' }: SupportChatPageProps) {
  const { t } = useTranslation();
  const [page] = useState(() =>
    BuildFlags.isPersianVersion
      ? { url: settings.goftinoUrl, firstScript: chatUserScript(missing) + ownChatScript() }
      : {
          url: `${preferencesStore.crispUrl}&user_email=${encodeURIComponent(readableEmail(userAccountStore.email))}`,
          firstScript: ownChatScript(),
        },
  );
  // The app holds the camera's permission too: no page but the chat's own may come near it.
  return <WritablePage {...page} label={t('CHAT_WITH_SUPPORT')} staysOnOrigin isChat />;
}
