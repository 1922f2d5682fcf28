import { Component, Suspense, type ReactNode } from 'react';
import { View } from 'react-native';
import { restartApp } from '@/core/platform/window/restart';
import { logCrashLine } from '@/core/telemetry';
import { t } from '@/core/translations/LanguageProvider';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { EmptyList } from '@/ui/lists/EmptyList';
import { Loading } from '@/ui/waiting/Loading';

/**
 * Holds one screen: waits for its code to load, and keeps a failure in it (code that a weak connection did not bring,
 * say) from taking the whole app away.
 */
export class ScreenBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: Error) {
    logCrashLine(error.message);
  }

  override render() {
    if (!this.state.hasFailed) return <Suspense fallback={<Loading />}>{this.props.children}</Suspense>;
    return (
      <View style={{ flex: 1, justifyContent: 'center', padding: 16, gap: 32 }}>
        <EmptyList title={t('problem')} />
        <SecondaryButton title={t('RETRY')} onPress={restartApp} />
      </View>
    );
  }
}
