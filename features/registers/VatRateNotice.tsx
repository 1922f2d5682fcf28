import { observer } from 'mobx-react-lite';
import type { VatAccount } from '@/api/registers';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { findVatAccount } from '@/features/figures/documentLines';
import { noteUnderField } from '@/ui/fields/noteUnderField';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';

interface VatRateNoticeProps {
  rate: number | string | undefined;
  vatList: readonly VatAccount[];
}

/** Tells that no VAT account has this rate: a country may change its VAT, while items keep the old rate. */
export const VatRateNotice = observer(function VatRateNotice({ rate, vatList }: VatRateNoticeProps) {
  const { t } = useTranslation();
  // Without any account there is no VAT to choose.
  if (!Number(rate) || vatList.length === 0 || findVatAccount(rate, vatList)) return null;
  return (
    <AppText style={[noteUnderField, { fontSize: 12, color: preferencesStore.NEWCOLORS.errorRed }]}>
      {`${t('VAT')} ${leftToRightText(`${rate}%`)}: ${t('VAT_RATE_HAS_NO_ACCOUNT')}`}
    </AppText>
  );
});
