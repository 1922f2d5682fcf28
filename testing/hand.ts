import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';

/** The name of a field with what is chosen in it. */
export const startingWith = (name: string) => new RegExp(`^${name.replaceAll(/[()]/g, '\\$&')}`);

/** The last button with this name, which is that of the page or window on top. */
export const button = async (name: string | RegExp) => (await screen.findAllByRole('button', { name })).at(-1)!;

/** Presses it as soon as it takes a press: the buttons of a step don't until it has been in view for a moment. */
export const press = (name: string | RegExp) => waitFor(async () => userEvent.click(await button(name)));
