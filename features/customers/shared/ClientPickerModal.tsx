import { View } from 'react-native';
import type { Customer } from '@/api/customers';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { useInsets } from '@/ui/look/useInsets';
import { HeaderNoTab } from '@/ui/pages/frames/HeaderNoTab';
import { FloatingAddButton, useCollapse } from '@/ui/buttons/FloatingAddButton';
import { ClientPickerList } from './ClientPickerList';

interface ClientPickerModalProps {
  /** Called with false whenever the picker closes. */
  setIsModalVisible: (isVisible: boolean) => void;
  /** Receives the client as the list has it, before the picker closes. */
  setSelectedCustomer: (client: Customer) => void;
  /** Opens the form for a new client, which opens the picker again once it has saved. */
  setIsCustomerCreateModalVisible?: (isVisible: boolean) => void;
  /** Called when the user leaves without choosing or creating a client. */
  onModalClose?: () => void;
  hideCreate?: boolean;
}

/** Chooses one of the business's people, its own and the others. */
export const ClientPickerModal = whileOpen(function ClientPickerModal({
  setIsModalVisible,
  setSelectedCustomer,
  setIsCustomerCreateModalVisible,
  onModalClose,
  hideCreate,
}: ClientPickerModalProps) {
  const { top, bottom } = useInsets();
  const { isCollapsed, onScroll } = useCollapse();
  const mayCreate = !hideCreate && businessStore.hasAuthority('CREATE_CUSTOMER');
  const handleModalClose = () => {
    onModalClose?.();
    setIsModalVisible(false);
  };
  return (
    <ModalWindow animationType="slide" label={t('PEOPLE')} onClose={handleModalClose}>
      <View
        style={{
          flex: 1,
          paddingTop: top,
          paddingBottom: bottom,
          backgroundColor: preferencesStore.NEWCOLORS.major,
        }}
      >
        <HeaderNoTab
          noBack
          title={t('PEOPLE')}
          hasSecondBtn
          secondBtnIcon="close-circle"
          secondBtnPress={handleModalClose}
        />
        <ClientPickerList
          onScroll={onScroll}
          onSelect={(client) => {
            setSelectedCustomer(client);
            setIsModalVisible(false);
          }}
        />
        {mayCreate ? (
          <FloatingAddButton
            title={t('CREATE_NEW_PEOPLE')}
            isCollapsed={isCollapsed}
            onPress={() => {
              setIsCustomerCreateModalVisible?.(true);
              setIsModalVisible(false);
            }}
          />
        ) : null}
      </View>
    </ModalWindow>
  );
});
