import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Circle, Svg } from '@/ui/icons/svg';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface RingProps {
  value: number;
  /** The value that closes the ring. It stays closed above it. */
  full: number;
  label: string;
  size: number;
}

const Ring = observer(function Ring({ value, full, label, size }: RingProps) {
  const { neutralLightest, errorRed } = preferencesStore.NEWCOLORS;
  const line = { cx: size / 2, cy: size / 2, r: (size - 1) / 2, strokeWidth: 1 };
  const length = 2 * Math.PI * line.r;
  return (
    <View style={{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }}>
      {/* It begins at the top. */}
      <View style={{ position: 'absolute', transform: [{ rotate: '-90deg' }] }}>
        <Svg width={size} height={size}>
          <Circle {...line} fill={Palette.neutralWhite} stroke={neutralLightest} />
          <Circle
            {...line}
            fill="none"
            stroke={errorRed}
            strokeDasharray={`${length * Math.min(1, value / full)} ${length}`}
          />
        </Svg>
      </View>
      <AppText style={{ fontSize: 12, fontWeight: '500', color: Palette.neutralDarkest }}>{String(value)}</AppText>
      <AppText style={{ fontSize: 8, color: Palette.neutralDarkest }}>{label}</AppText>
    </View>
  );
});

const secondsUntil = (time: number) => Math.max(0, Math.floor((time - Date.now()) / 1000));

/** The time left until `endTime`, in milliseconds since 1970. */
export function CountDownDays({ endTime, size = 60 }: { endTime: number; size?: number }) {
  const { t } = useTranslation();
  const [, setTick] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setTick((tick) => tick + 1), 1000);
    return () => clearInterval(timer);
  }, []);
  const seconds = secondsUntil(endTime);
  return (
    <View accessibilityRole="timer" style={{ flexDirection: 'row', justifyContent: 'center', gap: 12 }}>
      <Ring size={size} value={Math.floor(seconds / 86_400)} full={30} label={t('DAYS')} />
      <Ring size={size} value={Math.floor(seconds / 3600) % 24} full={24} label={t('HOURS')} />
      <Ring size={size} value={Math.floor(seconds / 60) % 60} full={60} label={t('MINS')} />
      <Ring size={size} value={seconds % 60} full={60} label={t('SECS')} />
    </View>
  );
}
