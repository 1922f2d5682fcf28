/*
 * Opens the shared destination screen for the `internal` kind of transfer.
 */
import { DestinationScreen } from './DestinationScreen';

export default function InternalTransferDestinationScreen() {
  return <DestinationScreen name="internal" />;
}
