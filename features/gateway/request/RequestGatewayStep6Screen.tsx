import { useTranslation } from '@/core/translations/LanguageProvider';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { ReadOnlyRow } from '@/ui/fields/ReadOnlyRow';
import { leftToRightText } from '@/ui/look/leftToRight';
import { useIpgRequest } from './draft/RequestIPGContext';
import { RequestStepLayout } from './RequestStepLayout';
import { useRequestStep } from './draft/useRequestStep';

/** Where the gateway's money goes. Only the branch's name can be corrected. */
export function RequestGatewayStep6Screen() {
  const { t } = useTranslation();
  const { bankInfo } = useIpgRequest().request;
  const { field, goOn, work } = useRequestStep('bankInfo');
  const shown = (value: string | number | undefined) => (value ? leftToRightText(String(value)) : '');
  return (
    <RequestStepLayout
      work={work}
      heading={t('BANK_ACCOUNT_INFO')}
      step={6}
      onNext={() => {
        if (bankInfo.accountNumber) goOn('RequestGatewayStep6TerminalInfoScreen');
      }}
    >
      <ReadOnlyRow title={t('BANK_TITLE')} value={bankInfo.title} />
      <ReadOnlyRow title={t('IBAN_NUM')} value={shown(bankInfo.ibanNumber)} />
      <ReadOnlyRow title={t('DEPOSIT_NUMBER')} value={shown(bankInfo.accountNumber)} />
      <ReadOnlyRow title={t('BRANCH_CODE')} value={shown(bankInfo.branchCode)} />
      <FloatingLabelInput {...field('branchTitle', 'BRANCH_TITLE')} required={false} />
    </RequestStepLayout>
  );
}
