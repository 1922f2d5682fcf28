/*
 * Wraps `RegisterPicker` with its register fixed to `OWNERS_EQUITY` and two of its callbacks under
 * other names.
 */
import type { CompanyOwner } from '@/api/registers';
import { RegisterPicker, type RegisterPickerProps } from '@/features/registers/RegisterPicker';

/**
 * The omitted props are the ones set after the spread, so a caller can neither pass them nor
 * override the fixed register.
 */
interface OwnerPickerModalProps extends Omit<
  RegisterPickerProps<'OWNERS_EQUITY'>,
  'type' | 'onSelect' | 'setIsCreateModalVisible'
> {
  handleOwnerSelect: (owner: CompanyOwner) => void;
  /** Opens `CreateOwnerModal`, which brings the picker back. */
  setIsOwnerCreateModalVisible: (isVisible: boolean) => void;
}

/** Chooses one of the business's owners. */
export const OwnerPickerModal = ({
  handleOwnerSelect,
  setIsOwnerCreateModalVisible,
  ...props
}: OwnerPickerModalProps) => (
  <RegisterPicker
    {...props}
    type="OWNERS_EQUITY"
    onSelect={handleOwnerSelect}
    setIsCreateModalVisible={setIsOwnerCreateModalVisible}
  />
);
