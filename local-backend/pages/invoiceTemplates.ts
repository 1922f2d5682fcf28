import type { InvoiceTemplate } from '@/api/invoices';

/** The looks that invoices can have. The app brings their pictures along. */
export const invoiceTemplates: InvoiceTemplate[] = [
  { templateKey: 'InvoiceContemporaryHtml', templateName: 'CONTEMPORARY_TEMPLATE', isDefault: true },
  { templateKey: 'InvoiceModernHtml', templateName: 'MODERN_TEMPLATE' },
  { templateKey: 'InvoiceCustomizableHtml', templateName: 'CUSTOMIZABLE_TEMPLATE' },
  { templateKey: 'InvoiceOfficialHtml', templateName: 'OFFICIAL_TEMPLATE' },
  { templateKey: 'InvoiceArrowHtml', templateName: 'ARROW_TEMPLATE' },
  { templateKey: 'InvoiceShekanHtml', templateName: 'SHEKAN_TEMPLATE' },
  { templateKey: 'InvoiceClassicHtml', templateName: 'CLASSIC_TEMPLATE' },
  { templateKey: 'InvoicePurpleHtml', templateName: 'PURPLE_TEMPLATE' },
  { templateKey: 'InvoiceOrangeYellowHtml', templateName: 'ORANGE_YELLOW_TEMPLATE' },
  { templateKey: 'InvoiceBlueHtml', templateName: 'BLUE_TEMPLATE' },
  { templateKey: 'InvoicePlumHtml', templateName: 'PLUM_TEMPLATE' },
  { templateKey: 'InvoiceNavyHtml', templateName: 'NAVY_TEMPLATE' },
  { templateKey: 'InvoiceGreenYellowHtml', templateName: 'GREEN_YELLOW_TEMPLATE' },
  { templateKey: 'InvoiceMagentaHtml', templateName: 'MAGENTA_TEMPLATE' },
  { templateKey: 'InvoiceBrownHtml', templateName: 'BROWN_TEMPLATE' },
  { templateKey: 'InvoiceDarkGreenHtml', templateName: 'DARK_GREEN_TEMPLATE' },
  { templateKey: 'InvoiceLiteHtml', templateName: 'LITE_TEMPLATE' },
  { templateKey: 'InvoiceYaldaHtml', templateName: 'YALDA_TEMPLATE' },
  { templateKey: 'InvoiceYalda2Html', templateName: 'YALDA_2_TEMPLATE' },
];
