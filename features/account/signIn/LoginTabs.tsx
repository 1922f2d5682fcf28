import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { FittedText } from '@/ui/text/FittedText';

interface LoginTabsProps<Id extends string> {
  tabs: { id: Id; label: string }[];
  activeTab: Id;
  onTabChange: (id: Id) => void;
  isLocked?: boolean;
}

/** The ways to sign in, side by side. */
export const LoginTabs = observer(function LoginTabs<Id extends string>({
  tabs,
  activeTab,
  onTabChange,
  isLocked,
}: LoginTabsProps<Id>) {
  const { NEWCOLORS } = preferencesStore;
  return (
    <View accessibilityRole="tablist" style={{ flexDirection: 'row', width: '100%', maxWidth: 400 }}>
      {tabs.map(({ id, label }) => {
        const isActive = id === activeTab;
        return (
          <Pressable
            key={id}
            accessibilityRole="tab"
            aria-selected={isActive}
            disabled={isLocked}
            onPress={() => onTabChange(id)}
            style={{
              flex: 1,
              minHeight: 44,
              alignItems: 'center',
              justifyContent: 'center',
              borderBottomWidth: 2,
              borderBottomColor: isActive ? NEWCOLORS.minor : 'transparent',
            }}
          >
            <FittedText
              style={{
                fontSize: 14,
                textAlign: 'center',
                fontWeight: isActive ? '700' : '400',
                color: isActive ? NEWCOLORS.minor : NEWCOLORS.grey,
              }}
            >
              {label}
            </FittedText>
          </Pressable>
        );
      })}
    </View>
  );
});
