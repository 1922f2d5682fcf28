import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { DialogFrame } from '@/ui/dialogs/DialogFrame';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';

interface ReplaceChartDialogProps {
  isPending: boolean;
  onConfirm: () => void;
  onCancel: () => void;
}

/** Asks before all accounts of a year go. Only its buttons close it. */
export const ReplaceChartDialog = observer(function ReplaceChartDialog({
  isPending,
  onConfirm,
  onCancel,
}: ReplaceChartDialogProps) {
  const { t } = useTranslation();
  return (
    <DialogFrame label={t('COA_REPLACE_CONFIRM_TITLE')} onClose={() => undefined} style={{ gap: 16, padding: 16 }}>
      <Heading>{t('COA_REPLACE_CONFIRM_TITLE')}</Heading>
      <AppText style={{ fontSize: 14 }}>{t('COA_REPLACE_CONFIRM_BODY')}</AppText>
      <View style={{ flexDirection: 'row', gap: 16, marginTop: 8 }}>
        <SecondaryButton title={t('CANCEL')} deactive={isPending} onPress={onCancel} style={{ flex: 1 }} />
        <PrimaryButton title={t('CONFIRM')} isLoading={isPending} onPress={onConfirm} style={{ flex: 1 }} />
      </View>
    </DialogFrame>
  );
});
