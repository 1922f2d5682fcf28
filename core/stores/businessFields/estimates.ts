export const estimateFields = {
  common: () => ({
    estimateStates: [] as string[],
  }),
  ofBusiness: () => ({}),
};
