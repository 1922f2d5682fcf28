/*
 * Lays out the widgets of the home page with fixed slides, menu entries and figures. The slides
 * and the menu go down as props, whereas the figures are put into the shared business store during
 * the first render. One navigation object reaches the widgets both as a prop and through React
 * Navigation's context, so a component that calls useNavigation gets the same object as one that
 * reads its prop. The income and expense sheet is the one piece with state here, opened by a
 * button.
 */
import { useState } from 'react';
import { NavigationContext } from '@react-navigation/native';
import { ScrollView, View } from 'react-native';
import type { DashboardKpi, DashboardSlide } from '@/api/home';
import { settings } from '@/core/settings';
import { businessStore } from '@/core/stores/business';
import { BusinessStepsChecklist } from '@/features/home/steps/BusinessStepsChecklist';
import { Group, say } from '@/showcase/Group';
import { CampaignSlider } from '@/showcase/parked/home/CampaignSlider';
import { DashboardKpiWidget } from '@/showcase/parked/home/DashboardKpiWidget';
import { DashboardSlider } from '@/showcase/parked/home/DashboardSlider';
import { IncomeExpenseModal } from '@/showcase/parked/home/IncomeExpenseModal';
import { MenuIconWidget } from '@/showcase/parked/home/MenuIconWidget';
import { OpenBankAccountBanner } from '@/showcase/parked/home/OpenBankAccountBanner';
import { toastNavigation as navigation } from '@/showcase/toastNavigation';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';

/**
 * Pictures come from the static file server named in the settings, so they need that server to be
 * reachable.
 */
const picture = (name: string) => `${settings.staticFilesUrl}/img/${name}`;

/**
 * One slide for each case of a click: a page of the app, a web link, and no action at all.
 */
const slides: DashboardSlide[] = [
  { imageUrl: picture('slide-items.jpg'), clickActionType: 'page', url: 'Items' },
  { imageUrl: picture('slide-club.jpg'), clickActionType: 'link', url: 'example.com' },
  { imageUrl: picture('slide-campaign.jpg') },
];

/**
 * The first figure has both a count and an amount; the second has a count of 0 beside an amount
 * that is not, so the two must be handled apart.
 */
const figures: DashboardKpi[] = [
  { title: 'UNPAID_INVOICES', count: 12, amount: 184_500_000 },
  { title: 'INCOME', count: 0, amount: 96_200_000 },
  { title: 'EXPENSE', count: 3, amount: 41_750_000 },
];

/**
 * Odd positions become pages and even ones links: SALES_REPORT at 1 opens Clients, while
 * CUSTOMERS_REPORT at 0 opens the web address. Only the entry at 2, catalogue, is inactive.
 * Reordering the titles therefore changes what each one does.
 */
const menu = ['CUSTOMERS_REPORT', 'SALES_REPORT', 'catalogue', 'PEOPLE', 'TAX_PAYER_SYSTEM'].map((title, index) => ({
  title,
  iconUrl: picture('logo-toranj.png'),
  clickActionType: index % 2 ? 'page' : 'link',
  url: index % 2 ? 'Clients' : 'https://example.com',
  active: index !== 2,
}));

export default function HomeSection() {
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  // The initializer is used for its side effect: it fills the store in the first render, before
  // the widgets below render, where an effect would come after them. The store gets copies, so a
  // change to their fields leaves the constants above as they are.
  useState(() => businessStore.updateKPIData(figures.map((figure) => ({ ...figure }))));
  // The provider takes the place of a navigator for the widgets inside. The campaign slider reuses
  // two slides in reverse order and keeps only their pictures, so their click actions do not reach
  // it.
  return (
    <NavigationContext.Provider value={navigation}>
      <ScrollView contentContainerStyle={{ paddingVertical: 16, gap: 32 }}>
        <DashboardSlider
          item={{ type: 'SLIDER', title: say('DashboardSlider, with a title', 'اسلایدر با عنوان'), data: slides }}
          navigation={navigation}
        />
        <CampaignSlider
          data={[slides[2], slides[1]].map(({ imageUrl }) => ({
            active: true,
            imageUrl,
            title: 'CAMPAIGN_SAMPLE_TITLE',
            description: 'CAMPAIGN_SAMPLE_DESCRIPTION',
            campaignCode: 'NOROOZ20',
          }))}
          navigation={navigation}
        />
        <View style={{ paddingHorizontal: 15, gap: 32 }}>
          <Group name="DashboardKpiWidget">
            <DashboardKpiWidget
              item={{ type: 'KPI', title: 'HOME_FIGURES', data: ['/reports/home-figures/:companyId'] }}
              navigation={navigation}
            />
          </Group>
          <Group name="MenuIconWidget">
            <MenuIconWidget item={{ type: 'MENU', data: menu }} navigation={navigation} />
          </Group>
          <Group name="BusinessStepsChecklist">
            <BusinessStepsChecklist navigation={navigation} isLoadingInitialData={false} />
          </Group>
          <Group name="OpenBankAccountBanner">
            <OpenBankAccountBanner navigation={navigation} isLoadingBankAccounts={false} hasPeloraDeposit={false} />
          </Group>
          <Group name="IncomeExpenseModal">
            <SecondaryButton title={say('Open', 'باز کردن')} onPress={() => setIsSheetOpen(true)} />
            <IncomeExpenseModal isModalVisible={isSheetOpen} setIsModalVisible={setIsSheetOpen} />
          </Group>
        </View>
      </ScrollView>
    </NavigationContext.Provider>
  );
}
