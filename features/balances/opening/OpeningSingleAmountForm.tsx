import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { CreateSheet } from '@/ui/dialogs/CreateSheet';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { Loading } from '@/ui/waiting/Loading';
import { AmountFields } from './AmountFields';
import { linesOfKind, openingKinds, type OpeningKind } from './openingLines';
import { haveErrors, toTexts } from './typedAmounts';
import { useSaveOpeningForm, type OpeningFormProps } from './useSaveOpeningForm';

/** The opening amount of an account without records. */
export const OpeningSingleAmountForm = whileOpen(function OpeningSingleAmountForm({
  kind,
  ...form
}: OpeningFormProps & { kind: OpeningKind }) {
  const { t } = useTranslation();
  const { title } = openingKinds[kind];
  const [stored] = useState(() => {
    const { debitSum, creditSum } = linesOfKind(form.openingBalance, kind, form.accounts);
    return { debitAmount: debitSum, creditAmount: creditSum };
  });
  const [amounts, setAmounts] = useState(() => toTexts(stored));
  const { isSaving, handleSaveOpeningBalance } = useSaveOpeningForm(kind, form);
  return (
    <CreateSheet title={t(title)} onClose={() => form.setIsModalVisible(false)} isBusy={isSaving}>
      <AmountFields
        amounts={amounts}
        stored={stored}
        onChangeAmount={(text, field) => setAmounts((before) => ({ ...before, [field]: text }))}
      />
      <View style={{ marginTop: 16 }}>
        {isSaving ? (
          <Loading small height={48} />
        ) : (
          <PrimaryButton
            title={t('save')}
            deactive={haveErrors(amounts, stored)}
            onPress={() => void handleSaveOpeningBalance([amounts])}
          />
        )}
      </View>
    </CreateSheet>
  );
});
