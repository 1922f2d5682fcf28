import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CustomerContact } from '@/api/customers';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { GreyRow } from '@/ui/cards/GreyRow';
import { Panel } from '@/ui/cards/Panel';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';

interface ContactCardProps {
  contact: CustomerContact;
  /** Without it, the card only shows. */
  onDelete?: () => void;
}

/** A person to talk to in a company. */
export const ContactCard = observer(function ContactCard({ contact, onDelete }: ContactCardProps) {
  const { t } = useTranslation();
  const { errorRed } = preferencesStore.NEWCOLORS;
  const { salutation, firstName, lastName, workPhone, mobile, email, designation, department } = contact;
  const name = firstName || lastName ? [t(salutation), firstName, lastName].filter(Boolean).join(' ') : '';
  return (
    <Panel style={{ gap: 8 }}>
      {name ? (
        <View style={{ minHeight: 40, flexDirection: 'row', alignItems: 'center' }}>
          <AppText style={{ flex: 1, fontSize: 14, fontWeight: '700' }}>{name}</AppText>
          {onDelete ? (
            <IconButton icon="delete" ink={errorRed} label={`${t('delete')} ${name}`} onPress={onDelete} />
          ) : null}
        </View>
      ) : null}
      {workPhone ? <GreyRow title={t('phone')} value={leftToRightText(workPhone)} /> : null}
      {mobile ? <GreyRow title={t('mobile')} value={leftToRightText(mobile)} /> : null}
      {email ? <GreyRow title={t('email')} value={leftToRightText(email)} /> : null}
      {designation || department ? (
        <GreyRow title={t('designation')} value={[designation, department].filter(Boolean).join(' - ')} />
      ) : null}
    </Panel>
  );
});
