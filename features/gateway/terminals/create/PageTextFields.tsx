import { useTranslation } from '@/core/translations/LanguageProvider';
import { LONGEST_DESCRIPTION, LONGEST_TITLE } from '@/features/gateway/shared/longestTexts';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';

/** What customers read of the business on its payment page. */
export interface PageTexts {
  title: string;
  description: string;
}

export const isPageTitleValid = (title: string) => title.length >= 3;

interface PageTextFieldsProps {
  texts: PageTexts;
  onChange: (change: Partial<PageTexts>) => void;
  /** How long they may be, which their labels then say. */
  isLimited?: boolean;
}

export function PageTextFields({ texts: { title, description }, onChange, isLimited }: PageTextFieldsProps) {
  const { t } = useTranslation();
  const withLimit = (label: string, limit: string) => (isLimited ? `${label} - ${limit}` : label);
  return (
    <>
      <FloatingLabelInput
        placeholder={withLimit(t('BUSINESS_TITLE_IN_PELORA_PAY'), t('MAX_30_CHARS'))}
        required
        maxLength={isLimited ? LONGEST_TITLE : undefined}
        value={title}
        onChangeText={(text) => onChange({ title: text })}
        hasError={!isPageTitleValid(title)}
        errorText={t('BUSINESS_TITLE_MUST_BE_MIN_3_CHARACTERS')}
      />
      <FloatingLabelInput
        placeholder={withLimit(t('BUSINESS_DESCRIPTION_IN_PELORA_PAY'), t('MAX_120_CHARS'))}
        multiline
        numberOfLines={3}
        maxLength={isLimited ? LONGEST_DESCRIPTION : undefined}
        value={description}
        onChangeText={(text) => onChange({ description: text })}
      />
    </>
  );
}
