import { forState } from '@/core/forState';
import { getTranslationFile, type TextKey } from '@/core/texts/tables';
import type { Customer } from './customers';

/** The fields that are exported, and what stands above them. */
const columns = {
  customerDisplayName: 'clientName',
  type: 'type',
  customerCategory: 'category',
  mobile: 'mobile',
  phone: 'phone',
  email: 'email',
  nationalId: 'NATIONAL_ID',
} satisfies Partial<Record<keyof Customer, TextKey>>;

/** Numbers that would lose something as an amount: their "+", the first zero, or the last digits of many. */
const NUMBER = /^(?:[+0]\d|\d{12})[\d ().-]*$/;

/** What stands in front of the first blank where people write a number: "0912", "021" or "+98912". */
const PREFIX = /^(?:09\d\d|0[1-9]\d|\+?\d+(?=\d{7}$))(?=\d+$)/;

/** A cell that a spreadsheet takes for a text: not for a formula, nor for an amount. */
function csvCell(value = ''): string {
  const cell = NUMBER.test(value)
    ? value.replaceAll(/[.-]/g, ' ').replace(PREFIX, '$& ')
    : value.replace(/^[=+\-@\t\r\n]/, "'$&");
  return `"${cell.replaceAll('"', '""')}"`;
}

/** People as a table that any spreadsheet opens, in the words of a language. */
export function drawCsv(people: readonly Customer[], language: string): string {
  const texts = getTranslationFile(language || 'fa');
  const fields = Object.keys(columns) as (keyof typeof columns)[];
  const word = (code = '') => forState(texts, code) ?? code;
  const lines = people.map((person) =>
    fields.map((field) => (field === 'type' || field === 'customerCategory' ? word(person[field]) : person[field])),
  );
  const heads = fields.map((field) => texts[columns[field]]);
  // The mark at its head tells spreadsheets that the letters are UTF-8.
  return `\uFEFF${[heads, ...lines].map((line) => line.map(csvCell).join(',')).join('\r\n')}\r\n`;
}
