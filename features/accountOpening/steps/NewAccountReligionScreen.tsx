/*
 * Shows the religions that the bank knows, lets the customer choose one and adds it to
 * `customerInfo`, which is complete after this step. `religions` describes loading and display for
 * the shared `BankListPicker`, while the choice is kept in the screen.
 */
import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { getReligions, type BankReligion } from '@/api/accountOpening';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { NewAccountRoutes } from '@/features/accountOpening/newAccountRoutes';
import { BankListPicker, pageOfBank, type BankList } from '@/features/deposits/shared/BankListPicker';
import { noItemsPicture } from '@/ui/lists/noItemsPicture';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { NewAccountStep } from './NewAccountStep';

const religions: BankList<BankReligion> = {
  kind: 'bankReligions',
  // Takes neither page nor term, as the request has no use for them. The total of 1 at a page size
  // of 1 describes a single page, however many rows the reply holds.
  loadPage: async () => {
    const reply = await getReligions();
    // All of them come at once.
    return pageOfBank(reply, reply?.data?.result?.religions, 1, 1);
  },
  // The card's id is text, so the bank's id is converted for it; the choice itself keeps the
  // original value.
  cardOf: ({ religionId, religionName }) => ({ id: String(religionId), title: religionName }),
};

/** The fifth step: the customer's religion. */
export default function NewAccountReligionScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<NewAccountRoutes>>();
  const { params } = useRoute<RouteProp<NewAccountRoutes, 'NewAccountReligionScreen'>>();
  const [chosen, setChosen] = useState<BankReligion>();
  // Before a choice both are `undefined`, which keeps the button off. A row with an empty id or
  // name does the same.
  const { religionId, religionName } = chosen ?? {};

  const handleNext = () => {
    if (!religionId || !religionName) return;
    // The bank's `religionId` travels on as `religionCode`, the name that the route's type gives
    // it, so the row can't simply be spread as the job was.
    const customerInfo = { ...params.customerInfo, religionCode: religionId, religionName };
    navigation.navigate('NewAccountInterestSettingsScreen', { ...params, customerInfo });
  };
  return (
    <NewAccountStep step={5} hasFlatlist isNextOff={!religionId || !religionName} onNext={handleNext}>
      <BankListPicker
        list={religions}
        heading={t('SELECT_RELIGION')}
        description={t('SELECT_RELIGION_DESCRIPTION')}
        nothing={() => ({ picture: noItemsPicture() })}
        chosen={chosen}
        onChoose={setChosen}
      />
    </NewAccountStep>
  );
}
