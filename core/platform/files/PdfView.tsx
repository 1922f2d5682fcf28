import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import PdfRendererView from 'react-native-pdf-renderer';

export interface PdfViewProps {
  /** The address of a local file. */
  file: string;
  /** What a screen reader calls the document. */
  label: string;
  /** The file can't be shown. A browser's viewer says so itself. */
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Stands in for the pages where a browser can't show them. */
  children?: ReactNode;
}

/** The pages of a PDF file, one below the other. */
export function PdfView({ file, onError, style }: PdfViewProps) {
  return <PdfRendererView source={file} onError={onError} style={[{ flex: 1 }, style]} />;
}
