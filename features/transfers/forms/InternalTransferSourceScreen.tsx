/*
 * Opens the shared choice of a source deposit for `internal` transfers.
 */
import { SourceDepositScreen } from './SourceDepositScreen';

export default function InternalTransferSourceScreen() {
  return <SourceDepositScreen name="internal" />;
}
