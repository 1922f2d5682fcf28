import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/app/stores/business';
import { userAccountStore } from '@/app/stores/userAccount';
import { Palette } from '@/ui/Palette';
import { BusinessCarousel } from './BusinessCarousel';
import { toInvitationCards } from './BusinessCarouselCard';

interface BusinessTopSectionProps {
  onAcceptInvite: (id: string) => void;
  onRejectInvite: (id: string) => void;
  isAnsweringInvite: boolean;
}

/** The invitations that wait for an answer, then the selected business. */
export const BusinessTopSection = observer(function BusinessTopSection({
  onAcceptInvite,
  onRejectInvite,
  isAnsweringInvite,
}: BusinessTopSectionProps) {
  const { selectedBusinessData } = businessStore;
  const data = toInvitationCards(userAccountStore.businessInviteList);
  // None while the list of businesses lacks the selected one, as after a failed reload.
  if (selectedBusinessData) data.push(selectedBusinessData);
  return (
    <View style={{ paddingVertical: 16, borderBottomStartRadius: 40, backgroundColor: Palette.primary }}>
      <BusinessCarousel
        data={data}
        handleAccept={onAcceptInvite}
        handleReject={onRejectInvite}
        isAnsweringInvite={isAnsweringInvite}
      />
    </View>
  );
});
