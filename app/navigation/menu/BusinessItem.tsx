import { observer } from 'mobx-react-lite';
import { Pressable } from 'react-native';
import { businessStore } from '@/core/stores/business';
import type { Company } from '@/core/stores/types';
import { BusinessLogo } from '@/features/business/shared/BusinessLogo';
import { handleBusinessSelect } from '@/features/business/shared/handleBusinessSelect';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface BusinessItemProps {
  business: Company;
  /** Told whether another business has been selected. */
  onClose: (hasSwitched: boolean) => void;
  setIsLoadingBusinessData: (isLoading: boolean) => void;
}

/** One of the user's businesses in the drawer; a tap switches to it. */
export const BusinessItem = observer(function BusinessItem({
  business,
  onClose,
  setIsLoadingBusinessData,
}: BusinessItemProps) {
  const isSelected = business._id === businessStore.selectedBusinessId;
  const colour = isSelected ? Palette.neutralDarkest : Palette.neutralWhite;

  const select = async () => {
    setIsLoadingBusinessData(!isSelected);
    let hasSwitched = false;
    try {
      hasSwitched = await handleBusinessSelect(business._id);
    } finally {
      setIsLoadingBusinessData(false);
      onClose(hasSwitched);
    }
  };

  return (
    <Pressable
      accessibilityRole="button"
      aria-current={isSelected}
      onPress={() => void select()}
      style={({ pressed }) => ({
        minHeight: 52,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        paddingHorizontal: 16,
        backgroundColor: isSelected ? Palette.primaryLighter : Palette.neutralDarker,
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <BusinessLogo name={business.name} logoUrl={business.logoUrl} size={36} style={{ borderRadius: 18 }} />
      <AppText numberOfLines={1} style={{ flex: 1, fontSize: 14, color: colour }}>
        {business.name}
      </AppText>
    </Pressable>
  );
});
