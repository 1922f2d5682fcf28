import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { getUserProfile, logOutOther } from '@/api/account';
import { expectSuccess } from '@/core/request/apiRequest';
import { deviceStore, getDeviceInfoWithId } from '@/core/stores/device';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { List } from '@/ui/lists/List';
import { SafeScreen } from '@/ui/pages/frames/SafeScreen';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';
import { ActiveDeviceRow } from './ActiveDeviceRow';
import { DeviceCard } from './DeviceCard';
import { deviceTitle } from './deviceTitle';

async function loadDevices() {
  // Loads this device's id, to tell it from the others.
  await getDeviceInfoWithId();
  const { info } = await expectSuccess(getUserProfile());
  // Thrown, as a missing list would look as if no stranger had signed in.
  if (!info?.activeDevices) throw new Error('problem');
  return info.activeDevices;
}

/** Where the user is signed in, and the way to end it elsewhere. */
export default observer(function ActiveSessionsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { deviceInfo } = deviceStore;
  const { data, isFetching, isError, refetch } = useQuery({
    queryKey: ['activeDevices', userAccountStore.id],
    queryFn: loadDevices,
    staleTime: 0,
    // Never shows the list of an earlier visit.
    gcTime: 0,
  });
  const { isBusy, run } = useBusy();

  const handleTerminate = (deviceId: string) =>
    run(async () => {
      const reply = await logOutOther(deviceId);
      const after = await refetch();
      // After a lost answer the new list shows whether the device was signed out.
      const isGone = !reply && after.isSuccess && !after.data.some((device) => device.deviceId === deviceId);
      if (reply?.success || isGone) ToastIt(t(reply?.message || 'SUCCESS'));
      else ToastItAlert(t(reply?.message || 'problem'));
    });

  const heading = { fontSize: 14, fontWeight: '500' } as const;
  return (
    <SafeScreen navigation={navigation} title={t('DEVICES')}>
      <View style={{ padding: 16, gap: 8 }}>
        <AppText style={heading}>{t('THIS_DEVICE')}</AppText>
        <DeviceCard title={deviceTitle(deviceInfo)} />
      </View>
      {isFetching || isBusy ? (
        <Loading />
      ) : (
        <List
          data={data?.filter(({ deviceId }) => deviceId !== deviceInfo.deviceId)}
          keyExtractor={({ deviceId }) => deviceId}
          renderItem={({ item }) => <ActiveDeviceRow ses={item} handleTerminate={handleTerminate} />}
          hasFailed={isError}
          onRetry={() => void refetch()}
          emptyState={<View />}
          contentContainerStyle={{ gap: 16, padding: 16 }}
        />
      )}
    </SafeScreen>
  );
});
