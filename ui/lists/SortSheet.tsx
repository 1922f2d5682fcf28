import { observer } from 'mobx-react-lite';
import { Pressable, ScrollView, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';

export interface SortSheetProps<Order extends string> {
  isModalVisible?: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
  orders: readonly Order[];
  /** Nothing while the list is in an order of another kind. */
  selectedSort: Order | undefined;
  setSelectedSort: (order: Order) => void;
  /** What an order is called; by itself each is its own text key. */
  labelOf?: (order: Order) => string;
  /** Already translated; the sheet may offer another single choice than the order. */
  title?: string;
  /** The chosen row is a light one in the dark theme too. */
  isChoiceLight?: boolean;
  /** A press on the chosen row does nothing. */
  ignoresChosen?: boolean;
  /** The sheet is being closed without a choice. */
  onModalClose?: () => void;
}

/** Chooses the order of a list. A press on a row chooses it and closes the sheet. */
export const SortSheet = observer(function SortSheet<Order extends string>({
  isModalVisible,
  setIsModalVisible,
  orders,
  selectedSort,
  setSelectedSort,
  labelOf,
  title,
  isChoiceLight,
  ignoresChosen,
  onModalClose,
}: SortSheetProps<Order>) {
  const { t } = useTranslation();
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  const heading = title ?? t('SORT_ORDER');
  const highlight = isDarkmode && !isChoiceLight ? Palette.neutralDarker : Palette.primaryLighter;
  const close = () => setIsModalVisible(false);
  return (
    <BottomSheetModal
      isModalVisible={isModalVisible}
      onModalClose={() => {
        onModalClose?.();
        close();
      }}
      hasCloseBtn
      hasOwnScroll
      modalHeight="30%"
      label={heading}
      style={{ padding: 0 }}
    >
      <Heading style={{ padding: 16, marginEnd: 40 }}>{heading}</Heading>
      <ScrollView persistentScrollbar style={{ flexGrow: 0 }} contentContainerStyle={{ paddingBottom: 8 }}>
        {orders.map((order, index) => (
          <View key={order}>
            <View style={{ height: 1, marginHorizontal: index > 0 ? 16 : 0, backgroundColor: NEWCOLORS.border }} />
            <Pressable
              accessibilityRole="button"
              aria-current={order === selectedSort}
              onPress={() => {
                if (ignoresChosen && order === selectedSort) return;
                setSelectedSort(order);
                close();
              }}
              style={({ pressed }) => [
                { minHeight: 52, justifyContent: 'center', paddingHorizontal: 16 },
                order === selectedSort && { backgroundColor: highlight },
                pressed && { opacity: 0.3 },
              ]}
            >
              <AppText style={[{ fontSize: 14 }, order === selectedSort && isChoiceLight && { color: 'black' }]}>
                {labelOf ? labelOf(order) : t(order as string)}
              </AppText>
            </Pressable>
          </View>
        ))}
      </ScrollView>
    </BottomSheetModal>
  );
});
