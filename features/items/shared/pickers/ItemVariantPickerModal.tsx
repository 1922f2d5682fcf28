import { useQuery } from '@tanstack/react-query';
import { Pressable, ScrollView, useWindowDimensions, View } from 'react-native';
import { getItemVariants, type Item, type ItemVariant } from '@/api/items';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { DialogFrame } from '@/ui/dialogs/DialogFrame';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { Loading } from '@/ui/waiting/Loading';
import { getOptionsString } from '@/features/items/shared/itemLabels';

interface ItemVariantPickerModalProps {
  selectedItem: Pick<Item, '_id' | 'name'>;
  /** Called with false when the user closes the dialog. After a choice its owner does that. */
  setIsModalVisible: (isVisible: boolean) => void;
  /** Receives the variant as the server has it. */
  handleItemImport: (variant: ItemVariant) => void;
  /** The user has left without a variant. */
  onModalClose?: () => void;
}

/** Chooses one of an item's variants. */
export const ItemVariantPickerModal = whileOpen(function ItemVariantPickerModal({
  selectedItem: { _id: itemId, name },
  setIsModalVisible,
  handleItemImport,
  onModalClose,
}: ItemVariantPickerModalProps) {
  const { t } = useTranslation();
  const { border } = preferencesStore.NEWCOLORS;
  const { height } = useWindowDimensions();
  const companyId = businessStore.selectedBusinessId;
  const {
    data: variants = [],
    isFetching,
    error,
    refetch,
  } = useQuery({
    queryKey: ['items', 'variants', companyId, itemId],
    queryFn: async () => (await expectSuccess(getItemVariants(companyId, itemId))).data ?? [],
    gcTime: 0,
    refetchOnWindowFocus: false,
  });
  const close = () => {
    onModalClose?.();
    setIsModalVisible(false);
  };
  return (
    <DialogFrame
      label={t('SELECT_VARIANT')}
      onClose={close}
      style={{ minHeight: height * 0.2, maxHeight: '100%', gap: 12, padding: 16 }}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <AppText numberOfLines={1} style={{ flex: 1, fontSize: 14 }}>
          {name}
        </AppText>
        <IconButton icon="close" size={16} label={t('CLOSE')} onPress={close} />
      </View>
      {isFetching ? <Loading height={64} /> : null}
      {error && !isFetching ? <LoadFailed failure={error.message} onRetry={() => void refetch()} /> : null}
      {variants.length && !isFetching ? (
        <>
          <Heading size={14}>{t('SELECT_VARIANT')}</Heading>
          <ScrollView
            style={{ flexShrink: 1 }}
            contentContainerStyle={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}
          >
            {variants.map((variant) => (
              <Pressable
                key={variant.id}
                accessibilityRole="button"
                onPress={() => handleItemImport(variant)}
                style={({ pressed }) => ({
                  minWidth: 44,
                  maxWidth: '100%',
                  minHeight: 44,
                  justifyContent: 'center',
                  paddingHorizontal: 16,
                  borderWidth: 1,
                  borderRadius: 10,
                  borderColor: border,
                  opacity: pressed ? 0.5 : 1,
                })}
              >
                <AppText style={{ fontSize: 14, textAlign: 'center' }}>{getOptionsString(variant.variantInfo)}</AppText>
              </Pressable>
            ))}
          </ScrollView>
        </>
      ) : null}
    </DialogFrame>
  );
});
