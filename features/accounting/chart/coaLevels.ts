/** What differs between the levels of the chart, from the general types down to the accounts. */
export const coaLevels = [
  {
    word: 'general',
    nameLabel: 'GENERAL_TYPE_NAME',
    createTitle: 'ADD_GENERAL_TYPE',
    editTitle: 'EDIT_GENERAL_TYPE',
    editRoute: 'EditCoAFirstScreen',
    child: { title: 'ADD_SUBSIDIARY_TYPE_TO', route: 'CreateCoASecondScreen' },
    deleteAlert: 'DELETE_GENERAL_TYPE_ALERT',
  },
  {
    word: 'subsidiary',
    nameLabel: 'SUBSIDIARY_TYPE_NAME',
    createTitle: 'ADD_SUBSIDIARY_TYPE',
    editTitle: 'EDIT_SUBSIDIARY_TYPE',
    editRoute: 'EditCoASecondScreen',
    child: { title: 'ADD_DETAIL_TYPE_TO', route: 'CreateCoAThirdScreen' },
    deleteAlert: 'DELETE_SUBSIDIARY_TYPE_ALERT',
  },
  {
    word: 'detailed',
    nameLabel: 'DETAIL_TYPE_NAME',
    createTitle: 'ADD_DETAIL_TYPE',
    editTitle: 'EDIT_DETAIL_TYPE',
    editRoute: 'EditCoAThirdScreen',
    child: { title: 'ADD_ACCOUNT_SLUG_TO', route: 'CreateCoAFourthScreen' },
    deleteAlert: 'DELETE_DETAIL_TYPE_ALERT',
  },
  {
    word: 'account',
    nameLabel: 'ACCOUNT_NAME',
    createTitle: 'ADD_ACCOUNT_SLUG',
    editTitle: 'EDIT_ACCOUNT_SLUG',
    editRoute: 'EditCoAFourthScreen',
    child: undefined,
    deleteAlert: 'DELETE_ACCOUNT_SLUG_ALERT',
  },
] as const;

/** From 0, the general types, to 3, the accounts. */
export const levelOf = (apiSlug: string) => apiSlug.split('/').length - 1;
