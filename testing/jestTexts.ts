// Tests look up any text at any time: here all come with the start.
jest.mock('@/core/texts/firstTexts', () => ({
  firstTexts: {
    ...jest.requireActual<typeof import('@/core/texts/firstTexts')>('@/core/texts/firstTexts').firstTexts,
    ...jest.requireActual<typeof import('@/core/texts/laterTexts')>('@/core/texts/laterTexts').laterTexts,
  },
}));
