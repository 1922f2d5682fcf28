const shortNames: Record<string, string> = {
  InvoiceModernHtml: 'modern',
  InvoiceCustomizableHtml: 'customizable',
  InvoiceOfficialHtml: 'official',
};

/** Three templates go by two keys. */
export const getTemplateName = (key: string): string => shortNames[key] ?? key;

/** The form that the tax office wants. It leaves a business no choice of colours, and is always wide. */
export const isOfficial = (key: string): boolean => getTemplateName(key) === 'official';

export const supportsItemImages = (key: string): boolean => ['modern', 'customizable'].includes(getTemplateName(key));
