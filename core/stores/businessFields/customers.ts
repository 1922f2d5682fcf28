/** A group of the business's people, as the server lists it. */
interface PeopleGroup {
  _id: string;
  title: string;
  /** How many people are in it. */
  count?: number;
}

export const customerFields = {
  common: () => ({
    customerTypes: [] as string[],
    customerCategories: [] as string[],
  }),
  ofBusiness: () => ({
    crmGroupList: [] as PeopleGroup[],
    hasFetchedCrmGroupList: false,
  }),
};
