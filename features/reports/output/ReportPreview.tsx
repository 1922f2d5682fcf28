import { useDeferredValue } from 'react';
import { WebPage } from '@/core/platform/WebPage';
import { PAGE_WIDTH } from '@/features/reports/documents/styles';
import { Loading } from '@/ui/waiting/Loading';

interface ReportPreviewProps {
  /** What a screen reader calls the document. */
  title: string;
  /** Nothing as long as it can't be written. */
  html: string | undefined;
}

/** Shows a document on the screen. While the user types what changes it, it waits: it takes longer to load than a letter. */
export function ReportPreview({ title, html }: ReportPreviewProps) {
  const shown = useDeferredValue(html);
  return html && shown ? (
    <WebPage html={shown} label={title} pageWidth={PAGE_WIDTH} style={{ flex: 1 }} />
  ) : (
    <Loading />
  );
}
