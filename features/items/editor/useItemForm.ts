import { useState } from 'react';
import type { ItemType } from '@/api/items';
import { useLongForm } from '@/core/useLongForm';
import { changeDiscountKind, checkFigure, type FigureErrors } from '@/features/items/shared/figureChecks';
import {
  toItemForm,
  toUnitFields,
  type ItemForm,
  type VariantFigure,
  type VariantForm,
} from '@/features/items/shared/itemForm';
import type { ItemRecord } from '@/features/items/shared/itemRecord';
import { useItemUnits } from '@/features/items/shared/units/useItemUnits';
import { discountKindOf, type DiscountKind } from '@/ui/amounts/discounts';
import { generateVariants, type VariationOption } from './variations';

const noFigures = { unitPrice: '', discountRate: '', discountFlat: '', purchaseUnitPrice: '', inventoryCount: '' };

/** What an item costs and how many there are: by itself, or in each of its variants. */
type PricedPart = typeof noFigures & Pick<ItemForm, 'availableVariants'>;

/** The item being written, with what its form has to know beside it. */
export function useItemForm(item?: ItemRecord, type?: ItemType) {
  const { data: units } = useItemUnits();
  const [initial] = useState(() => toItemForm(item, type, units?.items));
  const form = useLongForm<ItemForm>(initial);
  const { formState, updateFormState } = form;
  const [pricingErrors, setPricingErrors] = useState<FigureErrors>({});
  const [discountType, setDiscountType] = useState(() => discountKindOf(initial));
  const [hasVariationsEnabled, setHasVariationsEnabled] = useState(initial.availableVariants.length > 0);

  // A unit that seemed to be the user's own may be in the server's list, which has just arrived.
  const [knownUnits, setKnownUnits] = useState(units);
  if (units !== knownUnits) {
    setKnownUnits(units);
    const isUntouched = formState.unit === initial.unit && formState.customUnit === initial.customUnit;
    if (isUntouched) form.fillIn(toUnitFields(item?.unit, units?.items));
  }

  /** The values for the other position of the switch, to bring them back with it. */
  const [aside, setAside] = useState<PricedPart>();
  /** Without invalid values: in hidden fields they would keep the form from being saved. */
  const shownPart = (): PricedPart => {
    const figures = Object.keys(noFigures) as VariantFigure[];
    const kept = figures.map((field) => [field, pricingErrors[field] ? '' : formState[field]]);
    return { ...(Object.fromEntries(kept) as typeof noFigures), availableVariants: formState.availableVariants };
  };
  const show = (part: PricedPart) => {
    setPricingErrors({});
    setDiscountType(discountKindOf(part));
    updateFormState(part);
  };

  /** Who adds a colour removes all variants first, and chooses them anew with it. */
  const [removed, setRemoved] = useState<readonly VariantForm[]>([]);
  const handleRemoveVariations = () => {
    setRemoved([...formState.availableVariants, ...removed]);
    show({ ...(aside ?? shownPart()), availableVariants: [] });
    setAside(undefined);
  };

  /** How many there were before the item had variants, until somebody says of which they are. */
  const stockToShare = formState.availableVariants.some(({ inventoryCount }) => Number(inventoryCount))
    ? 0
    : Number(aside?.inventoryCount) || 0;

  return {
    ...form,
    initial,
    stockToShare,
    pricingErrors,
    onPricingChangeText: (text: string, field: VariantFigure) => {
      setPricingErrors(checkFigure(formState, pricingErrors, field, text));
      updateFormState({ [field]: text });
    },
    discountType,
    onSelectDiscountType: (kind: DiscountKind) => {
      const { figures, errors } = changeDiscountKind(pricingErrors, kind);
      setDiscountType(kind);
      setPricingErrors(errors);
      updateFormState(figures);
    },
    hasVariationsEnabled,
    setHasVariationsEnabled: (isOn: boolean) => {
      setHasVariationsEnabled(isOn);
      const shown = shownPart();
      const { availableVariants = [] } = (isOn ? aside : shown) ?? {};
      // Without variants the item is sold for its own price, wherever the switch stands.
      if (availableVariants.length === 0) show(shown);
      else {
        show(aside ?? { ...shown, availableVariants: [] });
        setAside(shown);
      }
    },
    /** From now on each variant has its own figures. */
    handleSaveVariation: (saved: VariationOption) => {
      setAside(shownPart());
      show({ ...noFigures, availableVariants: generateVariants(saved, removed) });
    },
    handleRemoveVariations,
    /** Without its last variant the item has its own figures again. */
    handleRemoveVariant: (variant: VariantForm) => {
      const availableVariants = formState.availableVariants.filter((other) => other !== variant);
      if (availableVariants.length) {
        setRemoved([variant, ...removed]);
        updateFormState({ availableVariants });
      } else handleRemoveVariations();
    },
  };
}
