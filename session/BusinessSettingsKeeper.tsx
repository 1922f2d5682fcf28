import { observer } from 'mobx-react-lite';
import { useBusinessSettings } from './useBusinessSettings';

/** Place it in a screen to ask for the selected business's settings until they are there. */
export const BusinessSettingsKeeper = observer(function BusinessSettingsKeeper() {
  useBusinessSettings();
  return null;
});
