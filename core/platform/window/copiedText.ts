/** On Android nothing is marked and copied but what is typed. */
export function copyWithoutMarks(): void {}
