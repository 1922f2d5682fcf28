/** A receiver as the form keeps it. Only the id that belongs to the nationality is filled. */
export interface SayadReceiverEntry {
  name: string;
  personalityType: 'ACTUAL' | 'LEGAL';
  nationality: 'PERSIAN' | 'FOREIGN_NATIONALITY';
  nationalId: string;
  /** Of foreigners. */
  pervasiveId: string;
}
