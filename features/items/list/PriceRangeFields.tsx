import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ItemFilters } from '@/features/items/shared/itemQueries';
import { amountText } from '@/ui/amounts/businessCurrency';
import { checkErrors } from '@/ui/amounts/checks';
import { FormattedAmountInput } from '@/ui/amounts/FormattedAmountInput';
import { priceError } from '@/ui/amounts/moneyError';
import { RangeSlider } from '@/ui/choices/RangeSlider';
import { Palette } from '@/ui/look/Palette';
import { roundToHigherThousand } from './roundToHigherThousand';

type PriceRange = Pick<ItemFilters, 'fromPrice' | 'toPrice'>;

interface PriceRangeFieldsProps extends PriceRange {
  topPrice: number;
  onChange: (changes: Partial<PriceRange>) => void;
}

const priceOr = (text: string, otherwise: number) => (text === '' || checkErrors(text) ? otherwise : Number(text));

/** Between which prices items are looked for: typed, or set on a line that ends above the highest price there is. */
export const PriceRangeFields = observer(function PriceRangeFields({
  fromPrice,
  toPrice,
  topPrice,
  onChange,
}: PriceRangeFieldsProps) {
  const { t } = useTranslation();
  const { isDarkmode } = preferencesStore;
  const maximum = roundToHigherThousand(topPrice);
  const field = (name: keyof PriceRange, value: string) => ({
    value,
    hasError: priceError(value) !== undefined,
    widthPercentage: 100,
    onChangeText: (text: string) => onChange({ [name]: text }),
  });
  return (
    <View>
      {/* Each field stands over its end of the line, which always runs from left to right. */}
      <View style={{ flexDirection: isRtl() ? 'row' : 'row-reverse', gap: 12 }}>
        <View style={{ flex: 1 }}>
          <FormattedAmountInput placeholder={t('TO_PRICE')} {...field('toPrice', toPrice)} />
        </View>
        <View style={{ flex: 1 }}>
          <FormattedAmountInput placeholder={t('FROM_PRICE')} {...field('fromPrice', fromPrice)} />
        </View>
      </View>
      <RangeSlider
        low={priceOr(fromPrice, 0)}
        high={priceOr(toPrice, maximum)}
        maximum={maximum}
        step={1000}
        onChangeLow={(value) => onChange({ fromPrice: String(value) })}
        onChangeHigh={(value) => onChange({ toPrice: String(value) })}
        lowLabel={t('FROM_PRICE')}
        highLabel={t('TO_PRICE')}
        textOf={amountText}
        colour={isDarkmode ? Palette.primary : Palette.primaryDark}
        restColour={isDarkmode ? Palette.neutralDarker : Palette.neutralLightest}
      />
    </View>
  );
});
