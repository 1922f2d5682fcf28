import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/app/stores/preferences';
import { userAccountStore } from '@/app/stores/userAccount';
import { AppText } from '@/ui/AppText';

export const NetworkProblemScreen = observer(function NetworkProblemScreen() {
  return (
    <View
      style={{
        flex: 1,
        minHeight: 200,
        alignItems: 'center',
        justifyContent: 'flex-end',
        paddingBottom: 20,
        backgroundColor: preferencesStore.NEWCOLORS.major,
      }}
    >
      <AppText style={{ fontSize: 20 }}>{'Message: '}</AppText>
      <AppText>{userAccountStore.networkProblemMessage}</AppText>
    </View>
  );
});
