/*
 * Shows a titled bottom sheet with a row for each link; a press on a row navigates and then asks
 * the owner to hide the sheet. The sheet keeps no state, so the owner's isModalVisible alone
 * decides whether it is open. ReportsModal passes its own props through and adds the title and the
 * links.
 */
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { Pressable } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import type { AppNavigation, PageDestination } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import type { PromptModalProps } from './PromptSheet';

interface LinkSheetProps extends PromptModalProps {
  title: string;
  /**
   * The text is also the key of the row, so it must be unique within a sheet. The destination
   * holds the arguments of navigate: ['ReportsStack', { screen: 'SalesReportScreen' }] is spread
   * into its two parameters.
   */
  links: { text: string; leadsTo: PageDestination }[];
}

/** A sheet of ways to other screens. */
export const LinkSheet = observer(function LinkSheet({
  isModalVisible,
  setIsModalVisible,
  title,
  links,
}: LinkSheetProps) {
  const navigation = useNavigation<AppNavigation>();
  return (
    <BottomSheetModal
      isModalVisible={isModalVisible}
      onModalClose={() => setIsModalVisible(false)}
      hasCloseBtn
      modalHeight="30%"
      label={title}
      style={{ padding: 16 }}
    >
      <AppText accessibilityRole="header" style={{ fontSize: 16, fontWeight: '900', marginBottom: 16 }}>
        {title}
      </AppText>
      {links.map(({ text, leadsTo }) => (
        <Pressable
          key={text}
          accessibilityRole="button"
          onPress={() => {
            navigation.navigate(...leadsTo);
            // The owner's state outlives the navigation, so without this call the sheet would
            // still be open when the user comes back.
            setIsModalVisible(false);
          }}
          style={({ pressed }) => ({
            height: 48,
            justifyContent: 'center',
            borderTopWidth: 1,
            borderTopColor: preferencesStore.NEWCOLORS.border,
            opacity: pressed ? 0.5 : 1,
          })}
        >
          <AppText style={{ fontSize: 14 }}>{text}</AppText>
        </Pressable>
      ))}
    </BottomSheetModal>
  );
});
