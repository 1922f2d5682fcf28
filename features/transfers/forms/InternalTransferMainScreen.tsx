/*
 * Opens the shared transfer form for the `internal` kind of transfer.
 */
import { TransferForm } from './TransferForm';

export default function InternalTransferMainScreen() {
  return <TransferForm name="internal" />;
}
