import type { Guild } from '@/api/gatewayRequests';

/** The lines of business with some of their guilds. */
const guilds: Record<string, string[]> = {
  'مواد غذایی و نوشیدنی': ['کافه و قهوه‌فروشی', 'رستوران', 'شیرینی و نان', 'خواربار'],
  'پوشاک و کفش': ['پوشاک زنانه', 'پوشاک مردانه', 'کیف و کفش'],
  'خدمات فنی و ساختمانی': ['تاسیسات', 'برق ساختمان', 'نقاشی ساختمان'],
  'هنر و رسانه': ['عکاسی و فیلم‌برداری', 'صنایع دستی', 'چاپ و تبلیغات'],
  'آموزش و فناوری': ['آموزشگاه', 'نرم‌افزار', 'فروش رایانه'],
};

const titles = Object.keys(guilds);

export const guildCategories: Guild[] = titles.map((businessTitle, index) => ({
  code: String(5 + index),
  businessTitle,
}));

/** The guilds of the category with that code. */
export const guildsOf = (code: string): Guild[] =>
  (guilds[titles[Number(code) - 5]] ?? []).map((businessTitle, index) => ({
    code: `${code}${String(index + 1).padStart(3, '0')}`,
    businessTitle,
  }));
