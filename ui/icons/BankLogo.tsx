import type { banksTexts } from '@/core/texts/banks';
import { t } from '@/core/translations/LanguageProvider';
import { Badge } from './Badge';
import { AppText } from '@/ui/text/AppText';
import { initialOf } from '@/ui/text/initialOf';

export type BankKey = keyof typeof banksTexts;

const colours: Record<BankKey, string> = {
  ayande: '#7a4a1e',
  askariye: '#1d6b3c',
  gardeshgari: '#9b2335',
  hekmat: '#2c5c8a',
  karafarin: '#1c7a6b',
  keshavarzi: '#8a6a00',
  khavarmiane: '#b0541a',
  maskan: '#c2410c',
  mehr: '#0f766e',
  mehrorsana: '#4d7c0f',
  mellat: '#b91c1c',
  melli: '#1e3a8a',
  orsana: '#400dba',
  parsian: '#8b1a3a',
  pasargad: '#57534e',
  post: '#15803d',
  refah: '#1d4ed8',
  resalat: '#0369a1',
  saderat: '#312e81',
  saman: '#0e7490',
  sanatmadan: '#1e40af',
  sarmaye: '#44403c',
  sepah: '#a16207',
  shahr: '#be123c',
  sina: '#155e75',
  tejarat: '#1e4e8c',
  tosee: '#166534',
  tosesaderat: '#047857',
  tosetaavon: '#0f5f8c',
};

/** Stands for a bank: the initial of its name on the bank's colour. */
export function BankLogo({ bank, size = 24 }: { bank: BankKey; size?: number }) {
  const name = t(bank);
  return (
    <Badge
      size={size}
      radius={size / 4}
      fill={colours[bank]}
      accessible
      accessibilityRole="image"
      accessibilityLabel={name}
    >
      <AppText style={{ fontSize: size * 0.55, lineHeight: size * 0.9, fontWeight: '700', color: 'white' }}>
        {initialOf(name.replace(/^(بانک|موسسه|Bank) /, ''))}
      </AppText>
    </Badge>
  );
}
