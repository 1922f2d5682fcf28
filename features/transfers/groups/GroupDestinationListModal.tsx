import type { DestinationType } from '@/api/bankTransfers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DestinationBook } from '@/features/transfers/shared/DestinationBook';
import type { Destination } from '@/features/transfers/shared/destinationNumbers';
import { useDestinationBook } from '@/features/transfers/shared/useDestinationBook';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { whileOpen } from '@/ui/dialogs/whileOpen';

interface GroupDestinationListModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  type: Exclude<DestinationType, 'CARD'>;
  /** The number that is marked as chosen. */
  chosen: string;
  setSelectedDestination: (destination: Destination) => void;
}

/** The saved destinations, to fill in one transfer of a group. */
export const GroupDestinationListModal = whileOpen(function GroupDestinationListModal({
  setIsModalVisible,
  ...choice
}: GroupDestinationListModalProps) {
  const { t } = useTranslation();
  const close = () => setIsModalVisible(false);
  return (
    <BottomSheetModal
      onModalClose={close}
      hasCloseBtn
      fixedHeight
      hasOwnScroll
      modalHeight="85%"
      label={t('CONTACT_BOOK')}
      style={{ paddingHorizontal: 0, paddingTop: 44 }}
    >
      <Choice {...choice} close={close} />
    </BottomSheetModal>
  );
});

function Choice({
  type,
  chosen,
  setSelectedDestination,
  close,
}: Omit<GroupDestinationListModalProps, 'setIsModalVisible'> & { close: () => void }) {
  const book = useDestinationBook(type);
  return (
    <DestinationBook
      book={book}
      chosen={chosen}
      onLeave={close}
      onChoose={(destination) => {
        setSelectedDestination(destination);
        close();
      }}
    />
  );
}
