/** The switches of one build flavour, fixed when the app is built. */
function flag(setting: string | undefined, standard: boolean): boolean {
  return setting ? setting === 'true' : standard;
}

export const BuildFlags = {
  isPersianVersion: flag(process.env.EXPO_PUBLIC_IS_PERSIAN_VERSION, true),
  isDevelopmentVersion: flag(process.env.EXPO_PUBLIC_IS_DEVELOPMENT_VERSION, false),
  isTestFlightVersion: flag(process.env.EXPO_PUBLIC_IS_TEST_FLIGHT_VERSION, false),
  isCafeBazarVersion: flag(process.env.EXPO_PUBLIC_IS_CAFE_BAZAR_VERSION, false),
  isMyketVersion: flag(process.env.EXPO_PUBLIC_IS_MYKET_VERSION, true),
  isStaticVersion: flag(process.env.EXPO_PUBLIC_IS_STATIC_VERSION, false),
  isQuorinVersion: flag(process.env.EXPO_PUBLIC_IS_QUORIN_VERSION, false),
};
