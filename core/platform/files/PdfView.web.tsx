import { View } from 'react-native';
import type { PdfViewProps } from './PdfView';

/** Browsers bring a viewer of their own, except on phones, where the file can only be shared. */
export function PdfView({ file, label, style, children }: PdfViewProps) {
  return (
    <View style={[{ flex: 1 }, style]}>
      {navigator.pdfViewerEnabled ? (
        <object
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
