export const onboardingTexts = {};
