/** What a device is called. Some tell "none" for a model that they don't know. */
export function deviceTitle({ deviceBrand, deviceModel }: { deviceBrand?: string; deviceModel?: string }): string {
  return [deviceBrand, deviceModel === 'none' ? '' : deviceModel].filter(Boolean).join(' - ');
}
