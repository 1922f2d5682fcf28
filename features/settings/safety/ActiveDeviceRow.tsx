import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import type { ActiveDevice } from '@/core/stores/types';
import { t } from '@/core/translations/LanguageProvider';
import { DateText } from '@/ui/dates/DateText';
import { pressOnce } from '@/ui/look/heldPresses';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { DeviceCard } from './DeviceCard';
import { deviceTitle } from './deviceTitle';

interface ActiveDeviceRowProps {
  ses: ActiveDevice;
  handleTerminate: (deviceId: string) => Promise<void>;
}

/** Another device of the user, which can be signed out from here. */
export const ActiveDeviceRow = observer(function ActiveDeviceRow({ ses, handleTerminate }: ActiveDeviceRowProps) {
  const title = deviceTitle(ses);
  return (
    <DeviceCard title={title}>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
        <View>
          <DateText value={ses.lastActiveTime} style={{ fontSize: 12, color: preferencesStore.NEWCOLORS.darkGray }} />
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${t('TERMINATE_DEVICE')}, ${title}`}
          onPress={() => pressOnce(() => handleTerminate(ses.deviceId))}
          style={({ pressed }) => ({
            minHeight: 44,
            marginVertical: -8,
            justifyContent: 'center',
            opacity: pressed ? 0.5 : 1,
          })}
        >
          <AppText style={{ fontSize: 14, fontWeight: '500', color: Palette.error }}>{t('TERMINATE_DEVICE')}</AppText>
        </Pressable>
      </View>
    </DeviceCard>
  );
});
