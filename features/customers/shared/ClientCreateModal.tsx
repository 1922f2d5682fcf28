import { whileOpen } from '@/ui/dialogs/whileOpen';
import { lazyWindow } from '@/ui/pages/lazyWindow';

export interface ClientCreateModalProps {
  /** Called with false when the sheet closes. */
  setIsModalVisible: (isVisible: boolean) => void;
  /** Opens the picker again, in which the new person stands first. */
  setIsCustomerSelectModalVisible: (isVisible: boolean) => void;
}

/**
 * The whole form for a new person, over the screen that needs one. Many areas offer it: its code comes when it is first
 * opened.
 */
export const ClientCreateModal = whileOpen(
  lazyWindow<ClientCreateModalProps>(
    () => import('@/features/customers/create/ClientCreateSheet'),
    ({ setIsModalVisible }) => setIsModalVisible(false),
  ),
);
