import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import type { DepositBean } from '@/api/bankDeposits';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AccountBox } from '@/features/transfers/forms/AccountBox';
import { ChosenAccount } from '@/features/transfers/forms/ChosenAccount';
import { useBalances } from '@/features/banking/shared/deposits/useBalances';
import { bankSession } from '@/session/bankSession';
import { AppIcon } from '@/ui/icons/AppIcon';
import { leftToRightText } from '@/ui/look/leftToRight';
import { SourceDepositModal } from './SourceDepositModal';

interface GroupSourceProps {
  source: DepositBean | undefined;
  setSource: (deposit: DepositBean) => void;
  /** What the deposit must be able to pay, where that is known; its balance is then shown. */
  minimum?: number;
}

/** The deposit that a group is paid from, and the way to choose it. */
export const GroupSource = observer(function GroupSource({ source, setSource, minimum }: GroupSourceProps) {
  const { t } = useTranslation();
  const { known } = useBalances();
  const [isChoosing, setIsChoosing] = useState(false);
  return (
    <>
      <ChosenAccount
        title={t('SOURCE_DEPOSIT')}
        changeTitle={t('CHANGE_SOURCE')}
        isFixed={bankSession.state.selectedAccountDeposits.length === 0}
        onPress={() => setIsChoosing(true)}
      >
        {source && (
          <AccountBox
            sign={<AppIcon name="deposit" size={24} />}
            title={leftToRightText(source.depositNumber)}
            subtitle={source.depositTitle}
            balance={minimum === undefined ? undefined : known(source.availableBalance)}
          />
        )}
      </ChosenAccount>
      {isChoosing ? (
        <SourceDepositModal
          setIsModalVisible={setIsChoosing}
          minAccountBalance={minimum}
          sourceDeposit={source}
          setSourceDeposit={setSource}
        />
      ) : null}
    </>
  );
});
