/*
 * Shows tabs in two forms: the bare TabStrip, whose active name is kept here in state, and the top
 * tab navigator, which keeps its own. The strips are tried with two tabs and with eight. The
 * navigator's three screens share the Rows component, which tells them apart by route name.
 */
import { useState } from 'react';
import { FlatList, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { Group, say } from '@/showcase/Group';
import { TextButton } from '@/ui/buttons/TextButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { TabStrip } from '@/ui/tabs/TabStrip';
import { createTopTabs } from '@/ui/tabs/topTabs';
import { AppText } from '@/ui/text/AppText';

/**
 * The route names that TopTabs.Screen accepts, none of them with parameters. The translated titles
 * are set apart, in the options.
 */
type Routes = { Cards: undefined; Deposits: undefined; Ibans: undefined };
const TopTabs = createTopTabs<Routes>();

function Rows({ route }: { route: { name: string } }) {
  // Puts a star after the route name while the screen has focus, as in "Cards *", so a change of
  // focus can be seen in the list's header.
  const isFocused = useIsFocused();
  return (
    <FlatList
      data={Array.from({ length: 100 }, (_, index) => index + 1)}
      ListHeaderComponent={<TextButton title={isFocused ? `${route.name} *` : route.name} onPress={() => undefined} />}
      renderItem={({ item }) => <AppText style={{ padding: 12 }}>{item}</AppText>}
    />
  );
}

export function TabsSection() {
  // The label doubles as the name, so the state below holds the shown text itself and must start
  // from few[0].name.
  const few = [say('Open', 'باز'), say('Paid', 'پرداخت‌شده')].map((label) => ({ name: label, label }));
  // Labels run from 36 to 43, while the names are "0" to "7". Eight tabs at a minimum of 120 need
  // at least 960 in width, more than a phone offers, so the strip has to deal with overflow.
  const many = Array.from({ length: 8 }, (_, index) => ({
    name: String(index),
    label: `${say('Red', 'قرمز')} - ${36 + index}`,
  }));
  const [state, setState] = useState(few[0].name);
  const [variant, setVariant] = useState('0');
  return (
    <View style={{ flex: 1, gap: 24, paddingTop: 16 }}>
      <Group name="TabStrip">
        <TabStrip tabs={few} activeName={state} onSelect={setState} />
        <TabStrip tabs={many} activeName={variant} onSelect={setVariant} minTabWidth={120} />
      </Group>
      <View style={{ flex: 1 }}>
        <AppText style={{ fontSize: 12, fontWeight: '700', opacity: 0.75 }}>topTabs</AppText>
        <TopTabs.Navigator isLazy>
          <TopTabs.Screen name="Cards" component={Rows} options={{ title: say('Cards', 'کارت‌ها') }} />
          <TopTabs.Screen
            name="Deposits"
            component={Rows}
            options={{
              title: say('Deposits', 'سپرده‌ها'),
              mark: <AppIcon name="triangle-alert-red" size={14} />,
            }}
          />
          <TopTabs.Screen name="Ibans" component={Rows} options={{ title: say('IBANs', 'شباها') }} />
        </TopTabs.Navigator>
      </View>
    </View>
  );
}
