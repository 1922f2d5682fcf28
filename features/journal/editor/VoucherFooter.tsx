import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { VoucherQuestion } from '@/features/journal/shared/VoucherQuestion';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import type { useVoucherForm } from './useVoucherForm';
import { VoucherTotals } from './VoucherTotals';

interface VoucherFooterProps {
  voucher: ReturnType<typeof useVoucherForm>;
  saveTitle: string;
  onCancel: () => void;
}

/** What the lines add up to, and the way out. It asks before the books and the document that made a voucher part. */
export const VoucherFooter = observer(function VoucherFooter({ voucher, saveTitle, onCancel }: VoucherFooterProps) {
  const { t } = useTranslation();
  const { check, canSave, isSaving, partedVoucher, handleSubmit } = voucher;
  const [isAsking, setIsAsking] = useState(false);
  return (
    <View>
      <VoucherTotals {...check} />
      <ButtonRow style={{ padding: 16 }}>
        <SecondaryButton title={t('cancel')} onPress={onCancel} />
        <PrimaryButton
          title={saveTitle}
          deactive={!canSave}
          isLoading={isSaving}
          onPress={() => (partedVoucher ? setIsAsking(true) : void handleSubmit())}
        />
      </ButtonRow>
      {partedVoucher && isAsking ? (
        <VoucherQuestion
          action="update"
          voucher={partedVoucher}
          onClose={() => setIsAsking(false)}
          onConfirm={() => {
            setIsAsking(false);
            void handleSubmit();
          }}
        />
      ) : null}
    </View>
  );
});
