import { makeAutoObservable, observableRef, reaction } from 'mobx';
import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { BuildFlags } from './buildFlags';
import { persistStore } from './persistence/persistStore';
import { deviceStorage } from './persistence/storage';
import { preferencesStore } from './stores/preferences';

export type FeatureFlag =
  | 'should-check-internet-status'
  | 'should-check-banking-availability'
  | 'merva'
  | 'bank-onboarding'
  | 'disable-bank-card-to-card'
  | 'disable-bank-bill-payment'
  | 'disable-bank-group-transaction'
  | 'disable-bank-open-deposit'
  | 'disable-bank-paya'
  | 'disable-bank-satna'
  | 'show-banking-campaign-code'
  | 'force-mobile-verification'
  | 'allow-inaugurate-deposit';

const REFRESH_INTERVAL_MS = 15_000;

/** The remote feature flags, as the flag service's proxy evaluates them for this app and user. */
class ObservableFlagStore {
  enabled: string[] = [];
  userId = '';
  private readonly restored: Promise<void>;

  constructor() {
    makeAutoObservable<this, 'restored'>(this, { restored: false, enabled: observableRef });
    // Kept, so that the session check of the next start knows the flags before the first reply.
    this.restored = persistStore<ObservableFlagStore>(this, {
      name: 'featureFlags',
      properties: ['enabled'],
      storage: deviceStorage,
    });
  }

  isEnabled(name: FeatureFlag): boolean {
    return this.enabled.includes(name);
  }

  async refresh(): Promise<void> {
    const { userId } = this;
    const context = new URLSearchParams({
      appName: BuildFlags.isDevelopmentVersion ? 'Pelora android stage' : 'Pelora android production',
      environment: BuildFlags.isDevelopmentVersion ? 'stage' : 'production',
      ...(userId && { userId }),
    });
    try {
      const response = await fetch(`${preferencesStore.unleashUrl}?${context}`, {
        headers: { Authorization: preferencesStore.unleasClientKey, Accept: 'application/json' },
      });
      if (!response.ok) return;
      const { toggles } = (await response.json()) as { toggles: { name: string; enabled: boolean }[] };
      // An answer that was meant for another user is dropped.
      if (userId !== this.userId) return;
      const enabled = toggles.filter((toggle) => toggle.enabled).map(({ name }) => name);
      if (enabled.join() !== this.enabled.join()) this.updateEnabled(enabled);
    } catch {
      // Without an answer, the flags known so far stay in force.
    }
  }

  async setUser(userId: string): Promise<void> {
    if (userId === this.userId) return;
    this.userId = userId;
    await this.refresh();
  }

  updateEnabled(enabled: string[]) {
    this.enabled = enabled;
  }

  /** Resolves once the flags of the last run have been read. */
  getStoredData(): Promise<void> {
    return this.restored;
  }
}

export const flagStore = new ObservableFlagStore();

/** Keeps the flags fresh while the app is in front. Returns a function that stops it. */
export function startFlagRefresh(): () => void {
  void flagStore.refresh();
  const timer = setInterval(() => {
    if (AppState.currentState !== 'background') void flagStore.refresh();
  }, REFRESH_INTERVAL_MS);
  return () => clearInterval(timer);
}

const subscribe = (onChange: () => void) => reaction(() => flagStore.enabled, onChange);

/** Whether a flag is on; draws again when that changes. An unknown flag is off. */
export function useFeatureFlag(name: FeatureFlag | undefined): boolean {
  return useSyncExternalStore(subscribe, () => name !== undefined && flagStore.isEnabled(name));
}
