/*
 * Lets the user choose between an individual and a business as the applicant and fills the draft
 * of the request to match. A choice first finds the deposit, then reads the latest request: one of
 * the same type is restored, otherwise the draft is prefilled from the deposit, the account's
 * email and, for an individual, the bank's customer details. Only when the draft has been updated
 * does the first step open. A failure on the way leaves the user here.
 */
import { useEffect, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { getCustomerDetailsInfo } from '@/api/bankCustomer';
import type { DepositBean } from '@/api/bankDeposits';
import type { IpgRequestType } from '@/api/gatewayRequests';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { readableEmail } from '@/features/account/shared/contact';
import type { RequestGatewayRoutes } from '@/features/gateway/RequestGatewayStack';
import { usePartnerDeposit } from '@/features/gateway/shared/usePartnerDeposit';
import { WaitingRows } from '@/features/gateway/shared/WaitingRows';
import { TypeChoice } from '@/ui/dialogs/TypeChoice';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { REQUEST_TYPES, type IpgRequestDraft } from './draft/ipgRequestDraft';
import { useIpgRequest } from './draft/RequestIPGContext';
import { besideOwnParts, prefilledParts, restoredParts } from './draft/startOfRequest';
import { readLatestRequest } from './latestRequest';

/** Who applies. The answer decides what the steps begin with. */
export const ChooseGatewayTypeScreen = observer(function ChooseGatewayTypeScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<RequestGatewayRoutes>>();
  const { request, ownParts, updateRequest } = useIpgRequest();
  const { isLoading, readDeposits, findDeposit, dialogs } = usePartnerDeposit();
  // Stays set after the work has ended, so it tells which card is busy only together with
  // `isBusy`.
  const [chosen, setChosen] = useState<IpgRequestType>();
  const { isBusy, run } = useBusy();
  // Only once for each visit. If the user comes back from the bank's sign-in without a session, choosing a card tries
  // again.
  const readAtStart = useLatestCallback(readDeposits);
  // `void` drops the result, as an effect may return nothing but a cleanup function.
  useEffect(() => void readAtStart(), [readAtStart]);

  /** What the draft begins with, besides what the user has saved of it. Undefined after a failure, which the user was told. */
  const prepare = async (
    requestType: IpgRequestType,
    deposit: DepositBean,
  ): Promise<Partial<IpgRequestDraft> | undefined> => {
    // No reply means a failure. A business that has never applied must still get an object, only
    // without a `customerType`.
    const latest = await readLatestRequest(businessStore.selectedBusinessId);
    if (!latest) {
      ToastItAlert(t('problem'));
      return undefined;
    }
    // An earlier request of the same type is carried on. One of the other type isn't restored, but
    // is noted in `hasRequestedBefore` below.
    if (latest.customerType === requestType) {
      return besideOwnParts(restoredParts(requestType, latest, deposit), request, ownParts);
    }

    // Only an individual needs the bank's customer details. For a business `customer` stays
    // undefined, which is no failure.
    const isIndividual = requestType === REQUEST_TYPES.INDIVIDUAL;
    const details = isIndividual
      ? await getCustomerDetailsInfo(businessStore.selectedBankDetailsObj.bankId)
      : undefined;
    const customer = details?.success ? details.data?.result : undefined;
    // Covers a refusal as well as a success without a result. The bank's own message is shown if
    // there is one.
    if (isIndividual && !customer) {
      ToastItAlert(t(details?.message || 'problem'));
      return undefined;
    }
    const parts = prefilledParts(requestType, request, deposit, readableEmail(userAccountStore.email), customer);
    return { ...parts, hasRequestedBefore: Boolean(latest.customerType) };
  };

  // The order matters: `prepare` needs the deposit, and the draft must be updated before the first
  // step opens on it.
  const handleTypeSelection = (requestType: IpgRequestType) =>
    run(async (isHere) => {
      // Set before the first wait, so that the pressed card shows at once that it is busy.
      setChosen(requestType);
      const deposit = await findDeposit();
      const prepared = deposit && (await prepare(requestType, deposit));
      // Stops if there is no deposit, if `prepare` has failed or if the user has left meanwhile.
      // The draft then stays as it was and no page opens.
      if (!prepared || !isHere()) return;
      await updateRequest(prepared, ownParts);
      navigation.navigate('RequestGatewayStep1Screen');
    });

  // Both cards share one `isBusy`, so without the comparison both would look busy.
  const isChosen = (requestType: IpgRequestType) => isBusy && chosen === requestType;
  return (
    <>
      <TypeChoice
        title={t('REQUEST_GATEWAY')}
        description={t('CHOOSE_GATEWAY_TYPE')}
        waiting={isLoading ? <WaitingRows count={3} /> : undefined}
        options={[
          {
            icon: 'client-individual-outline',
            title: t('ACTUAL'),
            description: t('GATEWAY_ACTUAL_DESCRIPTION'),
            isBusy: isChosen(REQUEST_TYPES.INDIVIDUAL),
            onPress: () => void handleTypeSelection(REQUEST_TYPES.INDIVIDUAL),
          },
          {
            icon: 'client-business-outline',
            title: t('LEGAL'),
            description: t('GATEWAY_LEGAL_DESCRIPTION'),
            isBusy: isChosen(REQUEST_TYPES.BUSINESS),
            onPress: () => void handleTypeSelection(REQUEST_TYPES.BUSINESS),
          },
        ]}
        onClose={() => navigation.goBack()}
      />
      {dialogs}
    </>
  );
});
