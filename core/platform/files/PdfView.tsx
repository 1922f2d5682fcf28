import type { StyleProp, ViewStyle } from 'react-native';
import PdfRendererView from 'react-native-pdf-renderer';

export interface PdfViewProps {
  /** The address of a local file. */
  file: string;
  /** What a screen reader calls the document. */
  label: string;
  style?: StyleProp<ViewStyle>;
}

/** The pages of a PDF file, one below the other. */
export function PdfView({ file, style }: PdfViewProps) {
  return <PdfRendererView source={file} style={[{ flex: 1 }, style]} />;
}
