/*
 * Lets the customer pick a city of birth from the bank's paged list and passes it on with the
 * parameters received. `cities` supplies loading and display to the shared `PlaceStep`, which
 * hands the chosen row back through `onNext`.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { getCities, PLACE_PAGE_SIZE, searchCities, type BankCity } from '@/api/accountOpening';
import type { NewAccountRoutes } from '@/features/accountOpening/newAccountRoutes';
import { pageOfBank, type BankList } from '@/features/deposits/shared/BankListPicker';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { codedCard, PlaceStep } from './PlaceStep';

const cities: BankList<BankCity> = {
  kind: 'bankCities',
  // Search and full list share one page size here, so the same constant serves both requests.
  loadPage: async (page, term) => {
    const reply = await (term ? searchCities(page, term) : getCities(page));
    const { cities: rows, totalRecords } = reply?.data?.result ?? {};
    return pageOfBank(reply, rows, totalRecords, PLACE_PAGE_SIZE);
  },
  cardOf: ({ code, name }) => codedCard(code, name),
};

/** The second step: where the customer was born. */
export default function NewAccountBirthPlaceScreen() {
  const navigation = useNavigation<StackNavigation<NewAccountRoutes>>();
  const { params } = useRoute<RouteProp<NewAccountRoutes, 'NewAccountBirthPlaceScreen'>>();
  // This step creates `customerInfo`, so there is nothing earlier to merge; the later steps spread
  // it and add their part. A row lacking its code or its name is not whole, as both are handed on.
  return (
    <PlaceStep
      step={2}
      heading="BIRTH_CITY"
      description="BIRTH_CITY_DESCRIPTION"
      list={cities}
      isWhole={({ code, name }) => Boolean(code && name)}
      onNext={({ code, name }) =>
        navigation.navigate('NewAccountBirthIssueScreen', {
          ...params,
          customerInfo: { birthLocationCode: code, birthLocationName: name },
        })
      }
    />
  );
}
