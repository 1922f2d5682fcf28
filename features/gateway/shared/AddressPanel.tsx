import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { MAX_WIDTH } from '@/ui/look/layout';
import { Palette } from '@/ui/look/Palette';
import { QrCode } from '@/ui/pictures/QrCode';

interface AddressPanelProps {
  /** Where customers pay. */
  address: string;
  /** Whose address it is, or what for. */
  title: string;
  children?: ReactNode;
}

/** The address of a payment page, for a customer's camera. */
export function AddressPanel({ address, title, children }: AddressPanelProps) {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  return (
    <View
      style={{
        alignItems: 'center',
        gap: 16,
        padding: 16,
        borderRadius: 16,
        backgroundColor: Palette.primaryLighter,
      }}
    >
      <QrCode
        value={address}
        size={Math.min(MAX_WIDTH - 100, width - 64)}
        label={`${t('SHARE_QR_CODE')}, ${title}`}
        ground={Palette.primaryLighter}
      />
      {children}
    </View>
  );
}
