/*
 * Lets the user tick the gateways through which a document can be paid, and gives managers a
 * button to add another. The ticked ids belong to the parent: pressing a card sends up a new
 * array, and the tick changes when that comes back as gatewayIds. The gateways, with their loading
 * and failure, come from the payment part of useDocumentForm. The remaining props go on unchanged
 * to DescribedSection, which frames the list.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { PaymentGateway } from '@/api/payments';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconTitleButton } from '@/ui/buttons/IconTitleButton';
import { GatewayNumbers } from '@/features/payments/shared/GatewayNumbers';
import { AppIcon } from '@/ui/icons/AppIcon';
import { RetryRow } from '@/ui/lists/RetryRow';
import { lineAfterName } from '@/ui/look/leftToRight';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { DescribedSection, type SectionState } from './moreSections';
import type { useDocumentForm } from './useDocumentForm';

interface InvoicePaymentMethodsSectionProps extends SectionState {
  /**
   * An id that has no card among the methods stays in here, as pressing a card touches only its
   * own.
   */
  gatewayIds: string[];
  onGatewayIdsChange: (ids: string[]) => void;
  navigation: AppNavigation;
  /**
   * Derived from what the hook returns, so that a change there shows up here as a type error.
   */
  payment: ReturnType<typeof useDocumentForm>['payment'];
}

/** The ways in which the customer can pay this document. */
export const InvoicePaymentMethodsSection = observer(function InvoicePaymentMethodsSection({
  gatewayIds,
  onGatewayIdsChange,
  navigation,
  payment: { methods, isLoading, failure, reload },
  ...section
}: InvoicePaymentMethodsSectionProps) {
  const { t } = useTranslation();
  // A ticked id is taken out and an unticked one goes to the end. With a and b ticked, pressing a
  // leaves b, and pressing it again gives b, a.
  const toggleSelect = (id: string) =>
    onGatewayIdsChange(gatewayIds.includes(id) ? gatewayIds.filter((other) => other !== id) : [...gatewayIds, id]);
  // Methods that are already there stay in view during a reload or after a failure. The loading
  // sign appears only while there are none. The text for an empty list waits until nothing is
  // loading and nothing has failed, as before that an empty list doesn't mean that there are no
  // gateways.
  return (
    <DescribedSection
      {...section}
      title="INVOICE_PAYMENT_METHODS"
      description="INVOICE_PAYMENT_METHODS_DESCRIPTION"
      icon="payment-methods"
    >
      <View style={{ gap: 12, marginTop: 16 }}>
        {methods.map((method) => (
          <GatewayCard
            key={method._id}
            gateway={method}
            isSelected={gatewayIds.includes(method._id)}
            onPress={() => toggleSelect(method._id)}
          />
        ))}
        {failure ? <RetryRow text={t('PAYMENT_METHODS_NOT_LOADED')} onRetry={() => void reload()} /> : null}
        {isLoading && !methods.length ? <Loading small /> : null}
        {methods.length || isLoading || failure ? null : <AppText>{t('NO_GATEWAY_CREATED')}</AppText>}
        {businessStore.role === 'MANAGER' ? (
          <IconTitleButton
            icon="plus-square"
            title={t('CREATE_NEW_PAYMENT_METHOD')}
            onPress={() => navigation.navigate('AddPaymentMethodStack', { screen: 'AddPaymentMethodScreen' })}
          />
        ) : null}
      </View>
    </DescribedSection>
  );
});

interface GatewayCardProps {
  gateway: PaymentGateway;
  isSelected: boolean;
  onPress: () => void;
}

const GatewayCard = observer(function GatewayCard({ gateway, isSelected, onPress }: GatewayCardProps) {
  const { t } = useTranslation();
  const { backgroundGray, border, major } = preferencesStore.NEWCOLORS;
  const { type, title, bankName, merchantName, accountHolder } = gateway;
  // Only an explicit false counts, so a gateway without this field passes for active. An inactive
  // one is grey and marked in words, but can still be ticked or unticked.
  const isInactive = gateway.active === false;
  // Parts that are missing come out as false, undefined or empty and are filtered out before
  // joining, so that no stray dashes appear. The type OFFLINE_PAYMENT is not named: with nothing
  // but the title Desk, such a gateway reads Desk, while another type puts its translated name and
  // a dash in front.
  const heading = [
    type !== 'OFFLINE_PAYMENT' && t(type),
    title,
    ...[bankName, merchantName, accountHolder].map((name) => name && t(name)),
  ]
    .filter(Boolean)
    .join(' - ');
  // The whole card is one checkbox to a screen reader, with the heading as its name.
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      accessibilityLabel={heading}
      onPress={onPress}
      style={({ pressed }) => ({
        padding: 12,
        borderWidth: 1,
        borderRadius: 10,
        borderColor: border,
        backgroundColor: isInactive ? backgroundGray : major,
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <View style={{ minHeight: 24, flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <AppIcon name={isSelected ? 'check-box-checked' : 'check-box-blank'} size={20} />
        <AppText style={{ flex: 1 }}>
          {lineAfterName(heading, '')}
          {isInactive ? <AppText style={{ fontWeight: '700' }}>{` ${t('INACTIVE')}`}</AppText> : null}
        </AppText>
      </View>
      <GatewayNumbers gateway={gateway} />
    </Pressable>
  );
});
