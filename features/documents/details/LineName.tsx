import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { InvoiceItem } from '@/api/invoices';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { getItemDescription, type DescribedLine } from './lineDescription';

interface LineNameProps {
  line: DescribedLine & Pick<InvoiceItem, 'name'>;
  /** The name heads a card: a screen reader leads from one to the next. */
  isHeading?: boolean;
}

/** What a line sells. Of a long name the end is cut off, but never which variant it is: that alone may differ. */
export const LineName = observer(function LineName({ line, isHeading = false }: LineNameProps) {
  const description = getItemDescription(line);
  const Name = isHeading ? Heading : AppText;
  return (
    <View style={{ flexGrow: 1, flexShrink: 1 }}>
      <Name numberOfLines={2} style={{ fontSize: 14, lineHeight: 22, fontWeight: '700' }}>
        {line.name}
      </Name>
      {description ? <AppText style={{ fontSize: 14, lineHeight: 22 }}>{description}</AppText> : null}
    </View>
  );
});
