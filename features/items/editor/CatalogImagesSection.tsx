import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CollapsibleSection } from '@/ui/cards/CollapsibleSection';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { CatalogImageUploader, type CatalogImageUploaderProps } from './CatalogImageUploader';
import type { FormSectionProps } from './formSection';

type CatalogImagesSectionProps = FormSectionProps & Omit<CatalogImageUploaderProps, 'attachmentTitle'>;

/** What the online catalogue shows of the item beside its price. */
export const CatalogImagesSection = observer(function CatalogImagesSection({
  isExpanded,
  onToggle,
  formState: { catalogDescription },
  updateFormState,
  ...images
}: CatalogImagesSectionProps) {
  const { t } = useTranslation();
  return (
    <CollapsibleSection title={t('CATALOG')} icon="e-catalog" isExpanded={isExpanded} onToggle={onToggle}>
      <FloatingLabelInput
        multiline
        numberOfLines={5}
        placeholder={t('ITEM_CATALOG_DESCRIPTION')}
        value={catalogDescription}
        onChangeText={(text) => updateFormState({ catalogDescription: text })}
        containerStyle={{ marginTop: 0 }}
      />
      {businessStore.hasAuthority('UPLOAD_ITEM') ? (
        <View
          style={{
            marginTop: 16,
            padding: 12,
            borderWidth: 1,
            borderRadius: 10,
            borderColor: preferencesStore.NEWCOLORS.border,
          }}
        >
          <CatalogImageUploader {...images} attachmentTitle={t('CATALOG_IMAGES_TITLE')} maxAttachmentCount={5} />
        </View>
      ) : null}
    </CollapsibleSection>
  );
});
