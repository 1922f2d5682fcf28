import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface NoticeCardProps {
  icon: ReactNode;
  text: string;
  /** What a press leads to. */
  action: string;
  backgroundColor: string;
  onPress: () => void;
}

/** Something that waits for the user, at the top of the home screen. Its bright ground is the same in both themes. */
export function NoticeCard({ icon, text, action, backgroundColor, onPress }: NoticeCardProps) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => ({
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        marginHorizontal: 16,
        padding: 16,
        borderRadius: 20,
        backgroundColor,
        opacity: pressed ? 0.7 : 1,
      })}
    >
      {icon}
      <View style={{ flex: 1, gap: 4 }}>
        <AppText style={{ fontSize: 12, color: Palette.neutralDarkest }}>{text}</AppText>
        <AppText style={{ fontSize: 14, fontWeight: '900', color: Palette.neutralDarkest }}>{action}</AppText>
      </View>
    </Pressable>
  );
}
