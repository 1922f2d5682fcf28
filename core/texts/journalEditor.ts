/** Texts of the page on which a voucher is written. */
export const journalEditorTexts = {
  EDIT_JOURNAL_ENTRY: { en: 'Edit voucher', fa: 'ویرایش سند' },
  VOUCHER_EDIT_PAGE_LOCKED: {
    en: 'This voucher is locked. Unlock it in the list of vouchers to edit it.',
    fa: 'این سند قفل است. برای ویرایش، قفل آن را در فهرست اسناد باز کنید.',
  },
  ROW: { en: 'Row', fa: 'ردیف' },
  WEB_VOUCHER_LINE_DESCRIPTION_FIELD_LABEL: { en: 'Description of the row', fa: 'شرح ردیف' },
  HAS_ATTACHMENTS: { en: 'With attachments', fa: 'پیوست دارد' },
  NO_VALID_ENTRIES: { en: 'Enter an amount in at least one row.', fa: 'حداقل در یک ردیف مبلغ وارد کنید.' },
  SELECT_ANALYTICAL_TAGS: { en: 'Choose tags', fa: 'انتخاب برچسب‌های تحلیلی' },
};
