import { getTemplateName } from '@/features/documents/rendering/templateNames';

const classic: number = require('@/assets/images/templates/classicTemplate.jpg');

const pictures: Record<string, number> = {
  modern: require('@/assets/images/templates/modernTemplate.jpg'),
  customizable: require('@/assets/images/templates/customizableTemplate.jpg'),
  official: require('@/assets/images/templates/officialTemplate.jpg'),
  InvoiceArrowHtml: require('@/assets/images/templates/arrowTemplate.jpg'),
  InvoiceShekanHtml: require('@/assets/images/templates/shekanTemplate.jpg'),
  InvoicePurpleHtml: require('@/assets/images/templates/purpleTemplate.jpg'),
  InvoiceOrangeYellowHtml: require('@/assets/images/templates/orangeYellowTemplate.jpg'),
  InvoiceBlueHtml: require('@/assets/images/templates/blueTemplate.jpg'),
  InvoicePlumHtml: require('@/assets/images/templates/plumTemplate.jpg'),
  InvoiceNavyHtml: require('@/assets/images/templates/navyTemplate.jpg'),
  InvoiceGreenYellowHtml: require('@/assets/images/templates/greenYellowTemplate.jpg'),
  InvoiceMagentaHtml: require('@/assets/images/templates/magentaTemplate.jpg'),
  InvoiceBrownHtml: require('@/assets/images/templates/brownTemplate.jpg'),
  InvoiceDarkGreenHtml: require('@/assets/images/templates/darkGreenTemplate.jpg'),
  InvoiceLiteHtml: require('@/assets/images/templates/mobileTemplate.jpg'),
  InvoiceYaldaHtml: require('@/assets/images/templates/yalda1Template.jpg'),
  InvoiceYalda2Html: require('@/assets/images/templates/yalda2Template.jpg'),
};

/** What a template looks like, where the server has no picture of it. */
export const templatePicture = (key: string): number => pictures[getTemplateName(key)] ?? classic;
