import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { GreyRow } from '@/ui/cards/GreyRow';
import { pictureCount } from '@/ui/files/pictureCount';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

const texts = ['notes', 'termsAndConditions', 'paymentDescription'] as const;

interface InvoiceDetailNotesProps {
  /** The whole document. */
  invoiceData: { attachments?: string[] } & { [Name in (typeof texts)[number]]?: string };
}

/** What is written on a document beside its items, and the files that go with it. */
export const InvoiceDetailNotes = observer(function InvoiceDetailNotes({ invoiceData }: InvoiceDetailNotesProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { attachments } = invoiceData;
  return (
    <View style={{ gap: 8 }}>
      {attachments ? (
        <GreyRow
          title={t('attachments')}
          value={pictureCount(attachments.length)}
          onPress={
            attachments.length ? () => navigation.navigate('AttachmentViewerScreen', { attachments }) : undefined
          }
        />
      ) : null}
      {texts.map((name) =>
        invoiceData[name] ? <GreyRow key={name} layout="column" title={t(name)} value={invoiceData[name]} /> : null,
      )}
    </View>
  );
});
