import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { t } from '@/core/translations/LanguageProvider';
import { AppIcon } from '@/ui/icons/AppIcon';
import { passThrough } from '@/ui/look/passThrough';
import { Loading } from '@/ui/waiting/Loading';

interface ReloadButtonProps {
  refreshing: boolean;
  onRefresh?: () => void;
  /** The icon's ink, on a ground that does not follow the theme. */
  color?: string;
}

/** Stands at the head of a page in browsers, where nothing can be pulled down to reload it. */
export const ReloadButton = observer(function ReloadButton({ refreshing, onRefresh, color }: ReloadButtonProps) {
  return (
    <View style={[{ alignItems: 'center', marginBottom: -12, zIndex: 1 }, passThrough]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('refresh')}
        onPress={() => {
          if (!refreshing) onRefresh?.();
        }}
        style={{ width: 44, height: 44, alignItems: 'center', justifyContent: 'center' }}
      >
        {refreshing ? <Loading small /> : <AppIcon name="refresh" size={20} color={color} />}
      </Pressable>
    </View>
  );
});
