/*
 * Opens the shared transfer form for the `external` kind of transfer.
 */
import { TransferForm } from './TransferForm';

export default function ExternalTransferMainScreen() {
  return <TransferForm name="external" />;
}
