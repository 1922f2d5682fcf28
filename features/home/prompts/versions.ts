const numbersOf = (version: string) => version.split('.').map((part) => parseInt(part, 10) || 0);

/** Whether the server's version is later than the installed one. A version that is not known is never the older one. */
export function compareVersions(installed: string | undefined, latest: string | undefined): boolean {
  if (!installed || !latest) return false;
  const [own, other] = [numbersOf(installed), numbersOf(latest)];
  for (let place = 0; place < Math.max(own.length, other.length); place += 1) {
    const difference = (other[place] ?? 0) - (own[place] ?? 0);
    if (difference) return difference > 0;
  }
  return false;
}
