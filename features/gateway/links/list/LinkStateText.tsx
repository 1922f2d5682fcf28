/*
 * Turns a link into a short coloured word in brackets. getTerminalLinkListDisplayStatus settles
 * the status and the lock reason, so this component decides nothing but the look: one colour for
 * an enabled link and the error colour for the other states.
 */
import { observer } from 'mobx-react-lite';
import { useWindowDimensions } from 'react-native';
import type { PaymentLink } from '@/api/gateway';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { successColour } from '@/ui/look/successColour';
import { AppText } from '@/ui/text/AppText';
import { Tooltip } from '@/ui/text/Tooltip';
import { getTerminalLinkListDisplayStatus } from './linkState';

interface LinkStateTextProps {
  linkData: PaymentLink;
  size?: number;
}

/** What a link is at present, in brackets. A tap tells why it is locked. */
export const LinkStateText = observer(function LinkStateText({ linkData, size = 12 }: LinkStateTextProps) {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const { status, lockReason } = getTerminalLinkListDisplayStatus(linkData);
  const text = (
    <AppText
      style={{
        flexShrink: 0,
        fontSize: size,
        color: status === 'ENABLED' ? successColour() : preferencesStore.NEWCOLORS.errorRed,
        textDecorationLine: lockReason ? 'underline' : undefined,
      }}
    >
      {`(${t(status === 'SOLD_OUT' ? 'LINK_SOLD_OUT' : status)})`}
    </AppText>
  );
  // A reason comes only with LOCKED, so the other states are plain text. A locked link without a
  // reason is plain too, with neither underline nor tooltip.
  return lockReason ? (
    <Tooltip message={lockReason} maxWidth={width - 40}>
      {text}
    </Tooltip>
  ) : (
    text
  );
});
