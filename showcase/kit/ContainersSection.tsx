/*
 * Shows the page containers of the kit one at a time, picked by name from a strip of buttons at
 * the top. A map ties each name to a function that builds the container, and the section calls the
 * one whose name is in state. Navigation, title, lines and reload are shared samples made once for
 * the module. Some containers read the business and user stores rather than props, so those stores
 * are filled with sample data first.
 */
import { useState, type ReactNode } from 'react';
import { FlatList, Pressable, ScrollView, View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { say } from '@/showcase/Group';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { RefreshControl } from '@/ui/lists/RefreshControl';
import { useRefresh } from '@/ui/lists/useRefresh';
import { AddBusinessFirst } from '@/ui/pages/AddBusinessFirst';
import { GradientPageLayout } from '@/showcase/parked/kit/GradientPageLayout';
import { GradientScrollPage } from '@/ui/pages/frames/GradientScrollPage';
import { HeaderNoTab } from '@/ui/pages/frames/HeaderNoTab';
import { MainPageLayout } from '@/ui/pages/frames/MainPageLayout';
import { NotAuthorizedScreen } from '@/ui/pages/NotAuthorizedScreen';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { RefreshablePage } from '@/showcase/parked/kit/RefreshablePage';
import { SafeScreen } from '@/ui/pages/frames/SafeScreen';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { SimpleScreenContainer } from '@/ui/pages/frames/SimpleScreenContainer';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import { CollapsibleFlatList } from '@/ui/tabs/CollapsibleFlatList';
import { CollapsibleScrollView } from '@/ui/tabs/CollapsibleScrollView';
import { CollapsibleTabView } from '@/ui/tabs/CollapsibleTabView';
import { AppText } from '@/ui/text/AppText';
import { VideoIntroLayout } from '@/showcase/parked/kit/VideoIntroLayout';

/**
 * Three methods that do nothing, cast to the full type. A container that calls another method of
 * navigation would throw here, so add it to this object first.
 */
const navigation = { goBack() {}, navigate() {}, dispatch() {} } as unknown as AppNavigation;
const title = say('Sales invoice', 'فاکتور فروش');
/**
 * Resolves after a second and a half and never rejects, so a pull to refresh shows its waiting
 * state and then ends normally.
 */
const reload = () => new Promise((resolve) => setTimeout(resolve, 1500));
/**
 * Built once and reused by many containers. Index keys are enough because the lines are never
 * reordered, and slice(0, 3) keeps the first three with their keys.
 */
const lines = Array.from({ length: 12 }, (_, index) => (
  <AppText key={index} style={{ paddingVertical: 12 }}>
    {say('Line', 'سطر')} {index + 1}
  </AppText>
));

/**
 * A component rather than an inline element, because useRefresh is a hook and the functions in the
 * map below must not call hooks.
 */
function RefreshedList() {
  const refresh = useRefresh(reload);
  // A window of 5 keeps about two screens of rows mounted above and below the visible one, out of
  // a thousand.
  return (
    <FlatList
      data={Array.from({ length: 1000 }, (_, index) => index + 1)}
      windowSize={5}
      renderItem={({ item }) => <AppText style={{ padding: 16 }}>{item}</AppText>}
      refreshControl={<RefreshControl {...refresh} />}
    />
  );
}

/**
 * Unlike RefreshedList, this hands the refresh props straight to the list instead of wrapping them
 * in a RefreshControl.
 */
function FoldingList() {
  const refresh = useRefresh(reload);
  return (
    <CollapsibleFlatList
      data={Array.from({ length: 1000 }, (_, index) => index + 1)}
      renderItem={({ item }) => <AppText style={{ padding: 16 }}>{item}</AppText>}
      {...refresh}
    />
  );
}

/**
 * The keys are both the button labels and the values of the state, in the order shown. The entries
 * are plain functions called during the section's render, so a hook inside one would change the
 * order of hooks when another name is picked; put hooks in a component, as FoldingList does.
 */
const containers: Record<string, () => ReactNode> = {
  screen: () => (
    <ScreenContainer
      {...{ navigation, title }}
      hasSecondBtn
      secondBtnIcon="delete"
      hasPTR
      handleRefresh={reload}
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton title={say('Save', 'ذخیره')} onPress={() => undefined} />
        </View>
      }
    >
      <FloatingLabelInput placeholder={say('Note', 'یادداشت')} />
      {lines}
    </ScreenContainer>
  ),
  step: () => (
    <StepFrame
      {...{ title }}
      onCancel={() => undefined}
      heading={say('Who pays?', 'چه کسی پرداخت می‌کند؟')}
      description={say('Choose the customer of this invoice.', 'مشتری این فاکتور را انتخاب کنید.')}
      step={2}
      steps={3}
      onBack={() => undefined}
      onNext={() => undefined}
    >
      <FloatingLabelInput placeholder={say('Customer', 'مشتری')} />
    </StepFrame>
  ),
  // The list scrolls and refreshes by itself, so the container gets no handleRefresh.
  list: () => (
    <ScreenContainer {...{ navigation, title }} noBack hasFlatlist>
      <RefreshedList />
    </ScreenContainer>
  ),
  still: () => (
    <ScreenContainer {...{ navigation, title }} isScroll>
      {lines.slice(0, 3)}
    </ScreenContainer>
  ),
  safe: () => (
    <SafeScreen title={title} noBack>
      {lines}
    </SafeScreen>
  ),
  simple: () => (
    <SimpleScreenContainer {...{ navigation, title }} style={{ padding: 16 }}>
      {lines}
    </SimpleScreenContainer>
  ),
  gradientScroll: () => (
    <GradientScrollPage hasPTR handleRefresh={reload} hasTabs>
      {lines}
    </GradientScrollPage>
  ),
  main: () => (
    <MainPageLayout navigation={navigation} sideMenu hasTabs centerComponent={<AppText>{title}</AppText>}>
      {lines}
    </MainPageLayout>
  ),
  gradient: () => (
    <GradientPageLayout {...{ navigation, title }} hasPTR handleRefresh={reload}>
      {lines}
    </GradientPageLayout>
  ),
  refreshable: () => (
    <RefreshablePage {...{ navigation, title }} hasPTR handleRefresh={reload} style={{ padding: 16 }}>
      {lines}
    </RefreshablePage>
  ),
  // The tabs differ in length: a thousand rows, three lines and twelve lines, so folding the
  // header can be tried with content both longer and shorter than the screen. The 200 of
  // headerHeight matches the height of the block under HeaderNoTab; keep the two equal.
  tabs: () => (
    <SafeScreen>
      <CollapsibleTabView
        headerHeight={200}
        header={
          <>
            <HeaderNoTab {...{ navigation, title }} />
            <View style={{ height: 200, justifyContent: 'center', alignItems: 'center' }}>
              <PrimaryButton title={say('Pay', 'پرداخت')} style={{ width: 200 }} onPress={() => undefined} />
            </View>
          </>
        }
        tabs={[
          { name: 'rows', label: say('Statement', 'گردش حساب'), content: <FoldingList /> },
          {
            name: 'short',
            label: say('Details', 'مشخصات'),
            content: <CollapsibleScrollView>{lines.slice(0, 3)}</CollapsibleScrollView>,
          },
          {
            name: 'notes',
            label: say('Notes', 'یادداشت‌ها'),
            content: <CollapsibleScrollView>{lines}</CollapsibleScrollView>,
          },
        ]}
      />
    </SafeScreen>
  ),
  video: () => (
    <VideoIntroLayout
      videoUrl="/intro.mp4"
      infoTextTitle={say('Accounting in a few minutes', 'حسابداری در چند دقیقه')}
      infoText={say(
        'See how to make your first invoice and send it to a customer.',
        'در این ویدیو می‌بینید که چطور اولین فاکتور خود را بسازید و برای مشتری بفرستید.',
      )}
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton title={say('Start', 'شروع')} onPress={() => undefined} />
        </View>
      }
    />
  ),
  notAuthorized: () => {
    // Written before the element is returned, so the screen's first render already finds one
    // business.
    businessStore.updateBusinessData([{ _id: '1', name: 'Pelora' }]);
    return <NotAuthorizedScreen navigation={navigation} />;
  },
  addBusiness: () => {
    // The opposite case: an empty list, for the page that asks for a first business.
    businessStore.updateBusinessData([]);
    return <AddBusinessFirst title={title} />;
  },
};

// Runs once on import, so the invitation is in the store before a container is drawn.
userAccountStore.updateBusinessInviteList([
  { _id: '1', companyName: 'Pelora', role: 'MANAGER', inviteChannel: 'SMS', createDate: 0 },
]);

/**
 * The key on the lower View makes React build a fresh tree for each name. Without it, going from
 * screen to list would keep the same ScreenContainer instance, along with its state, since both
 * return that component in the same place.
 */
export function ContainersSection() {
  // Must be a key of the map, or the call below would fail; the buttons pass nothing else.
  const [name, setName] = useState('screen');
  return (
    <>
      <ScrollView horizontal style={{ flexGrow: 0 }}>
        {Object.keys(containers).map((key) => (
          <Pressable
            key={key}
            accessibilityRole="button"
            onPress={() => setName(key)}
            style={{ minWidth: 44, minHeight: 44, padding: 12 }}
          >
            <AppText style={{ fontWeight: key === name ? '900' : '400' }}>{key}</AppText>
          </Pressable>
        ))}
      </ScrollView>
      <View key={name} style={{ flex: 1 }}>
        {containers[name]()}
      </View>
    </>
  );
}
