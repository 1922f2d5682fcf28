import type { ComponentProps } from 'react';
import type { CustomerDocument } from '@/api/invoices';
import { AppText } from '@/ui/text/AppText';
import { DatesLine } from './DatesLine';

interface DocumentHeadingProps extends ComponentProps<typeof DatesLine> {
  document: Pick<CustomerDocument, 'customerInfo' | 'referenceNumber'>;
}

/** Whom a document is for, or from, and its dates. */
export const DocumentHeading = ({ document: { customerInfo, referenceNumber }, dates }: DocumentHeadingProps) => (
  <>
    <AppText accessibilityRole="header" style={{ fontSize: 18, lineHeight: 30, fontWeight: '900' }}>
      {[customerInfo?.customerDisplayName, referenceNumber && `(${referenceNumber})`].filter(Boolean).join(' ')}
    </AppText>
    <DatesLine dates={dates} />
  </>
);
