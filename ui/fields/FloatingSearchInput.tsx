import { SearchButton } from '@/ui/buttons/SearchButton';
import { FloatingField, type FloatingFieldProps } from './FloatingField';
import { memoField } from './memoField';

interface FloatingSearchInputProps extends FloatingFieldProps {
  hasSearchButton?: boolean;
  handleSearch?: () => void;
  /** Keeps the typed text out of the Persian font. */
  shouldBeEn?: boolean;
}

/** A search box with a floating label. */
export const FloatingSearchInput = memoField(function FloatingSearchInput({
  hasSearchButton,
  handleSearch,
  shouldBeEn,
  ...field
}: FloatingSearchInputProps) {
  return (
    <FloatingField
      {...field}
      isPersianFace={!shouldBeEn}
      end={hasSearchButton ? <SearchButton size={24} onPress={handleSearch} /> : null}
    />
  );
});
