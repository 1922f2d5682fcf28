/**
 * For facts that are asked for again and again: each question gets a function that tells, when its answer comes, whether
 * it may be stored. One that comes after the answer to a later question may not.
 */
export function latestAnswer(): () => () => boolean {
  let asked = 0;
  let answered = 0;
  return () => {
    asked += 1;
    const question = asked;
    return () => {
      const isLatest = question >= answered;
      if (isLatest) answered = question;
      return isLatest;
    };
  };
}
