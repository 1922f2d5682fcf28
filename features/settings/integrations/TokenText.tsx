import { observer } from 'mobx-react-lite';
import { copyText } from '@/core/platform/copyText';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { IconTitleButton } from '@/ui/buttons/IconTitleButton';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { ToastIt } from '@/ui/toasts/toasts';

const END = 4;

async function handleCopyToken(token: string) {
  if (await copyText(token)) ToastIt(t('TOKEN_COPIED'));
}

/** An access token with a button that copies it. Only its end is visible, unless it is new. */
export const TokenText = observer(function TokenText({ token, isNew }: { token: string; isNew?: boolean }) {
  return (
    <>
      <AppText
        showText
        style={{ fontSize: 14, lineHeight: 22, textAlign: 'center', color: preferencesStore.NEWCOLORS.minor }}
      >
        {leftToRightText(isNew ? token : `•••• ${token.slice(-END)}`)}
      </AppText>
      <IconTitleButton icon="copy" title={t('COPY')} onPress={() => void handleCopyToken(token)} />
    </>
  );
});
