import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';

/** The last button with this name, which is that of the page or window on top. */
export const button = async (name: string | RegExp) => (await screen.findAllByRole('button', { name })).at(-1)!;

export const press = async (name: string | RegExp) => userEvent.click(await button(name));
