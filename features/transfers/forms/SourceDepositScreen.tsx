/*
 * Lets the user pick the deposit that pays. The choice stays in this screen until it is confirmed;
 * then it is compared with the draft's destination, written as `sourceDeposit`, and the screen
 * closes. A deposit that can't pay leaves the button inactive.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useChosenDeposit } from '@/features/banking/shared/deposits/chosenDeposit';
import { SourceDepositList } from '@/features/transfers/shared/SourceDepositList';
import { transferKinds, write } from '@/features/transfers/shared/transferKinds';
import { canPayFrom, firstSource, isSameNumber } from '@/features/transfers/shared/transferRules';
import { bankSession } from '@/session/bankSession';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { ChoicePage } from './ChoicePage';
import { sourceNumber } from './sourceNumber';

/** The deposit that a transfer is paid from. */
export const SourceDepositScreen = observer(function SourceDepositScreen({ name }: { name: 'external' | 'internal' }) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const kind = transferKinds[name];
  const [chosen, setChosen] = useChosenDeposit(() =>
    firstSource(bankSession.state[kind.draft].sourceDeposit, bankSession.state.selectedAccountDeposits),
  );

  const choose = () => {
    if (!chosen) return;
    // The destination may have been chosen before the source, so leaving the source out of the
    // destination book isn't enough. `sourceNumber` gives the deposit's IBAN or its deposit
    // number, whichever the kind uses for destinations. After the toast the page stays open and
    // the draft keeps its old source.
    if (isSameNumber(kind.destination().number, sourceNumber(kind.destinationType, chosen))) {
      ToastItAlert(t('CANT_TRANSFER_TO_SAME_DEPOSIT'));
      return;
    }
    write(kind.draft, { sourceDeposit: chosen });
    navigation.goBack();
  };
  return (
    <ChoicePage title={t(kind.sourceTitle)} canChoose={canPayFrom(chosen)} onChoose={choose}>
      <SourceDepositList selectedDeposit={chosen} handleSelectDeposit={setChosen} />
    </ChoicePage>
  );
});
