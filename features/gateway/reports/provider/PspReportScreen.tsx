import { useEffect, useRef, useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { LoadingItem } from '@/features/gateway/reports/payments/LoadingItem';
import type { GatewayReportRoutes } from '@/features/gateway/reports/reportRoutes';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { Pager } from '@/ui/lists/Pager';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { GatewayAuthModal } from './GatewayAuthModal';
import { NoReport } from './NoReport';
import { PeriodChips } from './PeriodChips';
import { readPspLogin } from './pspLogin';
import {
  askPspReport,
  toPspLogin,
  usePspReportPage,
  type PspLogin,
  type PspReportKind,
  type PspPeriod,
} from './pspReports';
import { TransactionItem } from './TransactionItem';
import { usePspLoginFields } from './usePspLoginFields';

interface PspReportScreenProps {
  kind: PspReportKind;
  title: TextKey;
  emptyText: TextKey;
  /** The period that is shown first; without one there is only today. */
  firstPeriod?: PspPeriod;
}

interface ViewProps extends PspReportScreenProps {
  terminalId: string;
  setLogin: (login: PspLogin) => void;
}

/** A report of a terminal's provider, page by page, behind the login to its panel. */
export function PspReportScreen(props: PspReportScreenProps) {
  const { id } = useRoute<RouteProp<GatewayReportRoutes, keyof GatewayReportRoutes>>().params.selectedTerminal;
  // A new key for each terminal, as each provider has its own login.
  return <TerminalReport key={id} {...props} terminalId={id} />;
}

function TerminalReport(props: Omit<ViewProps, 'setLogin'>) {
  const { terminalId } = props;
  const [login, setLogin] = useState<PspLogin>();
  useEffect(() => {
    void readPspLogin(terminalId).then((kept) => kept && setLogin((typed) => typed ?? toPspLogin(kept)));
  }, [terminalId]);
  const view = { ...props, setLogin };
  return login ? <Report {...view} login={login} /> : <Login {...view} />;
}

function Login({ kind, title, firstPeriod, terminalId, setLogin }: ViewProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { isBusy, run } = useBusy();
  const { login, isComplete, fields } = usePspLoginFields(terminalId);
  const tried = useRef<PspLogin>(undefined);
  const handleLoginFetchReport = () =>
    run(async () => {
      tried.current = toPspLogin(login, tried.current);
      try {
        await askPspReport({ kind, period: firstPeriod, login: tried.current }, 0);
      } catch (error) {
        ToastItAlert(t((error as Error).message));
        return;
      }
      setLogin(tried.current);
    });
  return (
    <ScreenContainer
      navigation={navigation}
      title={t(title)}
      style={{ gap: 16 }}
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton
            title={t('ENTER_REPORT_SECTION')}
            deactive={!isComplete}
            isLoading={isBusy}
            onPress={() => void handleLoginFetchReport()}
          />
        </View>
      }
    >
      {fields}
    </ScreenContainer>
  );
}

const Report = observer(function Report({
  kind,
  title,
  emptyText,
  firstPeriod,
  terminalId,
  login,
  setLogin,
}: ViewProps & { login: PspLogin }) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const [{ period, page }, setAsked] = useState({ period: firstPeriod, page: 0 });
  const [isAsking, setIsAsking] = useState(false);
  const { data, isFetching, error, refetch } = usePspReportPage({ kind, period, login }, page);
  return (
    <ScreenContainer
      navigation={navigation}
      title={t(title)}
      hasFlatlist
      footer={
        isFetching ? null : (
          <Pager page={page} totalPages={data?.totalPages ?? 0} setPage={(next) => setAsked({ period, page: next })} />
        )
      }
    >
      {period ? <PeriodChips period={period} setPeriod={(next) => setAsked({ period: next, page: 0 })} /> : null}
      <List
        data={isFetching ? [] : data?.data}
        keyExtractor={({ id }, position) => id ?? String(position)}
        renderItem={({ item }) => <TransactionItem item={item} />}
        isLoading={isFetching}
        skeleton={<LoadingItem />}
        skeletonCount={2}
        contentContainerStyle={{ gap: 12, padding: 16 }}
        emptyState={
          error ? (
            <NoReport failure={error.message} onRetry={() => void refetch()} onLogin={() => setIsAsking(true)} />
          ) : (
            <EmptyList title={t(emptyText)} />
          )
        }
      />
      <GatewayAuthModal
        visible={isAsking}
        onClose={() => setIsAsking(false)}
        onSuccess={(typed) => setLogin(toPspLogin(typed, login))}
        terminalId={terminalId}
      />
    </ScreenContainer>
  );
});
