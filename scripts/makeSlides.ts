/** Draws the pictures with which the local backend greets on the home screen: `npx tsx scripts/makeSlides.ts`. */
import { readFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { findChromium } from '@/testing/findChromium';
import { tablerPath } from './tablerPath';

type Texts = Record<'fa' | 'en', string>;

const icon = (name: string, size: number, colour = '#242424') =>
  `<svg width="${size}" height="${size}" viewBox="0 0 24 24" fill="none" stroke="${colour}" stroke-width="1.75" stroke-linecap="round" stroke-linejoin="round"><path d="${tablerPath(name)}"/></svg>`;

const row = (sign: string, colour: string, name: string, price: string, place: string) =>
  `<div class="card" style="display:flex;gap:20px;align-items:center;padding:22px;width:330px;${place}">
<i style="display:grid;padding:16px;border-radius:20px;background:${colour}">${icon(sign, 48)}</i><div><b>${name}</b><br><small>${price}</small></div></div>`;

const coin = (size: number, place: string) =>
  `<i style="position:absolute;display:grid;place-items:center;width:${size}px;height:${size}px;border-radius:50%;border:${size / 18}px solid #B8860B;background:#FFD45E;${place}">${icon('star', size / 2, '#B8860B')}</i>`;

const bars = [70, 110, 94, 150, 132, 206].map(
  (height, index) =>
    `<i style="width:42px;height:${height}px;border-radius:12px;background:${index === 5 ? '#6C38F0' : '#E0D4FC'}"></i>`,
);

const lines = [150, 120, 165].map(
  (width) =>
    `<p style="display:flex;justify-content:space-between;margin:26px 0"><i style="width:${width}px;height:16px;border-radius:8px;background:#E6E8E0"></i><i style="width:60px;height:16px;border-radius:8px;background:#D0EBB8"></i></p>`,
);

interface Slide {
  ground: string;
  ink: string;
  title: Texts;
  text: Texts;
  /** Stands beside the words. */
  picture: (say: (texts: Texts) => string) => string;
}

const slides: Record<string, Slide> = {
  campaign: {
    ground: '#6C38F0',
    ink: '#FFFFFF',
    title: { fa: 'اشتراک سالانه با 20% تخفیف', en: '20% off the yearly plan' },
    text: { fa: 'تا پایان تعطیلات نوروز', en: 'Until the end of Nowruz' },
    picture: () =>
      `<div style="display:grid;place-items:center;width:430px;height:430px;border-radius:50%;background:#8458F4;color:#CDFF4F;font-size:170px;font-weight:800" dir="ltr">20%</div>`,
  },
  items: {
    ground: '#BAF136',
    ink: '#242424',
    title: { fa: 'کالاها را یک بار ثبت کنید', en: 'Enter your items once' },
    text: { fa: 'بعد از آن فاکتور با دو ضربه آماده است', en: 'Then an invoice takes two taps' },
    picture: (say) =>
      [
        row(
          'coffee',
          '#E0FFC8',
          say({ fa: 'قهوه عربیکا', en: 'Arabica' }),
          say({ fa: '14,500,000 ریال', en: '€14.50' }),
          'rotate:4deg',
        ),
        row(
          'cup',
          '#F8DA9C',
          say({ fa: 'فنجان قهوه', en: 'Coffee cup' }),
          say({ fa: '1,450,000 ریال', en: '€9.00' }),
          'rotate:-4deg',
        ),
        row(
          'bottle',
          '#E0D4FC',
          say({ fa: 'شربت وانیل', en: 'Vanilla syrup' }),
          say({ fa: '3,200,000 ریال', en: '€6.80' }),
          'rotate:3deg',
        ),
      ].join(''),
  },
  video: {
    ground: '#242424',
    ink: '#FFFFFF',
    title: { fa: 'اولین فاکتور در نیم دقیقه', en: 'Your first invoice in half a minute' },
    text: { fa: 'ویدیوی کوتاه را ببینید', en: 'Watch the short video' },
    picture: (say) =>
      `<div class="card" style="width:300px;padding:28px;rotate:-5deg"><b>${say({ fa: 'فاکتور فروش', en: 'Invoice' })}</b>${lines.join('')}
<p style="display:flex;justify-content:space-between;margin:0 0 22px;padding-top:18px;border-top:2px dashed #D5D8CF"><b>${say({ fa: 'جمع کل', en: 'Total' })}</b><b>${say({ fa: '45,000,000', en: '€450.00' })}</b></p>
<p style="margin:0;padding:12px;border-radius:32px;background:#BAF136;text-align:center">${say({ fa: 'ارسال برای مشتری', en: 'Send it' })}</p></div>`,
  },
  training: {
    ground: '#E0D4FC',
    ink: '#26134F',
    title: { fa: 'حسابداری به زبان ساده', en: 'Accounting in plain words' },
    text: { fa: 'آموزش رایگان برای صاحبان کسب‌وکار', en: 'Free lessons for business owners' },
    picture: (say) =>
      `<div class="card" style="padding:28px"><b>${say({ fa: 'سود این فصل', en: 'This quarter’s profit' })}</b>
<p style="display:flex;gap:26px;align-items:flex-end;margin:24px 0 0">${bars.join('')}</p></div>`,
  },
  club: {
    ground: '#F8DA9C',
    ink: '#4A2C08',
    title: { fa: 'باشگاه مشتریان پلورا', en: 'Pelora customer club' },
    text: { fa: 'امتیاز جمع کنید و جایزه بگیرید', en: 'Collect points and win prizes' },
    picture: () =>
      `<div style="position:relative;width:420px;height:400px">${coin(170, 'left:0;bottom:0')}${coin(160, 'right:0;bottom:0')}${coin(200, 'left:115px;top:110px')}${coin(120, 'left:190px;top:0')}</div>`,
  },
};

/** The dialog in which it stands has its own words. */
const bankCard = `<div style="position:relative;width:560px;height:350px;border-radius:40px;background:linear-gradient(120deg,#4A4A4A,#242424);box-shadow:0 20px 50px #0004;rotate:-5deg">
<i style="position:absolute;left:44px;top:44px;width:84px;height:62px;border-radius:16px;background:#F2B538"></i></div>`;

const draw = (language: keyof Texts, style: string, body: string) =>
  `<!doctype html><html lang="${language}" dir="${language === 'fa' ? 'rtl' : 'ltr'}"><style>
@font-face{font-family:Vazirmatn;font-weight:100 900;src:url(data:font/woff2;base64,${readFileSync('public/fonts/Vazirmatn-whole.woff2').toString('base64')})}
body{box-sizing:border-box;display:grid;align-items:center;height:100vh;margin:0;font:28px/1.5 Vazirmatn;${style}}
h1{margin:0 0 20px;font-size:72px;line-height:1.3}p{margin:0}small{font-size:22px;opacity:.7}
.card{border-radius:32px;background:#fff;box-shadow:0 20px 50px #0003}
</style>${body}</html>`;

const drawSlide = (language: keyof Texts, { ground, ink, title, text, picture }: Slide) =>
  draw(
    language,
    `grid-template-columns:1fr 480px;gap:24px;padding:0 84px;color:${ink};background:${ground}`,
    `<div><h1>${title[language]}</h1><p style="font-size:34px">${text[language]}</p></div>
<div style="display:flex;flex-direction:column;align-items:center;gap:6px;color:#242424">${picture((texts) => texts[language])}</div>`,
  );

async function main() {
  const browser = await chromium.launch({ executablePath: await findChromium() });
  const save = async (name: string, height: number, content: string) => {
    const page = await browser.newPage({ viewport: { width: 1200, height } });
    await page.setContent(content);
    await page.evaluate(() => document.fonts.ready);
    await page.screenshot({ path: `local-backend/server/static/img/${name}.jpg`, type: 'jpeg', quality: 80 });
    await page.close();
  };
  for (const [name, slide] of Object.entries(slides)) {
    await save(`slide-${name}`, 660, drawSlide('fa', slide));
    await save(`slide-${name}-en`, 660, drawSlide('en', slide));
  }
  await save('dashboard-campaign-01', 675, draw('en', 'justify-items:center;background:#CDFF4F', bankCard));
  await browser.close();
}

void main();
