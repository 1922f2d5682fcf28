import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { getItemByItemId, type Item, type ItemType } from '@/api/items';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useFormState } from '@/core/useFormState';
import { createSimplifiedItem, withVatAccount } from '@/features/figures/documentLines';
import { withNoVat } from '@/features/figures/vat';
import { changeDiscountKind, checkFigure, type FigureErrors } from '@/features/items/shared/figureChecks';
import { toItemBody, toItemForm, type VariantFigure } from '@/features/items/shared/itemForm';
import { useCreateItem } from '@/features/items/shared/itemQueries';
import { PriceFields } from '@/features/items/shared/PriceFields';
import { StockStepper } from '@/features/items/shared/StockStepper';
import { useVatAccounts } from '@/features/registers/vatAccounts';
import { hasTrueProperty } from '@/ui/amounts/checks';
import type { DiscountKind } from '@/ui/amounts/discounts';
import { FieldGroup } from '@/ui/cards/FieldGroup';
import { SelectField } from '@/ui/choices/SelectField';
import { SwitchRow } from '@/ui/choices/SwitchRow';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { noteUnderField } from '@/ui/fields/noteUnderField';
import { RetryRow } from '@/ui/lists/RetryRow';
import { FormModalPage } from '@/ui/pages/frames/FormModalPage';
import { HeaderNoTab } from '@/ui/pages/frames/HeaderNoTab';
import { AppText } from '@/ui/text/AppText';
import { ToastIt, ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import type { QuickItemCreateModalProps } from './QuickItemCreateModal';

/** A new item as a line of a document, with its VAT account. */
export type CreatedItemLine = NonNullable<ReturnType<typeof toLine>>;
const toLine = (item: Item, vatList: Parameters<typeof withVatAccount>[1], isPurchase: boolean) =>
  createSimplifiedItem({
    ...withVatAccount(item, vatList, isPurchase),
    // The form asks for one price, which counts for buying too.
    purchaseUnitPrice: item.purchaseUnitPrice || item.unitPrice,
  });

const types: ItemType[] = ['PRODUCT', 'SERVICE'];

export default observer(function QuickItemForm({
  onModalClose,
  setIsItemSelectModalVisible,
  showIsInternalUseOnly,
  onItemCreated,
  isPurchase = false,
}: QuickItemCreateModalProps) {
  const { t } = useTranslation();
  const companyId = businessStore.selectedBusinessId;
  const { mutateAsync: createItem } = useCreateItem(companyId);
  const { isBusy, run } = useBusy();
  const { formState, updateFormState } = useFormState(toItemForm());
  const { name, type, isInternalUseOnly = false, inventoryCount } = formState;
  const isProduct = type === 'PRODUCT';
  const [isDisposable, setIsDisposable] = useState(false);
  const [errors, setErrors] = useState<FigureErrors>({});
  const [discountType, setDiscountType] = useState<DiscountKind>('NONE');
  const { vatList, hasFailed, refetch } = useVatAccounts();
  const [vatId, setVatId] = useState<string>();
  const rates = withNoVat(vatList);
  const vatIndex = Math.max(
    rates.findIndex(({ _id }) => _id === vatId),
    0,
  );

  const onChangeText = (text: string, field: VariantFigure) => {
    setErrors(checkFigure(formState, errors, field, text));
    updateFormState({ [field]: text });
  };
  // A percentage needs a price.
  const isPriceMissing = discountType === 'percent' && !Number(formState.unitPrice);

  const handleDismiss = () => {
    setIsItemSelectModalVisible?.(true);
    onModalClose();
  };

  const handleSaveItem = () =>
    run(async (isHere) => {
      if (!companyId) {
        ToastItAlert(t('saveItemProblem'));
        return;
      }
      let reply;
      try {
        reply = await createItem({
          ...toItemBody(formState),
          taxable: rates[vatIndex]?.vatRate ?? 0,
          purchaseTaxable: 0,
          ...(isDisposable && { doNotSave: true }),
        });
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'saveItemProblem');
        return;
      }
      const created = onItemCreated && reply._id ? await getItemByItemId(companyId, reply._id) : undefined;
      ToastIt(t(reply.message || 'saved'));
      if (!isHere()) return;
      const line = created?.success && created.info ? toLine(created.info, vatList, isPurchase) : undefined;
      if (line) onItemCreated?.(line);
      handleDismiss();
    });

  return (
    <FormModalPage
      onClose={handleDismiss}
      title={t('QUICK_ITEM_CREATE')}
      header={<HeaderNoTab noBack title={t('QUICK_ITEM_CREATE')} />}
      saveTitle={t('SAVE')}
      deactive={!name || hasTrueProperty(isProduct ? errors : { ...errors, inventoryCount: false }) || isPriceMissing}
      isSaving={isBusy}
      onSave={handleSaveItem}
    >
      <SelectField
        selectorTitle={t('type')}
        items={types}
        defaultValueByIndex={types.indexOf(type)}
        handleSelect={(_, index) => updateFormState({ type: types[index] })}
      />
      <SwitchRow
        title={t('DISPOSABLE_ITEM')}
        value={isDisposable}
        valueText={isDisposable ? t('YES') : t('NO')}
        helperText={t('DISPOSABLE_ITEM_HELPER')}
        onValueChange={setIsDisposable}
      />
      {showIsInternalUseOnly ? (
        <SwitchRow
          title={t('IS_ITEM_INTERNAL_USE_ONLY')}
          value={isInternalUseOnly}
          valueText={isInternalUseOnly ? t('YES') : t('NO')}
          helperText={t('ITEM_INTERNAL_USE_DESCRIPTION')}
          onValueChange={(isOn) => updateFormState({ isInternalUseOnly: isOn })}
        />
      ) : null}
      <FieldGroup style={{ padding: 16, paddingTop: 0 }}>
        <FloatingLabelInput
          required
          placeholder={t('itemName')}
          value={name}
          onChangeText={(text) => updateFormState({ name: text })}
        />
        <PriceFields
          title={t('pricePerUnit')}
          figures={formState}
          errors={errors}
          onChangeText={onChangeText}
          discountType={discountType}
          onSelectDiscountType={(kind) => {
            const changed = changeDiscountKind(errors, kind);
            setDiscountType(kind);
            setErrors(changed.errors);
            updateFormState(changed.figures);
          }}
        />
        {hasFailed ? <RetryRow text={t('VAT_NOT_LOADED')} onRetry={() => void refetch()} /> : null}
        {rates.length ? (
          <SelectField
            selectorTitle={t('SELECT_VAT_RATE')}
            items={rates.map(({ vatRate }) => String(vatRate))}
            defaultValueByIndex={vatIndex}
            handleSelect={(_, index) => setVatId(rates[index]._id)}
          />
        ) : null}
        {isProduct ? (
          <>
            <StockStepper
              hasLabel
              value={inventoryCount}
              onChangeText={(text) => onChangeText(text, 'inventoryCount')}
              hasError={errors.inventoryCount}
            />
            <AppText style={[noteUnderField, { color: preferencesStore.NEWCOLORS.neutralDarker }]}>
              {t(isPurchase ? 'STOCK_BEFORE_PURCHASE' : 'ITEM_INVENTORY_DESCRIPTION')}
            </AppText>
          </>
        ) : null}
      </FieldGroup>
    </FormModalPage>
  );
});
