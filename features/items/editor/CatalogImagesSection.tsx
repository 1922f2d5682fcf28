/*
 * Edits the catalogue description and, for users with the UPLOAD_ITEM authority, the catalogue
 * pictures. The description is a field of the form state and changes through updateFormState. The
 * pictures travel separately: the props left over after the form's own are spread into the
 * uploader, which calls the parent's setters.
 */
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FieldGroup } from '@/ui/cards/FieldGroup';
import { CollapsibleSection } from '@/ui/cards/CollapsibleSection';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { CatalogImageUploader, type CatalogImageUploaderProps } from './CatalogImageUploader';
import type { FormSectionProps } from './formSection';

/**
 * The title is left out because the section sets it. A maxAttachmentCount from the parent has no
 * effect, as the 5 written after the spread wins.
 */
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
        <FieldGroup>
          <CatalogImageUploader {...images} attachmentTitle={t('CATALOG_IMAGES_TITLE')} maxAttachmentCount={5} />
        </FieldGroup>
      ) : null}
    </CollapsibleSection>
  );
});
