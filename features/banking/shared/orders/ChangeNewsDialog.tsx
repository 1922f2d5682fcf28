import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { ChangeName } from '@/core/request/openChanges';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { bankSession } from '@/session/bankSession';
import { TextButton } from '@/ui/buttons/TextButton';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { successColour } from '@/ui/look/successColour';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { useSettled } from '@/ui/pages/useSettled';
import { AppText } from '@/ui/text/AppText';
import { changeNews } from './changeNews';
import { ValueRow } from './ValueRow';

const drawRows = ({ rows = [] }: ChangeName) => rows.map((row) => <ValueRow key={row.label + row.value} {...row} />);

/** The deposit whose statement shows whether money has moved. */
function findDeposit({ source }: ChangeName) {
  const { allDeposits, selectedAccountDeposits } = bankSession.state;
  return [...selectedAccountDeposits, ...allDeposits].find(({ depositNumber }) => depositNumber === source);
}

/**
 * Says what became of a change whose answer got lost, or that nobody knows it yet, and where money may have moved leads to the
 * statement that shows it. It stays until it is closed, wherever the user has gone. Before the next change of its kind it asks, with
 * both in sight.
 */
export const ChangeNewsDialog = observer(function ChangeNewsDialog() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { major, minor, border } = preferencesStore.NEWCOLORS;
  const { shown, close } = changeNews;
  // The answer may come just when the user closes the dialog, which would close this one unread.
  const isSettled = useSettled(shown?.id);
  if (!shown) return null;
  const { change, message, next, answer } = shown;
  const depositData = findDeposit(change);
  const handleClose = () => {
    if (!isSettled) return;
    close();
    answer?.(false);
  };
  const sendNext = () => {
    close();
    answer?.(true);
  };
  const openStatement = () => {
    if (!depositData) return;
    close();
    answer?.(false);
    navigation.navigate('BankingStack', { screen: 'DepositTransactionScreen', params: { depositData } });
  };
  return (
    <ConfirmModal
      // A new window for each order, so that it lies above all open ones.
      key={shown.id}
      onModalClose={handleClose}
      alertTitle={change.title}
      {...(answer
        ? { cancelButtonText: t('DONT_SEND_ORDER'), actionButtonText: t('SEND_ORDER'), handleConfirm: sendNext }
        : {
            cancelButtonText: t('GOT_IT'),
            actionButtonText: depositData && t('DEPOSIT_STATEMENT'),
            confirmBg: minor,
            titleStyle: { color: major },
            handleConfirm: openStatement,
          })}
      style={{ pointerEvents: isSettled ? 'auto' : 'none' }}
    >
      <View style={{ gap: 12 }}>
        {drawRows(change)}
        <AppText style={{ marginTop: 4, fontSize: 12 }}>{message}</AppText>
        {next ? (
          <View style={{ gap: 12, paddingTop: 12, borderTopWidth: 1, borderColor: border }}>
            <AppText style={{ fontWeight: '700' }}>{`${t('NEW_ONE')}: ${next.title}`}</AppText>
            {drawRows(next)}
          </View>
        ) : null}
        {answer && depositData ? (
          <TextButton
            title={t('DEPOSIT_STATEMENT')}
            onPress={openStatement}
            style={{ alignSelf: 'flex-start' }}
            titleStyle={{ color: successColour() }}
          />
        ) : null}
      </View>
    </ConfirmModal>
  );
});
