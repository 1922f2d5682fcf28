import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { joinAddress } from '@/features/banking/shared/cards/cardAddress';
import { ChoiceBand } from '@/features/deposits/shared/ChoiceBand';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import type { Gathered } from './definition';

interface EarlierRequestModalProps {
  /** What the account was opened with, as far as this phone knows it. */
  earlier: Gathered | undefined;
  /** The only way on: the account is open already. */
  onContinue: () => void;
}

/** Says that the account was opened by an earlier request, with other choices than those on the screen. */
export const EarlierRequestModal = observer(function EarlierRequestModal({
  earlier,
  onContinue,
}: EarlierRequestModalProps) {
  const { t } = useTranslation();
  const { major, minor } = preferencesStore.NEWCOLORS;
  return (
    <ConfirmModal
      onModalClose={onContinue}
      alertTitle={t('ACCOUNT_IS_OPEN_ALREADY')}
      actionButtonText={t('CONTINUE')}
      handleConfirm={onContinue}
      confirmBg={minor}
      titleStyle={{ color: major }}
    >
      <AppText style={{ fontSize: 12 }}>{t('EARLIER_REQUEST_COUNTED')}</AppText>
      {earlier ? (
        <View style={{ gap: 8, marginTop: 16 }}>
          <ChoiceBand label={t('BRANCH')} value={`${earlier.selectedBranch.name} (${earlier.selectedBranch.code})`} />
          <ChoiceBand label={t('INTEREST_SETTLEMENT_DAY')} value={String(earlier.interestDay)} />
          <ChoiceBand label={t('CARD_RECEIVE_ADDRESS')} value={joinAddress(earlier.registerCardInfo)} isBelow />
          <ChoiceBand label={t('postalCode')} value={leftToRightText(earlier.registerCardInfo.postalCode)} />
        </View>
      ) : null}
    </ConfirmModal>
  );
});
