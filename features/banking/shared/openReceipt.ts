import type { AppNavigation } from '@/ui/pages/pageNavigation';

/** Shows a receipt in the place of all that is open in the stack: back leads to the tabs, never to a typed code. */
export function openReceipt<Routes extends object, Name extends keyof Routes & string>(
  navigation: Pick<AppNavigation, 'reset'>,
  name: Name,
  params: Routes[Name] & object,
): void {
  navigation.reset({ index: 0, routes: [{ name, params }] });
}
