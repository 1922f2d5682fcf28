import { useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { NewAccountRoutes } from '@/features/accountOpening/newAccountRoutes';
import { NewAccountStep } from '@/features/accountOpening/steps/NewAccountStep';
import { joinAddress } from '@/features/banking/shared/cards/cardAddress';
import { ChoiceBand } from '@/features/deposits/shared/ChoiceBand';
import { choicesOf, definitionOf } from './definition';
import { useDefineCustomer } from './useDefineCustomer';

/** The last step: shows all choices before the bank opens the account. */
export default observer(function NewAccountVerificationScreen() {
  const { t } = useTranslation();
  const { params } = useRoute<RouteProp<NewAccountRoutes, 'NewAccountVerificationScreen'>>();
  const { customerInfo, registerCardInfo } = params;
  const { activate, postalCode } = registerCardInfo;
  const [branch, ...others] = choicesOf(params);
  const { isBusy, handleDefineCustomer } = useDefineCustomer({
    gathered: params,
    requestOf: (authenticationInfo) =>
      definitionOf(params, authenticationInfo, {
        activateContactInfo: { activate: false },
        registerCardInfo: { activate, address: joinAddress(registerCardInfo), postalCode },
      }),
  });
  return (
    <NewAccountStep
      title={t('CREATE_PELORA_DEPOSIT')}
      step={8}
      heading={t('VERIFY_OPEN_BANK_ACCOUNT')}
      description={t('DO_YOU_CONFIRM_THIS_INFORMATION')}
      style={{ gap: 8 }}
      nextTitle={t('OPEN_DEPOSIT')}
      isBusy={isBusy}
      onNext={handleDefineCustomer}
    >
      <ChoiceBand {...branch} />
      <ChoiceBand label={t('BIRTH_CITY')} value={customerInfo.birthLocationName} />
      <ChoiceBand label={t('ISSUE_CITY')} value={customerInfo.issueLocationName} />
      <ChoiceBand label={t('JOB_TITLE')} value={customerInfo.jobTitleName} />
      <ChoiceBand label={t('RELIGION')} value={customerInfo.religionName} />
      {others.map((choice) => (
        <ChoiceBand key={choice.label} {...choice} />
      ))}
    </NewAccountStep>
  );
});
