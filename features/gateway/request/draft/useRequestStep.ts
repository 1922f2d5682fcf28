import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { hasChanged } from '@/core/hasChanged';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { RequestGatewayRoutes } from '@/features/gateway/RequestGatewayStack';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import type { IpgRequestDraft } from './ipgRequestDraft';
import { useIpgRequest } from './RequestIPGContext';

type Part = Exclude<keyof IpgRequestDraft, 'requestType' | 'documents' | 'hasRequestedBefore'>;
type StepRoute = Exclude<keyof RequestGatewayRoutes, 'RequestGatewayContractConfirmScreen'>;

/**
 * A step's own copy of one part of the application. It goes into the draft when the user goes on, or wants it kept on leaving.
 *
 *     const { field, isFilled, goOn } = useRequestStep('taxInfo');
 *     <FloatingLabelInput {...field('taxEconomicId', 'TAX_ECONOMIC_ID')} />
 */
export function useRequestStep<Name extends Part>(
  part: Name,
  /** Turns what is stored into what the fields show. */
  read: (stored: IpgRequestDraft[Name]) => IpgRequestDraft[Name] = (stored) => stored,
) {
  type Fields = IpgRequestDraft[Name];
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<RequestGatewayRoutes>>();
  const { request, updateRequest } = useIpgRequest();
  const [copy, setCopy] = useState(() => read(request[part]));

  /** The stored part, and the same as the form reads it: these may differ. */
  const known = [read(request[part]), request[part]];
  const keep = () => updateRequest({ [part]: copy });
  const change = (changes: Partial<Fields>) => setCopy((now) => ({ ...now, ...changes }));
  /** What a text field of the kit needs. The title carries the required mark. */
  const field = (name: keyof Fields, title: TextKey, readTyped = (typed: string) => typed) => ({
    placeholder: t(title),
    required: true,
    value: String(copy[name] ?? ''),
    onChangeText: (typed: string) => change({ [name]: readTyped(typed) } as Partial<Fields>),
  });
  return {
    copy,
    change,
    field,
    isFilled: (...names: (keyof Fields)[]) => names.every((name) => Boolean(copy[name])),
    /** Puts the copy into the draft, on the device too, and opens the next step. */
    goOn: (next: StepRoute) => {
      void keep();
      navigation.navigate(next);
    },
    /** For `RequestStepLayout`. */
    work: { isAsked: known.every((one) => hasChanged(copy, one)), onKeepDraft: () => keep().then(() => true) },
  };
}
