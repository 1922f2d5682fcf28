import type { PropsWithChildren } from 'react';
import { Pressable, View, type RefreshControlProps } from 'react-native';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { AppIcon } from './AppIcon';
import { Loading } from './Loading';

/** Nothing can be pulled down in a browser: a small button above the list, which it wraps, reloads instead. */
export function RefreshControl({ refreshing, onRefresh, style, children }: PropsWithChildren<RefreshControlProps>) {
  const { t } = useTranslation();
  return (
    <View style={style}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('refresh')}
        aria-busy={refreshing}
        onPress={() => {
          if (!refreshing) onRefresh?.();
        }}
        style={{
          width: 44,
          height: 44,
          marginBottom: -12,
          alignSelf: 'center',
          alignItems: 'center',
          justifyContent: 'center',
          zIndex: 1,
        }}
      >
        {refreshing ? <Loading small /> : <AppIcon name="refresh" size={20} />}
      </Pressable>
      {children}
    </View>
  );
}
