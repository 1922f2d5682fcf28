/**
 * What a step of the request is given, whichever screen shows it: the one that holds them all, or its own.
 *
 * `onComplete` is called as soon as the server has taken what the step sends, also when the user has gone elsewhere
 * meanwhile: whoever shows the step knows what that means.
 */
export interface StepProps<Result = void> {
  requestId: string;
  onComplete: (result: Result) => void;
  onGoBack: () => void;
}

/** Where a step keeps what was entered, to start from it when it is shown again. It lasts as long as the wizard. */
export interface FormMemory<Form> {
  current?: Form;
}
