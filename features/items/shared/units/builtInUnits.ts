import type { MeasurementUnit } from '@/api/items';

/** Code, English, Persian and Dutch name, in the order in which they are offered. */
const table = {
  QUANTITY: `pcs|Piece|عدد|Stuk
unit|Unit|واحد|Eenheid
pair|Pair|جفت|Paar
dz|Dozen|جین|Dozijn
box|Box|جعبه|Doos
pack|Pack|بسته|Pak
carton|Carton|کارتن|Karton
roll|Roll|رول|Rol
sheet|Sheet|صفحه|Vel
set|Set|ست|Set
bundle|Bundle|دسته|Bundel
pallet|Pallet|پالت|Pallet
bag|Bag|کیسه|Zak
can|Can|قوطی|Blik
bottle|Bottle|بطری|Fles
case|Case|صندوق|Kist
each|Each|هرکدام|Per stuk
lot|Lot|محموله|Partij
spool|Spool|قرقره|Spoel
reel|Reel|حلقه|Haspel
tube|Tube|تیوب|Tube
bar|Bar/Rod|شاخه|Staaf
board|Board|تخته|Plank
device|Device|دستگاه|Apparaat
packet|Packet|پاکت|Pakje
copy|Copy|نسخه|Exemplaar
container|Container|کانتینر|Container
drum|Drum|بشکه|Drum
crate|Crate|سبد|Krat`,
  WEIGHT: `mg|Milligram|میلی\u200Cگرم|Milligram
g|Gram|گرم|Gram
kg|Kilogram|کیلوگرم|Kilogram
ton|Metric Ton|تن|Ton
lb|Pound|پوند|Pond
oz|Ounce|اونس|Ons
mesghal|Mesghal|مثقال|Mesghal`,
  LENGTH: `mm|Millimeter|میلی\u200Cمتر|Millimeter
cm|Centimeter|سانتی\u200Cمتر|Centimeter
m|Meter|متر|Meter
km|Kilometer|کیلومتر|Kilometer
in|Inch|اینچ|Inch
ft|Foot|فوت|Voet
yd|Yard|یارد|Yard
mi|Mile|مایل|Mijl`,
  AREA: `sqm|Square Meter|متر مربع|Vierkante meter
sqcm|Square Centimeter|سانتی\u200Cمتر مربع|Vierkante centimeter
sqft|Square Foot|فوت مربع|Vierkante voet
sqin|Square Inch|اینچ مربع|Vierkante inch
ha|Hectare|هکتار|Hectare
acre|Acre|جریب|Acre`,
  VOLUME: `ml|Milliliter|میلی\u200Cلیتر|Milliliter
l|Liter|لیتر|Liter
cbm|Cubic Meter|متر مکعب|Kubieke meter
gal|Gallon|گالن|Gallon
floz|Fluid Ounce|اونس مایع|Vloeibare ounce
pt|Pint|پاینت|Pint
qt|Quart|کوارت|Quart
bbl|Barrel|بشکه|Vat`,
  TIME: `sec|Second|ثانیه|Seconde
min|Minute|دقیقه|Minuut
hr|Hour|ساعت|Uur
day|Day|روز|Dag
wk|Week|هفته|Week
mo|Month|ماه|Maand
yr|Year|سال|Jaar
session|Session|جلسه|Sessie
subscription|Subscription|اشتراک|Abonnement`,
  DATA: `KB|Kilobyte|کیلوبایت|Kilobyte
MB|Megabyte|مگابایت|Megabyte
GB|Gigabyte|گیگابایت|Gigabyte
TB|Terabyte|ترابایت|Terabyte`,
  OTHER: `job|Job|کار|Klus
project|Project|پروژه|Project
service|Service|خدمت|Dienst
trip|Trip|سفر|Rit
load|Load|بار|Lading
serving|Serving|پرس|Portie
dose|Dose|دوز|Dosis
event|Event|رویداد|Evenement
series|Series|سری|Serie
lm|Linear Meter|متراژ|Lopende meter
item|Item|قلم|Artikel
page|Page|صفحه|Pagina
token|Token / Credit|ژتون|Token
license|License|مجوز|Licentie
user|User / Seat|کاربر|Gebruiker`,
};

export const unitCategories = Object.keys(table);

/** The units that every build knows, for when the server's list is not at hand. */
export const builtInUnits: MeasurementUnit[] = Object.entries(table).flatMap(([category, rows]) =>
  rows.split('\n').map((row) => {
    const [code, name_en, name_fa, name_nl] = row.split('|');
    return { code, name_en, name_fa, name_nl, category };
  }),
);
