/*
 * Draws the public web page of a catalogue, or of one item in it, as a single HTML text with its
 * styles inside. findCatalogPage reads the address and finds the catalogue, then draw gathers the
 * business's settings, filters and groups the items, and fills the template. Nothing is kept
 * between calls, so changed stock or prices show at the next visit. Names and descriptions come
 * from users and pass through escapeHtml on their way into the markup; new fields need the same.
 */
import { defaultBusinessSettings } from '@/core/stores/businessDefaults';
import { getTranslationFile } from '@/core/texts/tables';
import { withScheme } from '@/core/webAddress';
import { getItemPriceAfterDiscount, isDiscounted } from '@/features/items/shared/discountedPrice';
import { catalogs, itemsOf, type Catalog } from '@/local-backend/catalogue';
import type { Item } from '@/local-backend/items';
import { businesses } from '@/local-backend/server/businesses';
import { escapeHtml, fontFace, frame, type Page } from '@/local-backend/server/pages';
import type { Kept } from '@/local-backend/server/records';
import { colourOf } from './documentLooks';
import { currencyIn, moneyOf } from './moneyOf';

const words = {
  fa: { soldOut: 'ناموجود', delivery: 'روش‌های ارسال', empty: 'هنوز کالایی نیست', gone: 'این کالا دیگر اینجا نیست' },
  en: { soldOut: 'Sold out', delivery: 'Delivery', empty: 'Nothing here yet', gone: 'This item is no longer here' },
};

/**
 * Only products can be sold out. If there are variants, they alone count: stocks of 0 and 3 mean
 * available, 0 and 0 sold out. A count that is undefined becomes NaN, which is not <= 0, so such a
 * product stays available.
 */
const isSoldOut = ({ type, inventoryCount, availableVariants = [] }: Kept<Item>) =>
  type === 'PRODUCT' &&
  (availableVariants.length
    ? availableVariants.every((variant) => Number(variant.inventoryCount) <= 0)
    : Number(inventoryCount) <= 0);

/** What visitors see of a catalogue, or of one of its items: plain, but drawn from the records as they are now. */
export function findCatalogPage(address: string, origin: string): (Page & { status?: number }) | undefined {
  // "/web/catalog/shop/42" splits into "", "web", "catalog", "shop" and "42"; the empty first part
  // is skipped. Without the last part, the whole catalogue is shown.
  const [, web, area, path, itemId] = address.split('/');
  // Undefined says that the address isn't a catalogue's at all, unlike an unknown or deleted
  // catalogue, which gets a page with status 404.
  if (web !== 'web' || area !== 'catalog') return undefined;
  const type = 'text/html; charset=utf-8';
  const catalog = catalogs.find((one) => one.path === path && !one.deleted);
  return catalog ? { type, content: draw(catalog, origin, itemId) } : { type, content: nothingHere, status: 404 };
}

/**
 * In both languages, as there is no catalogue to tell which one the visitor reads.
 */
const nothingHere = frame('Pelora', '<p>چنین فروشگاهی وجود ندارد.</p><p dir="ltr">There is no such shop.</p>');

/**
 * Counts on the catalogue's business being there; without it, the first line throws.
 */
function draw(catalog: Kept<Catalog>, origin: string, itemId?: string) {
  const { settings, logo } = businesses.get(catalog.companyId)!;
  // SHOW lists sold-out items like others, SOLD_OUT puts a label in place of the price, and HIDE
  // leaves them out.
  const { outOfStockRule = 'SHOW', catalogColor = settings.brandColor } = catalog.settings;
  const text = words[catalog.lang === 'fa' ? 'fa' : 'en'];
  const money = moneyOf(settings, catalog.lang);
  const amount = (value: number | string) => `${money(Number(value))} ${currencyIn(settings, catalog.lang)}`;
  // Without an address, an empty element takes the picture's place, which the styles draw as a
  // grey square in the list.
  const picture = (address: string | undefined, name: string) =>
    address ? `<img src="${escapeHtml(origin + address)}" alt="${escapeHtml(name)}">` : '<i></i>';

  const priceOf = (item: Kept<Item>) => {
    // Appointments, items with variants and items whose price is missing or zero show no price.
    if (item.type === 'APPOINTMENT' || item.availableVariants?.length || !item.unitPrice) return '';
    const price = `<b>${amount(getItemPriceAfterDiscount(item))}</b>`;
    // An item reduced from 100 to 80 shows 100 struck through, then 80.
    return isDiscounted(item) ? `<s>${amount(item.unitPrice)}</s> ${price}` : price;
  };
  const picturesOf = ({ images = [], image, name }: Kept<Item>) => {
    // The images are file keys and need the path in front, while the single image is already an
    // address. If that is missing too, one undefined entry remains and gives the placeholder.
    const addresses = images.length ? images.map((key) => `/files/${key}`) : [image];
    // The list shows one of each item, the item's own page all.
    return addresses.slice(0, itemId ? undefined : 1).map((address) => picture(address, name));
  };
  const card = (item: Kept<Item>) => `<li>${picturesOf(item).join('')}<h3>${escapeHtml(item.name)}</h3>
${outOfStockRule === 'SOLD_OUT' && isSoldOut(item) ? `<em>${text.soldOut}</em>` : priceOf(item)}
<p>${escapeHtml(item.catalogDescription ?? '')}</p></li>`;

  // Under HIDE, a sold-out item is also gone from its own page, which then says so.
  const shown = itemsOf(catalog)
    .filter((item) => !itemId || item._id === itemId)
    .filter((item) => outOfStockRule !== 'HIDE' || !isSoldOut(item));
  const groupOf = ({ itemCategory = '' }: Kept<Item>) => (catalog.isCategorization ? itemCategory : '');
  // A set keeps the order of first appearance: items in A, B, A give the groups A, with two cards,
  // and B. Without categorization, everything falls into one group with an empty heading.
  const groups = [...new Set(shown.map(groupOf))].map((title) => {
    const cards = shown.filter((item) => groupOf(item) === title).map(card);
    // The category that every business has is named by a text's key.
    const name = title === 'OTHER' ? getTranslationFile(catalog.lang)[title] : title;
    return `<h2>${escapeHtml(name)}</h2><ul>${cards.join('')}</ul>`;
  });
  const slides = (catalog.slides ?? []).map((key) => {
    // A blank link counts as none, and the slide is then a plain picture.
    const link = catalog.slideItems?.find(({ imgSrc }) => imgSrc === key)?.link.trim();
    const slide = picture(`/files/${key}`, '');
    // Without a scheme, a browser would take a bare host name for a path on this site.
    return link ? `<a href="${escapeHtml(withScheme(link))}">${slide}</a>` : slide;
  });
  const { businessSummary, buyDescription, shippingAndDeliveryRules, returnPolicy, businessHours } = catalog;
  // This is their order in the footer. Empty ones are skipped, as join writes undefined as
  // nothing.
  const texts = [businessSummary, buyDescription, shippingAndDeliveryRules, returnPolicy, businessHours];
  const methods = (settings.deliveryMethods ?? []).map(
    ({ title, cost = 0 }) => `<p>${escapeHtml(title)}: ${amount(cost)}</p>`,
  );

  // With no items shown, there are no groups either, so a sentence stands in their place: one for
  // a missing item, another for an empty catalogue.
  return `<!doctype html>
<html lang="${escapeHtml(catalog.lang)}" dir="${catalog.dir}">
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escapeHtml(catalog.name)}</title>
<style>${fontFace}body{font:16px/1.7 IranSans,Vazirmatn,Tahoma,sans-serif;margin:0;color:#242424}header{background:${colourOf(catalogColor, defaultBusinessSettings().brandColor)};padding:24px;
text-align:center}header img{height:64px}main{padding:16px;max-width:960px;margin:auto}ul{display:grid;padding:0;gap:16px;
grid-template-columns:repeat(auto-fill,minmax(150px,1fr));list-style:none}li img,li i{display:block;width:100%;
aspect-ratio:1;object-fit:cover;border-radius:12px;background:#eee}li img+img{margin-top:8px}h3{font-size:16px;margin:8px 0 0}s,b{white-space:nowrap}section img{width:100%;
aspect-ratio:2.5;object-fit:cover;border-radius:12px}footer{white-space:pre-line}em{color:#b3261e}</style>
<header>${logo ? picture(logo, '') : ''}<h1>${escapeHtml(catalog.name)}</h1></header>
<main><section>${slides.join('')}</section>
${groups.join('')}
${shown.length ? '' : `<p>${itemId ? text.gone : text.empty}</p>`}
<footer>${texts.map((part) => part && `<p>${escapeHtml(part)}</p>`).join('')}
${methods.length ? `<h2>${text.delivery}</h2>${methods.join('')}` : ''}</footer></main>
</html>`;
}
