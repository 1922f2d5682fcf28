import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { Palette } from '@/ui/look/Palette';
import { BusinessCarousel } from './BusinessCarousel';
import { toInvitationCards } from './BusinessCarouselCard';

interface BusinessTopSectionProps {
  onAcceptInvite: (id: string) => void;
  onRejectInvite: (id: string) => void;
  isAnsweringInvite: boolean;
}

/** The invitations that wait for an answer, then the selected business where there is one. */
export const BusinessTopSection = observer(function BusinessTopSection({
  onAcceptInvite,
  onRejectInvite,
  isAnsweringInvite,
}: BusinessTopSectionProps) {
  const { selectedBusinessData } = businessStore;
  const data = toInvitationCards(userAccountStore.businessInviteList);
  // The list may lack the selected one, as after a failed reload.
  if (selectedBusinessData) data.push(selectedBusinessData);
  return (
    // The page's colour shows behind the rounded corner.
    <View style={{ backgroundColor: preferencesStore.NEWCOLORS.major }}>
      <View style={{ paddingVertical: 16, borderBottomStartRadius: 40, backgroundColor: Palette.primary }}>
        <BusinessCarousel
          data={data}
          handleAccept={onAcceptInvite}
          handleReject={onRejectInvite}
          isAnsweringInvite={isAnsweringInvite}
        />
      </View>
    </View>
  );
});
