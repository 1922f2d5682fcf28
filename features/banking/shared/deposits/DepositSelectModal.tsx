/*
 * Puts DepositChoiceList into a bottom sheet, with a confirm button below it that doesn't scroll
 * away. The choice and the saving flag live with the caller: presses go out through
 * setSelectedDepositNumbers, and the button calls handleDepositSelect. While saving, a loading
 * sign replaces the button, so no second save can start from here.
 */
import { View } from 'react-native';
import type { DepositBean } from '@/api/bankDeposits';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { Loading } from '@/ui/waiting/Loading';
import { DepositChoiceList } from './DepositChoiceList';

interface DepositSelectModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  /** The user closes the sheet. */
  onModalClose?: () => void;
  /**
   * The list gets no loading or failure state here, so an empty array shows as "no deposit found"
   * even if the deposits are still on their way.
   */
  allDeposits: readonly DepositBean[];
  /**
   * With none chosen the button is deactivated, so an empty choice can't be confirmed.
   */
  selectedDepositNumbers: readonly string[];
  setSelectedDepositNumbers: (change: (before: string[]) => string[]) => void;
  /** Saves what is chosen, and closes the sheet. */
  handleDepositSelect: () => void;
  isSelectingDepositS: boolean;
}

/** Lets the user choose several deposits; the caller does the rest. */
export const DepositSelectModal = whileOpen(function DepositSelectModal({
  setIsModalVisible,
  onModalClose,
  allDeposits,
  selectedDepositNumbers,
  setSelectedDepositNumbers,
  handleDepositSelect,
  isSelectingDepositS,
}: DepositSelectModalProps) {
  const { t } = useTranslation();
  // Runs only when the user closes the sheet. Confirming doesn't pass through here, so
  // onModalClose isn't called for it.
  const close = () => {
    onModalClose?.();
    setIsModalVisible(false);
  };
  return (
    <BottomSheetModal
      // Closing would not stop what runs, and would hide what comes of it.
      onModalClose={isSelectingDepositS ? () => undefined : close}
      hasCloseBtn
      fixedHeight
      hasOwnScroll
      modalHeight="85%"
      label={t('SELECT_DEPOSITS_TO_ADD_TO_YOUR_BUSINESS')}
      style={{ paddingHorizontal: 0, paddingTop: 40 }}
    >
      <View style={{ flex: 1 }}>
        <DepositChoiceList
          deposits={allDeposits}
          chosen={selectedDepositNumbers}
          setChosen={setSelectedDepositNumbers}
        />
      </View>
      <View style={{ padding: 16 }}>
        {isSelectingDepositS ? (
          <Loading height={48} />
        ) : (
          <PrimaryButton
            title={t('SELECT')}
            deactive={selectedDepositNumbers.length === 0}
            onPress={handleDepositSelect}
          />
        )}
      </View>
    </BottomSheetModal>
  );
});
