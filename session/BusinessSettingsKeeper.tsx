import { observer } from 'mobx-react-lite';
import { useBusinessSettings } from './useBusinessSettings';

/** Where it stands, the selected business's settings are asked for until they are there. */
export const BusinessSettingsKeeper = observer(function BusinessSettingsKeeper() {
  useBusinessSettings();
  return null;
});
