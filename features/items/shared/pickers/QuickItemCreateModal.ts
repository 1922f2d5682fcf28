import { whileOpen } from '@/ui/dialogs/whileOpen';
import { lazyWindow } from '@/ui/pages/lazyWindow';
import type { CreatedItemLine } from './QuickItemForm';

export interface QuickItemCreateModalProps {
  /** Called to close the window. */
  onModalClose: () => void;
  /** Opens the picker again, from which the user came, with the new item on top if there is one. */
  setIsItemSelectModalVisible?: (isVisible: boolean) => void;
  /** Also asks whether the item is for the business's own use. */
  showIsInternalUseOnly?: boolean;
  /** Called before the window closes. An item made for one document is in no list, so this is the only way to get it. */
  onItemCreated?: (line: CreatedItemLine) => void;
  /** For purchases, whose lines have the VAT of buying. */
  isPurchase?: boolean;
}

/**
 * Asks for no more of a new item than a document needs. Many areas offer it: its code comes when it is first opened.
 */
export const QuickItemCreateModal = whileOpen(
  lazyWindow<QuickItemCreateModalProps>(
    () => import('./QuickItemForm'),
    ({ onModalClose }) => onModalClose(),
  ),
);
