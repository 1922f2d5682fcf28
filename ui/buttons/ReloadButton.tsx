/*
 * Shows one refresh button for whatever the lists around it have handed up through `useReloads`,
 * and a small spinner in its place while one of them is loading.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { t } from '@/core/translations/LanguageProvider';
import { Loading } from '@/ui/waiting/Loading';
import { IconButton } from './IconButton';
import { useReloads } from './reloads';

interface ReloadButtonProps {
  size?: number;
  color?: string;
}

/** Stands in the header of a page or a sheet that has something to reload, in browsers alone. */
export const ReloadButton = observer(function ReloadButton({ size, color }: ReloadButtonProps) {
  // Stays above the early return, as hooks must run on each render. The set it reads is
  // observable, so the button comes and goes with its lists.
  const reload = useReloads();
  if (!reload) return null;
  return (
    <View>
      <IconButton
        icon="refresh"
        size={size}
        color={color}
        label={t('refresh')}
        onPress={() => {
          // At opacity 0 the icon keeps its room and still takes presses, so a second load is held
          // off here.
          if (!reload.refreshing) reload.onRefresh();
        }}
        style={reload.refreshing && { opacity: 0 }}
      />
      {reload.refreshing ? (
        <View style={{ position: 'absolute', inset: 0, justifyContent: 'center', pointerEvents: 'none' }}>
          <Loading small />
        </View>
      ) : null}
    </View>
  );
});
