/** In a browser the page that wants the microphone asks for it by itself. */
export async function askForMicrophone(): Promise<void> {}
