/*
 * Opens the shared choice of a source deposit for `external` transfers.
 */
import { SourceDepositScreen } from './SourceDepositScreen';

export default function ExternalTransferSourceScreen() {
  return <SourceDepositScreen name="external" />;
}
