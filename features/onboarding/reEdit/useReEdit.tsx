import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { t } from '@/core/translations/LanguageProvider';
import type { ReEditParams } from '@/features/onboarding/onboardingRoutes';
import { getNextGroupIndex, markGroupCompleted } from '@/features/onboarding/shared/rejectedGroups';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { useBusy } from '@/ui/waiting/useBusy';
import { useIsHere } from '@/ui/waiting/useIsHere';
import { navigateToGroup } from './navigateToGroup';
import { RejectedStepsModal } from './RejectedStepsModal';
import { withMobile } from './withMobile';

type Mended = Pick<ReEditParams, 'rejectedGroups' | 'rejectedRequestData'>;

/**
 * For the screens that send the last step of a group. While a rejected request is mended, what is left of it comes next,
 * and the screen's own way on otherwise:
 *
 *     const { finish, modal } = useReEdit('signature');
 *     <SignatureStep onComplete={() => finish(() => navigation.navigate('VideoInstructionScreen', params))} … />
 *     {modal}
 */
export function useReEdit(groupId: string) {
  const navigation = useNavigation<AppNavigation>();
  const { params } = useRoute<RouteProp<{ Step: ReEditParams | { isReEdit?: undefined } }, 'Step'>>();
  const [mended, setMended] = useState<Mended | undefined>(params.isReEdit && params);
  const [isShown, setIsShown] = useState(false);
  const opening = useBusy();
  const isHere = useIsHere();

  /** `mobile` is the number that was sent with the step: a code for it goes there from now on. */
  const finish = (goOn: () => void, mobile?: string) => {
    if (!isHere()) return;
    if (!mended) {
      goOn();
      return;
    }
    const { rejectedGroups, rejectedRequestData } = mended;
    setMended({
      rejectedGroups: markGroupCompleted(rejectedGroups, groupId),
      rejectedRequestData: mobile ? withMobile(rejectedRequestData, mobile) : rejectedRequestData,
    });
    setIsShown(true);
  };

  const openNext = ({ rejectedGroups, rejectedRequestData }: Mended) =>
    opening.run(async () => {
      const next = getNextGroupIndex(rejectedGroups);
      if (next < 0) navigation.navigate('Tabs', { screen: 'BankStack' });
      else await navigateToGroup(navigation, rejectedGroups, next, rejectedRequestData, t);
      setIsShown(false);
    });

  return {
    finish,
    modal: mended && (
      <RejectedStepsModal
        visible={isShown}
        rejectedGroups={mended.rejectedGroups}
        adminReason={mended.rejectedRequestData.adminReason}
        onConfirm={() => void openNext(mended)}
        onClose={() => setIsShown(false)}
        isLoading={opening.isBusy}
      />
    ),
  };
}
