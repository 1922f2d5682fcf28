/*
 * Lays out the cards, rows, pills and placeholders of the kit with sample content, one group after
 * another. Most samples are fixed props; the state kept here serves the first collapsible section,
 * and the carousel sample keeps its own scroll position. Samples that can be pressed answer with a
 * toast, so nothing leaves the page.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Animated, ScrollView, useWindowDimensions, View } from 'react-native';
import { Group, say } from '@/showcase/Group';
import { Card } from '@/ui/cards/Card';
import { CollapsibleSection } from '@/ui/cards/CollapsibleSection';
import { GradientCard } from '@/showcase/parked/kit/GradientCard';
import { GreyRow } from '@/ui/cards/GreyRow';
import { RecordCard } from '@/ui/cards/RecordCard';
import { TitledCard } from '@/ui/cards/TitledCard';
import { AppIcon } from '@/ui/icons/AppIcon';
import { EmptyList } from '@/ui/lists/EmptyList';
import { noItemsPicture } from '@/ui/lists/noItemsPicture';
import { Pagination } from '@/ui/lists/Pagination';
import { Palette } from '@/ui/look/Palette';
import { FullWidthImage } from '@/showcase/parked/kit/FullWidthImage';
import { AppText } from '@/ui/text/AppText';
import { StatePill } from '@/ui/text/StatePill';
import { Tooltip } from '@/ui/text/Tooltip';
import { ToastIt } from '@/ui/toasts/toasts';
import { Skeleton } from '@/ui/waiting/Skeleton';

/**
 * Months count from zero in Date.UTC, so 2 is March. At 8:00 UTC the calendar day is the same from
 * UTC-8 to UTC+14, so the date row shows the same day in nearly every time zone.
 */
const DAY = Date.UTC(2026, 2, 21, 8);

/**
 * Feeds Pagination a scroll position without a list to scroll. It is a component of its own so
 * that its hooks and its value stay apart from the section around it.
 */
function Carousel() {
  const { width } = useWindowDimensions();
  // The function form creates the Animated.Value once, and later renders keep the same object. It
  // starts one window width along, which is where a pager with full-width pages rests on its
  // second page: at a width of 390 the four pages sit at 0, 390, 780 and 1170, and this starts at
  // 390. A later change of the window's width does not move it.
  const [scrollX] = useState(() => new Animated.Value(width));
  return (
    <View style={{ gap: 12, padding: 16, borderRadius: 10, backgroundColor: Palette.neutralDarker }}>
      <Pagination dataLength={4} scrollX={scrollX} />
    </View>
  );
}

/**
 * The observer wrapper renders the section again when a MobX observable that was read during its
 * render changes.
 */
export const CardsSection = observer(function CardsSection() {
  // Drives the first CollapsibleSection from outside: the section reports a toggle and this state
  // feeds the answer back through isExpanded. The second gets neither prop and is left to itself,
  // and the third is disabled and has no content.
  const [isFilterOpen, setIsFilterOpen] = useState(true);
  // Asked for at render rather than at load, so a new render can give another picture.
  const emptyPicture = noItemsPicture();
  // GreyRow gets raw values along with a valueType: DAY as milliseconds for a date, 12500000 as a
  // plain number for a currency. Rows without a valueType pass text that is ready to show. The
  // English title of the tax row has 24 characters against a threshold of 20, and the e-mail and
  // website are long runs without spaces, which are hard to wrap. The round skeleton is a square
  // of 44 with a radius of 22.
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
      <Group name="RecordCard">
        <RecordCard onPress={() => ToastIt('RecordCard')}>
          <AppIcon name="expense" />
          <AppText>{say('Rent of the shop', 'اجاره مغازه')}</AppText>
        </RecordCard>
      </Group>
      <Group name="StatePill" style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <StatePill text={say('Waiting', 'در انتظار')} look={{ fill: Palette.warningLight }} />
        <StatePill text={say('Paid', 'پرداخت‌شده')} look={{ fill: Palette.successLight, border: Palette.successDark }} />
        <StatePill isLarge text={say('Failed', 'ناموفق')} look={{ fill: Palette.error, ink: 'white' }} />
      </Group>
      <Group name="GreyRow" style={{ gap: 6 }}>
        <GreyRow title={say('Customer', 'مشتری')} value={say('Sara Karimi', 'سارا کریمی')} />
        <GreyRow title={say('Date', 'تاریخ')} value={DAY} valueType="date" />
        <GreyRow title={say('Total', 'جمع کل')} value={12500000} valueType="currency" emphasized />
        <GreyRow
          title={say('Number of the tax office', 'شمارهٔ منحصربه‌فرد مالیاتی صورت‌حساب')}
          value="A1B2C3-004F7-0000012345"
          longTitleThreshold={20}
        />
        <GreyRow title={say('E-mail', 'ایمیل')} value="accounting.department.of.toranj.coffee@roasters.example" />
        <GreyRow
          title={say('Website', 'وب‌سایت')}
          value="https://toranj.example/shop/beans?kind=ethiopiayirgacheffe&size=1000"
        />
        <GreyRow
          title={say('Address', 'نشانی')}
          value={say(
            '12 Valiasr Street, next to the park, Tehran',
            'تهران، خیابان ولیعصر، کنار پارک ملت، پلاک ۱۲، واحد ۳',
          )}
          layout="column"
          numberOfLines={1}
        />
      </Group>
      <Group name="Skeleton">
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
          <Skeleton width={44} height={44} style={{ borderRadius: 22 }} />
          <View style={{ flex: 1, gap: 8 }}>
            <Skeleton width="70%" height={14} />
            <Skeleton width="40%" height={12} />
          </View>
        </View>
      </Group>
      <Group name="Card, GradientCard, TitledCard">
        <Card style={{ padding: 16 }} onPress={() => ToastIt(say('Pressed', 'فشرده شد'))}>
          <AppText>{say('A card that can be pressed', 'کارتی که می‌توان آن را فشرد')}</AppText>
        </Card>
        <GradientCard style={{ padding: 16 }}>
          <AppText>{say('A soft gradient', 'با سایه‌روشن ملایم')}</AppText>
        </GradientCard>
        <TitledCard
          cardTitle={say('This month', 'این ماه')}
          icon={<AppIcon name="calendar" size={16} color="white" />}
          topColor={Palette.secondary}
        >
          <AppText>{say('24 invoices, 3 of them unpaid', '۲۴ فاکتور که ۳ تای آن پرداخت نشده است')}</AppText>
        </TitledCard>
      </Group>
      <Group name="CollapsibleSection" style={{ gap: 0 }}>
        <CollapsibleSection
          title={say('Status', 'وضعیت')}
          icon="filter"
          isExpanded={isFilterOpen}
          onToggle={setIsFilterOpen}
        >
          <AppText>{say('Paid, unpaid, void', 'پرداخت‌شده، پرداخت‌نشده، باطل')}</AppText>
        </CollapsibleSection>
        <CollapsibleSection title={say('Customer', 'مشتری')} icon="clients">
          <AppText>{say('All customers', 'همهٔ مشتریان')}</AppText>
        </CollapsibleSection>
        <CollapsibleSection title={say('Locked', 'قفل‌شده')} disabled />
      </Group>
      <Group name="Tooltip">
        <Tooltip message={say('The share of value added tax', 'سهم مالیات بر ارزش افزوده')} maxWidth={180}>
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 }}>
            <AppText>{say('What is VAT?', 'ارزش افزوده چیست؟')}</AppText>
            <AppIcon name="info" size={20} />
          </View>
        </Tooltip>
      </Group>
      <Group name="Pagination">
        <Carousel />
      </Group>
      <Group name="FullWidthImage">
        <FullWidthImage
          source={require('@/assets/images/logoName.svg')}
          containerStyle={{ borderRadius: 10, backgroundColor: Palette.primaryLighter }}
        />
      </Group>
      <Group name="EmptyList" style={{ alignItems: 'center', gap: 0 }}>
        <EmptyList
          imageSource={emptyPicture}
          title={say('No items yet', 'هنوز کالایی ندارید')}
          title2={say('Add the first one and sell it', 'اولین کالا را بسازید و بفروشید')}
        />
      </Group>
    </ScrollView>
  );
});
