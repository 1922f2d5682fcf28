/*
 * Draws palette swatches, icon samples and loading signs above a grid of the app's named icons.
 * Header holds the hand-picked samples, and IconsSection passes it to the list as its header, so
 * samples and grid scroll as one. Header takes its theme colours from preferencesStore and, being
 * an observer, draws again when an observable it reads there changes.
 */
import { observer } from 'mobx-react-lite';
import { FlatList, View } from 'react-native';
import { glyphs, moreIcons, svgIcons } from '@/assets/newIcons';
import { preferencesStore } from '@/core/stores/preferences';
import { Group } from '@/showcase/Group';
import { AppIcon } from '@/ui/icons/AppIcon';
import { IcoMoonIcon } from '@/ui/icons/IcoMoonIcon';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { AnimatedLoadingIndicator } from '@/ui/waiting/AnimatedLoadingIndicator';
import { Loading } from '@/ui/waiting/Loading';

/**
 * Names from svgIcons come first, then those from moreIcons. A name found in both sets would be
 * drawn twice; the list has no keyExtractor, so it falls back to the position as key and the two
 * would not clash.
 */
const names = [...Object.keys(svgIcons), ...Object.keys(moreIcons)];
/**
 * The string annotation widens the type, so the compiler does not treat this as one fixed literal.
 */
const unknownName: string = 'no such icon';
const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 12 } as const;
const onColour = (backgroundColor: string) => ({ padding: 8, borderRadius: 8, backgroundColor });

const Header = observer(function Header() {
  // The glyph row below hands out its four colours by position: index 0 gets minor, index 3 gets
  // Palette.secondary, and from index 4 on the colour is undefined.
  const { major, minor, primary, errorRed } = preferencesStore.NEWCOLORS;
  return (
    <View style={{ gap: 24, paddingBottom: 24 }}>
      <Group name="Palette" style={[row, { gap: 4 }]}>
        {Object.entries(Palette).map(([name, colour]) => (
          <View key={name} style={{ width: 62 }}>
            <View
              style={{ height: 32, borderRadius: 6, borderWidth: 1, borderColor: '#8884', backgroundColor: colour }}
            />
            <AppText style={{ fontSize: 7 }}>{name}</AppText>
          </View>
        ))}
      </Group>
      <Group name="SvgIcon" style={[row, { alignItems: 'center' }]}>
        <SvgIcon name="invoice" size={24} />
        <View style={onColour(Palette.secondary)}>
          <SvgIcon name="invoice" size={24} isWhite />
        </View>
        <View style={onColour(Palette.primary)}>
          <SvgIcon name="invoice" size={24} isBlack />
        </View>
        <View style={onColour(minor)}>
          <SvgIcon name="invoice" size={24} color={major} />
        </View>
        <View style={onColour(Palette.neutralLight)}>
          <SvgIcon name="edit-circle-black" size={24} />
        </View>
        <SvgIcon name={unknownName} size={24} />
      </Group>
      <Group name="IcoMoonIcon" style={row}>
        {(Object.keys(glyphs) as (keyof typeof glyphs)[]).map((name, index) => (
          <IcoMoonIcon key={name} name={name} size={28} color={[minor, primary, errorRed, Palette.secondary][index]} />
        ))}
      </Group>
      <Group name="Loading, AnimatedLoadingIndicator" style={{ flexDirection: 'row' }}>
        <Loading />
        <Loading small />
        <AnimatedLoadingIndicator />
        <AnimatedLoadingIndicator small />
      </Group>
    </View>
  );
});

/**
 * Five columns of 20% fill the width, so numColumns and the cell width must change together. A
 * windowSize of 5 keeps about two screens of cells mounted on either side of the visible one,
 * fewer than the default.
 */
export function IconsSection() {
  return (
    <FlatList
      tabIndex={0}
      data={names}
      numColumns={5}
      windowSize={5}
      contentContainerStyle={{ padding: 16 }}
      ListHeaderComponent={<Header />}
      renderItem={({ item }) => (
        <View style={{ width: '20%', height: 64, alignItems: 'center', gap: 4 }}>
          <AppIcon name={item} size={24} />
          <AppText numberOfLines={2} style={{ fontSize: 8, textAlign: 'center', opacity: 0.7 }}>
            {item}
          </AppText>
        </View>
      )}
    />
  );
}
