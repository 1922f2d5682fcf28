import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Panel } from '@/ui/cards/Panel';
import { AppText } from '@/ui/text/AppText';
import { useSelectedTerminal } from './selectedTerminal';

/** Says why nobody can pay by the selected terminal while its money has nowhere to go. */
export const MissingDepositNote = observer(function MissingDepositNote() {
  const { t } = useTranslation();
  if (!useSelectedTerminal()?.lacksDeposit) return null;
  const { errorRed } = preferencesStore.NEWCOLORS;
  return (
    <Panel role="alert" style={{ borderColor: errorRed }}>
      <AppText>{t('GATEWAY_LACKS_DEPOSIT')}</AppText>
    </Panel>
  );
});
