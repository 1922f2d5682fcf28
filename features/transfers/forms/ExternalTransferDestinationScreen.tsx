/*
 * Opens the shared destination screen for the `external` kind of transfer.
 */
import { DestinationScreen } from './DestinationScreen';

export default function ExternalTransferDestinationScreen() {
  return <DestinationScreen name="external" />;
}
