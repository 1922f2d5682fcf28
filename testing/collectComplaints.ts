/** Gathers, from now on, what React, React Native and the packages complain about to the developer. */
export function collectComplaints(): unknown[] {
  const complaints: unknown[] = [];
  const complain = (...details: unknown[]) => {
    // The drawer's library causes this warning at every start.
    if (!String(details[0]).startsWith('InteractionManager has been deprecated')) complaints.push(details);
  };
  jest.spyOn(console, 'error').mockImplementation(complain);
  jest.spyOn(console, 'warn').mockImplementation(complain);
  return complaints;
}
