/*
 * Lists the rejected groups with the reason given for them, and lets the applicant open each one
 * for correction. The footer follows their `completed` flags: it offers to cancel until all are
 * done, and then to confirm. It keeps no state of its own, so progress shows when the parent
 * passes new groups.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { headingOf, RejectedGroups } from '@/features/onboarding/reEdit/RejectedGroups';
import type { RejectedStepGroup } from '@/features/onboarding/shared/rejectedGroups';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

interface RejectedOverviewStepProps {
  rejectedGroups: readonly RejectedStepGroup[];
  adminReason?: string;
  onEditGroup: (id: string) => void;
  onAllComplete: () => void;
  /** Leaves the request as it is. */
  onGoBack: () => void;
  /**
   * True while the parent prepares a group, such as sending a code to the phone; the list is held
   * meanwhile.
   */
  isLoading: boolean;
}

/** What has to be done again, in any order. */
export function RejectedOverviewStep({
  rejectedGroups,
  adminReason,
  onEditGroup,
  onAllComplete,
  onGoBack,
  isLoading,
}: RejectedOverviewStepProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  // An empty list also counts as done, as `every` is true for it.
  const isDone = rejectedGroups.every(({ completed }) => completed);
  return (
    <ScreenContainer
      navigation={navigation}
      title={headingOf(rejectedGroups)}
      noBack
      hasSecondBtn
      secondBtnIcon="close-circle"
      secondBtnPress={onGoBack}
      footer={
        <View style={{ padding: 16 }}>
          {isDone ? (
            <PrimaryButton title={t('GOT_IT')} isLoading={isLoading} onPress={onAllComplete} />
          ) : (
            <SecondaryButton title={t('CANCEL')} onPress={onGoBack} />
          )}
        </View>
      }
    >
      <RejectedGroups {...{ rejectedGroups, adminReason, onEdit: onEditGroup, isHeld: isLoading }} />
    </ScreenContainer>
  );
}
