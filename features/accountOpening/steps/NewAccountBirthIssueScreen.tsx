/*
 * Lets the customer pick a place of issue from the bank's paged list and adds it to what the
 * earlier steps gathered. `issueLocations` tells the shared `PlaceStep` how to load and show the
 * rows, and the screen itself only says when a row is usable and where to go next.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import {
  getIssueLocations,
  ISSUE_LOCATION_PAGE_SIZE,
  PLACE_PAGE_SIZE,
  searchIssueLocations,
  type BankIssueLocation,
} from '@/api/accountOpening';
import type { NewAccountRoutes } from '@/features/accountOpening/newAccountRoutes';
import { pageOfBank, type BankList } from '@/features/deposits/shared/BankListPicker';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { codedCard, PlaceStep } from './PlaceStep';

const issueLocations: BankList<BankIssueLocation> = {
  kind: 'bankIssueLocations',
  // An empty term asks for the full list, any other runs a search. The two have page sizes of
  // their own, so the size given to `pageOfBank` has to follow the same choice as the request.
  loadPage: async (page, term) => {
    const reply = await (term ? searchIssueLocations(page, term) : getIssueLocations(page));
    // A missing reply or result leaves both values `undefined`, and `pageOfBank` gets the reply
    // itself as well.
    const { issueLocations: rows, totalRecords } = reply?.data?.result ?? {};
    return pageOfBank(reply, rows, totalRecords, term ? PLACE_PAGE_SIZE : ISSUE_LOCATION_PAGE_SIZE);
  },
  cardOf: ({ issueLocationCode, issueLocationName }) => codedCard(issueLocationCode, issueLocationName),
};

/** The third step: where the customer's identity papers were issued. */
export default function NewAccountBirthIssueScreen() {
  const navigation = useNavigation<StackNavigation<NewAccountRoutes>>();
  const { params } = useRoute<RouteProp<NewAccountRoutes, 'NewAccountBirthIssueScreen'>>();
  // The inner spread keeps the birth place: the new `customerInfo` replaces the one in `params` as
  // a whole, so without it the earlier choice would be lost.
  return (
    <PlaceStep
      step={3}
      heading="ISSUE_CITY"
      description="ISSUE_CITY_DESCRIPTION"
      list={issueLocations}
      isWhole={({ issueLocationCode, issueLocationName }) => Boolean(issueLocationCode && issueLocationName)}
      onNext={({ issueLocationCode, issueLocationName }) =>
        navigation.navigate('NewAccountJobTitleScreen', {
          ...params,
          customerInfo: { ...params.customerInfo, issueLocationCode, issueLocationName },
        })
      }
    />
  );
}
