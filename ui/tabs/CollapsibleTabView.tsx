import { useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { ReloadsOfTab } from '@/ui/buttons/reloads';
import { PictureShare } from '@/ui/lists/EmptyList';
import { CollapsibleTabContext } from './collapsibleTabs';
import { TabStrip, type TabStripLook } from './TabStrip';

interface CollapsibleTab {
  name: string;
  /** Already translated. */
  label: string;
  /** One `CollapsibleFlatList` or `CollapsibleScrollView`, which the header scrolls away with. */
  content: ReactNode;
}

interface CollapsibleTabViewProps extends TabStripLook {
  header: ReactNode;
  /** The header's height until it has been measured. */
  headerHeight: number;
  tabs: CollapsibleTab[];
  initialTabName?: string;
  /** Draws all tabs at once, not each when it is first chosen. */
  drawsAll?: boolean;
  onTabChange?: (index: number) => void;
}

/**
 * Tabs under a header that folds away as the tab in view scrolls, until the tab bar stands at the top. The header is
 * part of the list in view, so a finger can scroll on it too. A tab that has been drawn is kept.
 */
export function CollapsibleTabView({
  header,
  headerHeight,
  tabs,
  initialTabName,
  drawsAll = false,
  onTabChange,
  ...look
}: CollapsibleTabViewProps) {
  const [chosen, setChosen] = useState(initialTabName);
  const [visited, setVisited] = useState<string[]>([]);
  const [measuredHeight, setMeasuredHeight] = useState(headerHeight);
  const [viewHeight, setViewHeight] = useState(0);
  const offsetRef = useRef(0);
  const activeName = (tabs.find(({ name }) => name === chosen) ?? tabs[0])?.name ?? '';

  const select = (name: string) => {
    setVisited([...visited, activeName]);
    setChosen(name);
    onTabChange?.(tabs.findIndex((tab) => tab.name === name));
  };
  const shared = {
    header: <View onLayout={({ nativeEvent }) => setMeasuredHeight(nativeEvent.layout.height)}>{header}</View>,
    tabBar: (
      <TabStrip {...look} tabs={tabs} activeName={activeName} onSelect={select} takesFocus={visited.length > 0} />
    ),
    headerHeight: measuredHeight,
    viewHeight,
    offsetRef,
  };

  return (
    <PictureShare value={1 / 8}>
      <View style={{ flex: 1 }} onLayout={({ nativeEvent }) => setViewHeight(nativeEvent.layout.height)}>
        {tabs.map(({ name, content }) => {
          const isActive = name === activeName;
          if (!isActive && !drawsAll && !visited.includes(name)) return null;
          return (
            <View key={name} style={isActive ? { flex: 1 } : { display: 'none' }}>
              <ReloadsOfTab isActive={isActive}>
                <CollapsibleTabContext value={{ ...shared, isActive }}>{content}</CollapsibleTabContext>
              </ReloadsOfTab>
            </View>
          );
        })}
      </View>
    </PictureShare>
  );
}
