/** Minutes from UTC, by the zone's name in the bank's dates. */
const bankZones = { IRST: 210, IRDT: 270 };

const writeOffset = (minutes: number) =>
  `+${String(Math.floor(minutes / 60)).padStart(2, '0')}:${String(minutes % 60).padStart(2, '0')}`;

const zoneIn = (text: string) => (['IRST', 'IRDT'] as const).find((zone) => text.includes(zone));

/** How many minutes from UTC the clock was that the bank's date shows; undefined when the date doesn't say. */
export function bankDateOffset(text: string): number | undefined {
  const zone = zoneIn(text);
  return zone && bankZones[zone];
}

/** Reads a date as the bank sends it. "" without one, and not-a-number for a text that is none. */
export function convertBankDateToMiliseconds(text: string | null | undefined): number | '' {
  if (!text) return '';
  const zone = zoneIn(text);
  return Date.parse(zone ? text.replace(zone, writeOffset(bankZones[zone])) : text);
}

/** Writes an instant as the bank takes dates in requests: in UTC, without a fraction or a zone. "" without one. */
export function convertMillisecondsToBankDate(instant: number | '' | null | undefined): string {
  return instant ? new Date(instant).toISOString().slice(0, 19) : '';
}
