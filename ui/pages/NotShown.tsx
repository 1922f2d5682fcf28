import { View } from 'react-native';
import { PartGone } from '@/core/platform/window/partGone';
import { restartApp } from '@/core/platform/window/restart';
import { t } from '@/core/translations/LanguageProvider';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { EmptyList } from '@/ui/lists/EmptyList';

/** Stands for what can't be shown before the app has started again, and says whether that is for a new version. */
export function NotShown({ error }: { error: unknown }) {
  const isOutdated = error instanceof PartGone;
  return (
    <View style={{ flexGrow: 1, justifyContent: 'center', padding: 16, gap: 32 }}>
      <View>
        <EmptyList
          title={t(isOutdated ? 'UPDATE_AVAILABLE_TITLE' : 'problem')}
          title2={isOutdated ? t('RESTART_FOR_UPDATE') : undefined}
        />
      </View>
      <SecondaryButton title={t(isOutdated ? 'UPDATE_NOW' : 'RETRY')} onPress={restartApp} />
    </View>
  );
}
