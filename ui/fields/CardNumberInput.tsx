/*
 * Links the account number field with the card number helpers: the value picks the bank's name,
 * and typed text is normalised before the caller gets it.
 */
import { AccountNumberField, type AccountNumberProps } from './AccountNumberField';
import { getBankNameCard, readCardNumber } from './accountNumbers';
import { fieldText } from './FieldInput';
import { memoField } from './memoField';

/** A card's number, which is handed on in groups of four joined by "-". */
export const CardNumberInput = memoField(function CardNumberInput({ onChangeText, ...field }: AccountNumberProps) {
  return (
    <AccountNumberField
      {...field}
      bank={getBankNameCard(fieldText(field.value))}
      separator="-"
      onChangeText={(typed) => {
        // Text with 17 digits reads as undefined and changes nothing, whereas an emptied field
        // still passes on.
        const cardNumber = readCardNumber(typed);
        if (cardNumber !== undefined) onChangeText(cardNumber);
      }}
    />
  );
});
