/*
 * Draws the fields that say what a link is for and what it costs, and judges whether they can be
 * saved. The details belong to the caller: each edit goes out through onChange and has to come
 * back as a prop. areDetailsRight is kept apart from the component so that the caller can hold its
 * button back with it. Only the picture's address and whether a price was typed are held here.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import type { TerminalSettings } from '@/api/gateway';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { LinkDetailsData } from '@/features/gateway/links/linkRoutes';
import { LONGEST_DESCRIPTION, LONGEST_TITLE } from '@/features/gateway/shared/longestTexts';
import { RIAL } from '@/ui/amounts/businessCurrency';
import { FormattedAmountInput } from '@/ui/amounts/FormattedAmountInput';
import { SwitchRow } from '@/ui/choices/SwitchRow';
import { DateField } from '@/ui/dates/DateField';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { ImageAttachmentPicker } from '@/ui/files/ImageAttachmentPicker';
import { isPaymentCount, linkAmountError, linkAmountProblem } from './linkRules';

interface LinkDetailsFieldsProps {
  details: LinkDetailsData;
  /** What the fields began with. */
  opened: LinkDetailsData;
  /**
   * Gets just the fields that changed, which the caller merges into the rest. One call can carry
   * several, as the switch for the payment limit does.
   */
  onChange: (change: Partial<LinkDetailsData>) => void;
  limits?: TerminalSettings;
  /** The picture that the link has already. */
  headerImageUrl?: string;
  /**
   * Owned by the caller, because the caller's button has to wait for the upload as well.
   */
  isUploading: boolean;
  setIsUploading: (isUploading: boolean) => void;
  /** Shows an error when the price is missing. */
  isPriceExpected?: boolean;
}

/** Whether a link can be saved with these details. An unchanged count is always valid, also 0 for a sold-out link. */
export const areDetailsRight = (
  { title, price, count, showCount }: LinkDetailsData,
  opened: LinkDetailsData,
  limits?: TerminalSettings,
) =>
  title !== '' &&
  !linkAmountProblem(price, limits) &&
  (!showCount || isPaymentCount(count) || isAsOpened(count, opened));

/**
 * Exempts a count that was there from the start. A sold-out link opens with '0', and leaving it
 * alone keeps the link valid, so its title can still be changed. Any other text must pass
 * isPaymentCount. If the link opened without a limit, nothing is exempt.
 */
const isAsOpened = (count: string, opened: LinkDetailsData) => opened.showCount && count === opened.count;

/** What a link is for, how much it asks for, and how often and until when it can be paid. */
export const LinkDetailsFields = observer(function LinkDetailsFields({
  details,
  opened,
  onChange,
  limits,
  headerImageUrl = '',
  isUploading,
  setIsUploading,
  isPriceExpected = false,
}: LinkDetailsFieldsProps) {
  const { t } = useTranslation();
  const { title, description, price, count, showCount, expirationDate } = details;
  // Holds errors back on a form nobody has touched. Before the first keystroke, an empty expected
  // price doesn't get the "invalid amount" text. If the user types a price and deletes it again,
  // it does. Otherwise the price goes to linkAmountError, provided that it was typed or the limits
  // are there.
  const [isPriceTyped, setIsPriceTyped] = useState(false);
  // Starts from the link's picture and doesn't follow the prop afterwards. The details carry only
  // the id of a new picture, so the address to show has to be kept here.
  const [url, setUrl] = useState(headerImageUrl);
  // A suggested amount is only checked once the limits are known.
  const priceError =
    isPriceTyped && isPriceExpected && !price
      ? t('INVALID_PAYMENT_AMOUNT')
      : isPriceTyped || limits
        ? linkAmountError(price, limits)
        : '';
  // The same two tests as in areDetailsRight, so that the marked field and the caller's button
  // agree. For a link that opened with a count of '0', the error text speaks of being sold out
  // instead of an invalid count.
  const hasCountError = !isPaymentCount(count) && !isAsOpened(count, opened);
  // Turning the limit on or off empties the count in the same change. A number that was hidden
  // can't come back or be saved unseen, and a link that opened with '0' loses its exemption until
  // that is typed again.
  return (
    <>
      <FloatingLabelInput
        required
        placeholder={`${t('title')} (${t('MAX_30_CHARS')})`}
        value={title}
        onChangeText={(text) => onChange({ title: text })}
        maxLength={LONGEST_TITLE}
      />
      <FormattedAmountInput
        placeholder={t('AMOUNT')}
        helperText={t('PELORA_PAY_SHARDE_GATEWAY_TRANSACTION_FEE_DESCRIPTION')}
        currency={RIAL}
        value={price}
        onChangeText={(text) => {
          // Set on the first edit and not taken back, so the price stays under check even when it
          // is emptied.
          setIsPriceTyped(true);
          onChange({ price: text });
        }}
        hasError={priceError !== ''}
        errorText={priceError}
      />
      <SwitchRow
        title={t('LIMIT_PAYMENT_COUNT')}
        value={showCount}
        valueText={t(showCount ? 'YES' : 'NO')}
        onValueChange={(isLimited) => onChange({ showCount: isLimited, count: '' })}
      />
      {showCount ? (
        <FloatingLabelInput
          placeholder={t('LINK_MAX_COUNT')}
          keyboardType="decimal-pad"
          value={count}
          onChangeText={(text) => onChange({ count: text })}
          hasError={hasCountError}
          errorText={t(opened.count === '0' ? 'SOLD_OUT_DESCRIPTION' : 'INVALID_PAYMENT_COUNT')}
        />
      ) : null}
      <DateField
        title={t('PAYMENT_LINK_EXPIRATION_DATE')}
        value={expirationDate}
        setDatePicked={(day) => onChange({ expirationDate: day })}
        notActiveBefore={Date.now()}
      />
      <ImageAttachmentPicker
        attachmentTitle={t('PAY_HEADER_IMAGE')}
        mediaCategory="ipg-contract"
        url={url}
        setUrl={setUrl}
        setMediaId={(headerMediaImageId) => onChange({ headerMediaImageId })}
        isUploading={isUploading}
        setIsUploading={setIsUploading}
        containerStyle={{ marginTop: 16 }}
      />
      <FloatingLabelInput
        placeholder={`${t('description')} (${t('MAX_120_CHARS')})`}
        value={description}
        onChangeText={(text) => onChange({ description: text })}
        maxLength={LONGEST_DESCRIPTION}
        multiline
        numberOfLines={3}
      />
    </>
  );
});
