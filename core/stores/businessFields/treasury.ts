export const treasuryFields = {
  common: () => ({
    checkReceivedStatus: [] as string[],
    checkIssuedStatus: [] as string[],
  }),
  ofBusiness: () => ({}),
};
