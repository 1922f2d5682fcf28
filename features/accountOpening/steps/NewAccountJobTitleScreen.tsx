/*
 * Lets the customer search a list of jobs and choose one, which is then added to `customerInfo`.
 * The jobs come from `findJobs` in the app and not from a paged request, so the screen keeps the
 * search text itself and uses the plain `BankChoiceList`.
 */
import { useMemo, useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { findJobs, type JobTitle } from '@/features/accountOpening/jobTitles';
import type { NewAccountRoutes } from '@/features/accountOpening/newAccountRoutes';
import { BankChoiceList, NothingToChoose } from '@/features/deposits/shared/BankListPicker';
import { noItemsPicture } from '@/ui/lists/noItemsPicture';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { NewAccountStep } from './NewAccountStep';
import { codedCard } from './PlaceStep';

/**
 * Stands outside the component, so it stays the same function from one drawing to the next.
 */
const cardOf = ({ jobTitleId, jobTitleName }: JobTitle) => codedCard(jobTitleId, jobTitleName);

/** The fourth step: the customer's job. */
export default function NewAccountJobTitleScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<NewAccountRoutes>>();
  const { params } = useRoute<RouteProp<NewAccountRoutes, 'NewAccountJobTitleScreen'>>();
  const [text, setText] = useState('');
  // Kept apart from the search: new text doesn't clear it here, so a job stays chosen even when
  // the list no longer shows it.
  const [chosen, setChosen] = useState<JobTitle>();
  // Searches again only when the text changes, not when a job is chosen.
  const found = useMemo(() => findJobs(text), [text]);

  const handleNext = () => {
    if (!chosen) return;
    // The job's own fields are spread in under their own names, beside the places from the two
    // steps before.
    const customerInfo = { ...params.customerInfo, ...chosen };
    navigation.navigate('NewAccountReligionScreen', { ...params, customerInfo });
  };
  return (
    <NewAccountStep step={4} hasFlatlist isNextOff={!chosen} onNext={handleNext}>
      <BankChoiceList
        heading={t('JOB_TITLE')}
        description={t('JOB_TITLE_DESCRIPTION')}
        search={{ text, setText, clear: () => setText(''), label: t('JOB_TITLE') }}
        data={found}
        keyExtractor={({ jobTitleId }) => jobTitleId}
        cardOf={cardOf}
        chosen={chosen}
        onChoose={setChosen}
        emptyState={<NothingToChoose picture={noItemsPicture()} title={t('NO_JOB_TITLE_FOUND')} />}
      />
    </NewAccountStep>
  );
}
