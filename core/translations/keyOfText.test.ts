import { userAccountStore } from '@/core/stores/userAccount';
import { keyOfText } from './keyOfText';

test.each(['fa', 'en'] as const)('a text that was stored in either language leads to its key: %s', (language) => {
  userAccountStore.updateSelectedLang(language);
  const keyOf = (text: string) => keyOfText(text, ['OFFLINE', 'ONLINE', 'OFFLINE_N_ONLINE']);
  expect(['حضوری', 'In person and online', 'Else', ''].map(keyOf)).toEqual([
    'OFFLINE',
    'OFFLINE_N_ONLINE',
    undefined,
    undefined,
  ]);
});
