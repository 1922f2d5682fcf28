import { defaultTemplateSettings } from '@/core/stores/businessDefaults';
import { darkenColor, withSixDigits } from '@/core/stores/darkenColor';
import type { TemplateSettings } from '@/core/stores/types';
import { colour as isColour } from '@/local-backend/server/input';

/** How a template heads its page, draws its table, and which colours it has until the business chooses its own. */
interface Template {
  head?: 'bar' | 'band' | 'arrow' | 'fold' | 'frame' | 'side' | 'plain';
  table?: 'filled' | 'ruled' | 'grid';
  colour?: string;
  second?: string;
  ground?: 'dots' | 'drops';
}

const templates: Record<string, Template> = {
  InvoiceContemporaryHtml: {},
  InvoiceModernHtml: { head: 'band' },
  InvoiceCustomizableHtml: { head: 'frame', table: 'grid' },
  InvoiceOfficialHtml: { head: 'plain', table: 'grid', colour: '#000000', second: '#000000' },
  InvoiceArrowHtml: { head: 'arrow' },
  InvoiceShekanHtml: { head: 'fold', table: 'ruled' },
  InvoiceClassicHtml: { head: 'plain', table: 'ruled' },
  InvoicePurpleHtml: { head: 'band', colour: '#6a3fb5' },
  InvoiceOrangeYellowHtml: { head: 'fold', colour: '#e8711a', second: '#b57a00' },
  InvoiceBlueHtml: { head: 'arrow', colour: '#1565c0' },
  InvoicePlumHtml: { head: 'side', colour: '#7b2d5b' },
  InvoiceNavyHtml: { head: 'band', table: 'ruled', colour: '#1b2a52' },
  InvoiceGreenYellowHtml: { head: 'fold', colour: '#3d8b37', second: '#8a7a00' },
  InvoiceMagentaHtml: { head: 'side', table: 'ruled', colour: '#b4126e' },
  InvoiceBrownHtml: { head: 'frame', colour: '#6b4226' },
  InvoiceDarkGreenHtml: { head: 'side', colour: '#14532d' },
  InvoiceLiteHtml: { table: 'ruled' },
  InvoiceYaldaHtml: { head: 'band', colour: '#a4161a', second: '#14532d', ground: 'drops' },
  InvoiceYalda2Html: { head: 'arrow', colour: '#7a0c2e', second: '#a4161a', ground: 'dots' },
};

const longKeys: Record<string, string> = {
  modern: 'InvoiceModernHtml',
  customizable: 'InvoiceCustomizableHtml',
  official: 'InvoiceOfficialHtml',
};

export interface Look extends Required<Omit<Template, 'colour' | 'second'>> {
  key: string;
  isOfficial: boolean;
  isLandscape: boolean;
  /** Colours are checked to be "#rrggbb", so that they are safe in a style sheet. */
  main: string;
  second: string;
  boxText: string;
  showsPaidStamp: boolean;
  showsBalance: boolean;
  showsQrCode: boolean;
  showsPictures: boolean;
}

export const colourOf = (value: unknown, usual: string): string => (isColour(value) ? withSixDigits(value) : usual);

/** What a business's settings make of a document. They may also come from the app, with a document that isn't saved. */
export function lookOf(settings: Partial<TemplateSettings> = {}): Look {
  const usual = defaultTemplateSettings();
  const wanted = settings.selectedTemplate?.template ?? '';
  const named = longKeys[wanted] ?? wanted;
  const key = Object.hasOwn(templates, named) ? named : usual.selectedTemplate.template;
  const { head = 'bar', table = 'filled', ground, colour, second } = templates[key];
  const isOfficial = key === 'InvoiceOfficialHtml';
  const chosen = colourOf(settings.selectedColor, usual.selectedColor);
  // A template that is named for its colour keeps it until the business chooses another than the usual one.
  const hasOwnColour = colour !== undefined && (isOfficial || chosen === usual.selectedColor);
  const main = hasOwnColour ? colour : chosen;
  return {
    key,
    head,
    table,
    ground: ground ?? ('' as 'dots'),
    isOfficial,
    isLandscape: isOfficial || settings.selectedOrientationIndex === 1,
    main,
    second: hasOwnColour ? (second ?? darkenColor(main, 40)) : colourOf(settings.secondColor, darkenColor(main, 40)),
    boxText: isOfficial ? '#ffffff' : colourOf(settings.selectedBoxTextColor, usual.selectedBoxTextColor),
    showsPaidStamp: !isOfficial && key !== 'InvoiceClassicHtml' && settings.showPaidStamp === true,
    showsBalance: !isOfficial && settings.showCustomersTotal === true,
    showsQrCode: settings.showQrCode !== false,
    showsPictures: ['InvoiceModernHtml', 'InvoiceCustomizableHtml'].includes(key) && settings.showItemImages !== false,
  };
}

const fonts = 'IranSans, PublicSans, Vazirmatn, Tahoma, sans-serif';

/** Wide as on paper; on a phone's screen each line of the table becomes a block. */
export const styleOf = ({ main, second, boxText }: Look) => `
:root{--main:${main};--second:${second};--box:${boxText};--pale:${main}14;--line:#d9d9d9}
*{box-sizing:border-box}
html{-webkit-text-size-adjust:100%;print-color-adjust:exact;-webkit-print-color-adjust:exact}
body{margin:0;background:#fff;color:#242424;font:13px/1.7 ${fonts}}
h1,h2,p{margin:0}h1{font-size:20px;line-height:1.5}h2{font-size:18px;line-height:1.5}
table{border-collapse:collapse;width:100%}th,td{padding:7px 8px;text-align:start;vertical-align:top}
.invoice-page{position:relative;padding:32px;overflow:hidden}
.number,.code{unicode-bidi:isolate;white-space:nowrap}.code{direction:ltr;display:inline-block}.text{white-space:pre-line;overflow-wrap:anywhere}
.soft{color:#5c5c5c;font-size:12px}
header{display:flex;gap:16px;justify-content:space-between;align-items:center;margin-bottom:20px}
header>div{min-width:0;overflow-wrap:anywhere}.seller{display:flex;gap:12px;align-items:center}.seller div{min-width:0}.logo{flex-shrink:0;height:56px;max-width:120px;object-fit:contain}
.banner{display:block;width:100%;max-height:120px;object-fit:contain;margin-bottom:16px}
.title{text-align:end;flex-shrink:0}
.bar header{border-top:6px solid var(--main);padding-top:16px}.bar h2{color:var(--second)}
.band header,.arrow header,.fold header{margin:-32px -32px 20px;padding:24px 32px;background:var(--main);color:var(--box)}
.band header .soft,.arrow header .soft,.fold header .soft{color:inherit}
.band header{border-bottom:6px solid var(--second)}
.arrow header{padding-bottom:44px;clip-path:polygon(0 0,100% 0,100% calc(100% - 24px),50% 100%,0 calc(100% - 24px))}
.fold header{padding-bottom:44px;background:linear-gradient(174deg,var(--main) 0 74%,var(--second) 74.500% 86%,transparent 86.500%)}
.frame header{border:2px solid var(--main);border-radius:12px;padding:16px;background:var(--pale)}
.side{border-inline-start:14px solid var(--main)}.side h1,.side h2{color:var(--main)}
.plain header{border-bottom:2px solid var(--main);padding-bottom:12px}
.facts{display:flex;gap:16px;justify-content:space-between;margin-bottom:20px}.facts>div{flex:1;min-width:0}
.facts table{width:auto;margin-inline-start:auto}.facts td{padding:2px 8px}.facts td:last-child{font-weight:bold;text-align:end}
.lines th{font-weight:bold;background:var(--main);color:var(--box)}.lines td{border-bottom:1px solid var(--line)}
.ruled .lines th{background:none;color:var(--second);border-bottom:2px solid var(--main)}
.grid .lines th,.grid .lines td{border:1px solid var(--second)}
.lines .amount{text-align:end}.lines img{float:inline-start;width:44px;height:44px;object-fit:cover;border-radius:6px;margin-inline-end:8px}
.lines tr,.sums tr,.texts p,.facts,.end{break-inside:avoid}
.end{display:flex;gap:24px;justify-content:space-between;align-items:flex-start;margin-top:20px}
.sums{width:auto;min-width:46%}.sums td:last-child{text-align:end}.sums .total td{background:var(--main);color:var(--box);font-weight:bold;font-size:15px}
.ruled .sums .total td{background:none;color:inherit;border-block:2px solid var(--main)}
.qr{flex-shrink:0;width:104px;text-align:center}.qr svg{display:block;width:104px;height:104px}
.methods{display:flex;flex-wrap:wrap;gap:8px;margin-top:20px}.methods h3{flex:1 0 100%;margin:0;font-size:13px}
.methods div{flex:1 1 240px;min-width:0;padding:8px 12px;border:1px solid var(--line);border-radius:8px;overflow-wrap:anywhere;break-inside:avoid}
.methods p{display:flex;justify-content:space-between;gap:12px}.methods .code{user-select:all}
.texts{margin-top:20px}.texts p{margin-top:8px}.texts b{display:block}
.marks{display:flex;gap:24px;justify-content:space-around;margin-top:24px}.marks img{display:block;height:72px;max-width:160px;object-fit:contain}
.stamp{position:absolute;top:38%;inset-inline-start:50%;padding:4px 24px;border:4px solid #13803b;border-radius:12px;color:#13803b;font-size:30px;font-weight:bold;white-space:nowrap;opacity:.55;transform:translateX(50%) rotate(-14deg)}
[dir=ltr] .stamp{transform:translateX(-50%) rotate(-14deg)}.stamp.void{border-color:#b3261e;color:#b3261e}
.dots{background:radial-gradient(${main}22 2px,transparent 2.500px) 0 0/22px 22px}
.drops{background:radial-gradient(ellipse 3px 6px,${main}14 90%,transparent) 0 0/34px 34px}
@media screen{.invoice-page{min-height:100vh}}
@media screen and (max-width:600px){
.invoice-page{padding:16px}.band header,.arrow header,.fold header{margin:-16px -16px 16px;padding:16px}
.arrow header,.fold header{padding-bottom:40px}h1{font-size:16px}h2{font-size:15px}.logo{height:40px}
.facts,.end{flex-direction:column;align-items:stretch}.facts table{margin:0;width:100%}.facts td{padding-inline:0}.sums{width:100%}.qr{align-self:center}
.lines thead{display:none}.lines tbody,.lines tr,.lines td{display:block}.lines tr{padding:8px 0;border-bottom:1px solid var(--line)}
.lines td,.grid .lines td{border:0;padding:2px 0}.lines td:first-child{display:none}.lines .item{font-weight:bold}
.lines .item .soft{font-weight:normal}.lines .amount{display:flex;justify-content:space-between;gap:16px}
.lines .amount::before{content:attr(data-name);color:#5c5c5c}.grid .lines{border-top:1px solid var(--line)}}
.thumbnail{overflow:hidden}.thumbnail .invoice-page{height:100vh;padding:16px;font-size:12px;display:flex;flex-direction:column}
.thumbnail .lines,.thumbnail .reference,.thumbnail .methods,.thumbnail .texts,.thumbnail .marks,.thumbnail .qr,.thumbnail .banner,.thumbnail .seller .soft,.thumbnail .customer .soft,.thumbnail .sums tr:not(.total){display:none}
.thumbnail header{margin-bottom:8px}.thumbnail .facts{flex-direction:row;margin:0}.thumbnail .facts table{width:auto;margin-inline-start:auto}
.thumbnail .facts td{padding:0;padding-inline-start:8px;white-space:nowrap}
.thumbnail .end{margin-top:auto}.thumbnail .stamp{top:30%;font-size:20px;padding:0 16px}`;
