import { useContext, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View, type ViewStyle } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { OpenAccountBanner } from '@/features/banking/shared/deposits/OpenAccountBanner';
import { useBankFeature } from '@/features/banking/shared/connection/useBankFeature';
import { BankContext } from '@/session/BankContext';
import { IconTile } from '@/ui/buttons/IconTile';
import { Panel } from '@/ui/cards/Panel';
import type { IconName } from '@/ui/icons/AppIcon';
import { TILE_GAP, useTileColumns } from '@/ui/lists/useTileColumns';
import { Palette } from '@/ui/look/Palette';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { Heading } from '@/ui/text/Heading';
import { useOpenPeloraDeposit } from '../useOpenPeloraDeposit';
import { GroupTransferTypeModal } from './GroupTransferTypeModal';
import { SayadActionModal } from './SayadActionModal';
import { useCanEnableNotices } from './useNoticeStatus';

const PAGE_INSET = 32;

interface DepositOperationsMenuProps {
  /** The deposits couldn't be loaded, so it is unknown whether the business has one of the app's own. */
  isWithoutDeposits?: boolean;
}

/** Where the owner of the bank account begins whatever is done at the bank. */
export const DepositOperationsMenu = observer(function DepositOperationsMenu({
  isWithoutDeposits = false,
}: DepositOperationsMenuProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { allDeposits } = useContext(BankContext);
  const [openSheet, setOpenSheet] = useState<'group' | 'sayad'>();
  const close = () => setOpenSheet(undefined);
  const { tileWidth } = useTileColumns(PAGE_INSET);
  const ifCardToCard = useBankFeature('disable-bank-card-to-card');
  const ifBills = useBankFeature('disable-bank-bill-payment');
  const ifGroups = useBankFeature('disable-bank-group-transaction');
  const openPeloraDeposit = useOpenPeloraDeposit();
  const canEnableNotices = useCanEnableNotices();
  const hasOwnKind = allDeposits.some(({ depositNumber }) => depositNumber.includes('-455-'));

  type Screen =
    | 'CardToCardMainScreen'
    | 'ExternalTransferMainScreen'
    | 'InternalTransferMainScreen'
    | 'BillDashboardScreen'
    | 'EditAccountScreen'
    | 'DestinationManagementScreen'
    | 'EnableSmsReceiveScreen';
  const to = (screen: Screen) => () => navigation.navigate('BankingStack', { screen });
  const tile = (icon: IconName, title: string, onPress: () => void, style: ViewStyle = { width: tileWidth }) => (
    <IconTile key={title} icon={icon} title={title} onPress={onPress} fill={Palette.primaryLighter} style={style} />
  );
  const third = { flex: 1 };
  return (
    <View style={{ gap: 24 }}>
      <Panel style={{ gap: 16 }}>
        <Heading size={14}>{t('TRANSFER_OPERATIONS')}</Heading>
        <View style={{ flexDirection: 'row', gap: 8 }}>
          {tile('card-to-card', t('CARD_TO_CARD'), () => ifCardToCard(to('CardToCardMainScreen')), third)}
          {tile('bank-transfer-external', t('INTER_BANK_TRANSFER'), to('ExternalTransferMainScreen'), third)}
          {tile('bank-transfer', t('DEPOSIT_TRANSFER'), to('InternalTransferMainScreen'), third)}
        </View>
      </Panel>

      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: TILE_GAP }}>
        {tile('bill-payment', t('BILL_PAYMENT'), () => ifBills(to('BillDashboardScreen')))}
        {businessStore.hasAuthority('UPDATE_COMPANY_SETTINGS')
          ? tile('connected-deposits', t('CONNECTED_DEPOSITS'), to('EditAccountScreen'))
          : null}
        {tile('destination-deposit', t('CONTACT_BOOK'), to('DestinationManagementScreen'))}
        {tile('group-payment', t('GROUP_TRANSFER'), () => ifGroups(() => setOpenSheet('group')))}
        {canEnableNotices ? tile('enable-sms', t('ENABLE_SMS'), to('EnableSmsReceiveScreen')) : null}
        {tile('check-management', t('SAYAD_CHECK'), () => setOpenSheet('sayad'))}
      </View>

      {isWithoutDeposits || hasOwnKind ? null : (
        <OpenAccountBanner title={t('OPEN_DEPOSIT')} onPress={openPeloraDeposit} />
      )}

      {openSheet === 'group' ? <GroupTransferTypeModal onModalClose={close} navigation={navigation} /> : null}
      {openSheet === 'sayad' ? <SayadActionModal setIsModalVisible={close} /> : null}
    </View>
  );
});
