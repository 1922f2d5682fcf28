export const itemFields = {
  common: () => ({
    itemTypes: [] as string[],
  }),
  ofBusiness: () => ({}),
};
