import { useRef } from 'react';
import { View } from 'react-native';
import { printAlone, usePrintKey } from '@/core/platform/window/printKey.web';
import type { PdfViewProps } from './PdfView';

/** Browsers bring a viewer of their own, except on phones, where the file can only be shared. */
export function PdfView({ file, label, style, children }: PdfViewProps) {
  const viewer = useRef<HTMLObjectElement>(null);
  usePrintKey(viewer, () => printAlone({ src: file }));
  return (
    <View style={[{ flex: 1 }, style]}>
      {navigator.pdfViewerEnabled ? (
        <object
          ref={viewer}
          aria-label={label}
          data={file}
          type="application/pdf"

          style={{ flex: 1, width: '100%' }}
        />
      ) : (
        children
      )}
    </View>
  );
}
