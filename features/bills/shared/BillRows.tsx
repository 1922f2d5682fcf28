import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BusinessSettingsKeeper } from '@/session/BusinessSettingsKeeper';
import { GreyRow } from '@/ui/cards/GreyRow';
import type { BillInquiryResult } from './billInquiry';
import { billRows } from './billKinds';

interface BillRowsProps {
  result: BillInquiryResult;
  /** Formats the dates, such as `billDay`. Without it they stay as the server wrote them. */
  writeDate?: (date: string) => string;
}

/** All that is known of a bill. Of phone bills there is only the `TermChoice`. */
export const BillRows = observer(function BillRows({ result, writeDate }: BillRowsProps) {
  const { t } = useTranslation();
  return (
    <View style={{ gap: 8 }}>
      <BusinessSettingsKeeper />
      {billRows(result, writeDate).map(({ label, value }) => (
        <GreyRow key={label} title={t(label)} value={value} />
      ))}
    </View>
  );
});
