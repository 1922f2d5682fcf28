import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { getInvoiceTemplates, type InvoiceTemplate } from '@/api/invoices';
import { expectSuccess } from '@/core/request/apiRequest';
import { preferencesStore } from '@/core/stores/preferences';
import type { TemplateSettings } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { ModalPage } from '@/ui/pages/frames/ModalPage';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { templatePicture } from './templatePictures';

/** The whole choice goes into the business's settings. */
export interface InvoiceTemplateOption {
  template: string;
  /** A text key. */
  title: string;
  img: string | number;
  isDefault: boolean;
}

interface InvoiceTemplatePickerModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  selectedTemplate: TemplateSettings['selectedTemplate'];
  setSelectedTemplate: (template: InvoiceTemplateOption) => void;
}

const toOption = ({ templateKey, templateName, templateImage, isDefault = false }: InvoiceTemplate) => ({
  template: templateKey,
  title: templateName,
  img: templateImage || templatePicture(templateKey),
  isDefault,
});

/** The looks that the server offers, in its order. */
export const InvoiceTemplatePickerModal = whileOpen(function InvoiceTemplatePickerModal({
  setIsModalVisible,
  ...choice
}: InvoiceTemplatePickerModalProps) {
  const { t } = useTranslation();
  const close = () => setIsModalVisible(false);
  return (
    <ModalPage onClose={close} title={t('SELECT_TEMPLATE')}>
      <Templates {...choice} close={close} />
    </ModalPage>
  );
});

type TemplatesProps = Omit<InvoiceTemplatePickerModalProps, 'setIsModalVisible'> & {
  close: () => void;
};

const Templates = observer(function Templates({ selectedTemplate, setSelectedTemplate, close }: TemplatesProps) {
  const { t } = useTranslation();
  const {
    data: templates = [],
    isFetching,
    refetch,
  } = useQuery({
    queryKey: ['invoiceTemplates'],
    queryFn: async () => ((await expectSuccess(getInvoiceTemplates())).itemInfo ?? []).map(toOption),
    // Each opening asks anew.
    gcTime: 0,
  });
  if (isFetching) return <Loading />;
  if (templates.length === 0) return <LoadFailed failure="FAILED_TO_LOAD_TEMPLATES" onRetry={() => void refetch()} />;

  const { border, minor } = preferencesStore.NEWCOLORS;
  return (
    <View accessibilityRole="radiogroup" style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 16 }}>
      {templates.map((template) => {
        const isSelected = template.template === selectedTemplate.template;
        return (
          <Pressable
            key={template.template}
            accessibilityRole="radio"
            accessibilityLabel={t(template.title)}
            aria-checked={isSelected}
            onPress={() => {
              setSelectedTemplate(template);
              close();
            }}
            style={({ pressed }) => ({
              width: '47%',
              maxWidth: 240,
              gap: 8,
              padding: 8,
              borderWidth: isSelected ? 2 : 1,
              borderRadius: 12,
              borderColor: isSelected ? Palette.primaryDarker : border,
              backgroundColor: isSelected ? Palette.primaryLighter : undefined,
              opacity: pressed ? 0.5 : 1,
            })}
          >
            <Picture source={template.img} contentFit="contain" style={{ width: '100%', aspectRatio: 5 / 7 }} />
            <AppText style={{ fontSize: 14, textAlign: 'center', color: isSelected ? Palette.neutralDarkest : minor }}>
              {t(template.title)}
            </AppText>
          </Pressable>
        );
      })}
    </View>
  );
});
