/** The ids of a person's groups with one more or one less; empty ones fall out. */
export const withGroup = (groupIds: readonly string[], groupId: string, isChosen: boolean): string[] => [
  ...groupIds.filter((id) => id && id !== groupId),
  ...(isChosen ? [groupId] : []),
];
