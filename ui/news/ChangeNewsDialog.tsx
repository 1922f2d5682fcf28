import type { ReactNode } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import type { ChangeName } from '@/core/request/openChanges';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { Panel } from '@/ui/cards/Panel';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { successColour } from '@/ui/look/successColour';
import type { AppNavigation, PageDestination } from '@/ui/pages/pageNavigation';
import { useSettled } from '@/ui/pages/useSettled';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { ValueRow } from '@/ui/text/ValueRow';
import { changeNews } from './changeNews';

interface ChangeNewsDialogProps {
  /** The change itself, or what only a part was done of, with that part marked. */
  doneOf: (change: ChangeName, reply: ApiEnvelope | undefined) => ChangeName;
  /** The statement that shows whether money has moved. */
  statementOf: (change: ChangeName) => PageDestination | undefined;
}

const drawRows = ({ rows = [] }: ChangeName) => rows.map((row) => <ValueRow key={row.label + row.value} {...row} />);

interface ChangePanelProps {
  label: string;
  change: ChangeName;
  /** It lies behind, and is seen by its ground. */
  isEarlier?: boolean;
  children?: ReactNode;
}

/** One of two changes that may be the same. */
const ChangePanel = ({ label, change, isEarlier, children }: ChangePanelProps) => (
  <Panel style={[{ gap: 8 }, isEarlier && { backgroundColor: preferencesStore.NEWCOLORS.neutralBody }]}>
    <Heading size={14}>{`${label}: ${change.title}`}</Heading>
    {drawRows(change)}
    {children}
  </Panel>
);

/**
 * Says what became of a change whose answer got lost, or that nobody knows it yet, and where money may have moved leads to the
 * statement that shows it. It stays until it is closed, wherever the user has gone. Before the next change of its kind it asks, with
 * both in sight.
 */
export const ChangeNewsDialog = observer(function ChangeNewsDialog({ doneOf, statementOf }: ChangeNewsDialogProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { major, minor } = preferencesStore.NEWCOLORS;
  const { shown } = changeNews;
  // The answer may come just when the user closes the dialog, which would close this one unread.
  const isSettled = useSettled(shown?.id);
  if (!shown) return null;
  const { reply, next, answer } = shown;
  const change = doneOf(shown.change, reply);
  const message = change === shown.change ? shown.message : t('SOME_BILLS_DONE');
  const statement = statementOf(change);
  const close = (isAgreed = false) => {
    changeNews.close();
    answer?.(isAgreed);
  };
  const openStatement = () => {
    close();
    if (statement) navigation.navigate(...statement);
  };
  return (
    <ConfirmModal
      // A new window for each order, so that it lies above all open ones.
      key={shown.id}
      onModalClose={() => isSettled && close()}
      alertTitle={next ? undefined : change.title}
      modalMessage={message}
      cancelButtonText={t(next ? 'DONT_SEND_ORDER' : 'GOT_IT')}
      actionButtonText={next ? t('SEND_ORDER') : statement && t('DEPOSIT_STATEMENT')}
      handleConfirm={next ? () => close(true) : openStatement}
      confirmBg={minor}
      titleStyle={{ color: major }}
      style={{ flexShrink: 1, pointerEvents: isSettled ? 'auto' : 'none' }}
    >
      <AppText style={{ fontSize: 14 }}>{message}</AppText>
      <ScrollView tabIndex={0} style={{ flexGrow: 0, marginTop: 16 }} contentContainerStyle={{ gap: 12 }}>
        {next ? (
          <>
            <ChangePanel isEarlier label={t('EARLIER_ONE')} change={change}>
              {statement ? (
                <TextButton
                  title={t('DEPOSIT_STATEMENT')}
                  onPress={openStatement}
                  style={{ alignSelf: 'flex-start' }}
                  titleStyle={{ color: successColour() }}
                />
              ) : null}
            </ChangePanel>
            <ChangePanel label={t('NEW_ONE')} change={next} />
          </>
        ) : (
          drawRows(change)
        )}
      </ScrollView>
    </ConfirmModal>
  );
});
