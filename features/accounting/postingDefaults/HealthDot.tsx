import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { successColour } from '@/ui/look/successColour';

/** Green for what can be posted, red for what must be mended. */
export const HealthDot = observer(function HealthDot({ isHealthy }: { isHealthy: boolean }) {
  const backgroundColor = isHealthy ? successColour() : preferencesStore.NEWCOLORS.errorRed;
  return <View aria-hidden style={{ width: 10, height: 10, borderRadius: 5, backgroundColor }} />;
});
