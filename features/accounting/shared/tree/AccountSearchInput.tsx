import { useTranslation } from '@/core/translations/LanguageProvider';
import { FloatingSearchInput } from '@/ui/fields/FloatingSearchInput';
import { convertPersianToEnglishDigits } from '@/ui/text/digits';

interface AccountSearchInputProps {
  searchTerm: string;
  setSearchTerm: (term: string) => void;
}

/** Looks for a name or a code in a chart of accounts, where codes have Latin digits. */
export function AccountSearchInput({ searchTerm, setSearchTerm }: AccountSearchInputProps) {
  const { t } = useTranslation();
  return (
    <FloatingSearchInput
      placeholder={t('search')}
      returnKeyType="search"
      value={searchTerm}
      onChangeText={(text) => setSearchTerm(convertPersianToEnglishDigits(text))}
    />
  );
}
