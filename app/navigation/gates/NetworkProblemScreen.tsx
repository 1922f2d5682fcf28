import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { AppText } from '@/ui/text/AppText';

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
