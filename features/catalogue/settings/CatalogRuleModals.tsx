import { useState } from 'react';
import type { CheckoutAddressRule, OutOfStockRule } from '@/api/catalogue';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { handleSettingsChange } from '@/features/catalogue/records/useCatalogSettings';
import type { SettingsDialogProps } from '@/ui/dialogs/SettingsDialog';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { CatalogChoiceModal } from './CatalogChoiceModal';

interface RuleModalProps<Rule> extends SettingsDialogProps {
  selectedRule?: Rule;
}

const ruleModal = <Rule extends OutOfStockRule | CheckoutAddressRule>(
  field: 'outOfStockRule' | 'checkoutAddressRule',
  title: TextKey,
  rules: readonly Rule[],
) =>
  function RuleModal({ selectedRule, ...dialog }: RuleModalProps<Rule>) {
    const { t } = useTranslation();
    const [chosen, setChosen] = useState(selectedRule);
    const { isBusy, run } = useBusy();
    const save = () =>
      void run(async (isHere) => {
        const reply = await handleSettingsChange({ [field]: chosen });
        if (!reply?.success) ToastItAlert(t(reply?.message || 'problem'));
        else if (isHere()) dialog.onModalClose();
      });
    return (
      <CatalogChoiceModal
        {...dialog}
        title={t(title)}
        choices={rules.map((code) => ({ code, label: t(code as string) }))}
        chosen={chosen}
        onChoose={(code) => setChosen(code as Rule)}
        onSave={save}
        isSaving={isBusy}
      />
    );
  };

/** What the catalogue does with items that are out of stock. */
export const OutOfStockRuleModal = ruleModal<OutOfStockRule>('outOfStockRule', 'OUT_OF_STOCK_RULE', [
  'SOLD_OUT',
  'HIDE',
  'SHOW',
]);

/** Whether buyers are asked for their address. */
export const CheckoutAddressRuleModal = ruleModal<CheckoutAddressRule>('checkoutAddressRule', 'CHECKOUT_ADDRESS_RULE', [
  'REQUIRED',
  'OPTIONAL',
  'HIDE',
]);
