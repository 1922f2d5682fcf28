import { act, create, type ReactTestInstance, type ReactTestRenderer } from 'react-test-renderer';
import type { ReactElement } from 'react';
import { findFaults } from './androidFaults';

const PATIENCE_MS = 8000;

const textOf = (node: ReactTestInstance | string): string =>
  typeof node === 'string' ? node : node.children.map(textOf).join('');
const nameOf = (node: ReactTestInstance) => (node.props.accessibilityLabel as string | undefined) ?? textOf(node);

/** The screen of a phone, and the thumb on it. The topmost of several things with the same name is meant. */
export class AndroidPhone {
  private renderer!: ReactTestRenderer;

  async show(app: ReactElement) {
    await act(async () => {
      this.renderer = create(app);
    });
  }

  async close() {
    await act(async () => this.renderer.unmount());
  }

  private last(isMeant: (node: ReactTestInstance) => boolean) {
    return this.renderer.root.findAll(isMeant).at(-1);
  }

  /** Waits until something is there. */
  private async wait<T>(what: string, find: () => T | undefined): Promise<T> {
    const end = Date.now() + PATIENCE_MS;
    for (;;) {
      const found = find();
      if (found) return found;
      if (Date.now() > end) throw new Error(`Nothing shows ${what}. There is: ${textOf(this.renderer.root)}`);
      await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
    }
  }

  see(text: string) {
    return this.wait(text, () => textOf(this.renderer.root).includes(text));
  }

  async press(name: string | RegExp) {
    const button = await this.wait(`the button ${name}`, () =>
      this.last(
        (node) =>
          typeof node.props.onPress === 'function' &&
          !node.props.disabled &&
          (typeof name === 'string' ? nameOf(node) === name : name.test(nameOf(node))),
      ),
    );
    await act(async () => (button.props.onPress as (event: object) => void)({ nativeEvent: {} }));
  }

  async type(name: string, text: string) {
    const field = await this.wait(`the field ${name}`, () =>
      this.last(({ props }) => {
        if (typeof props.onChangeText !== 'function') return false;
        const labelId = props['aria-labelledby'] as string | undefined;
        const label = labelId && this.last((node) => node.props.id === labelId);
        return (label ? textOf(label).startsWith(name) : props.accessibilityLabel === name);
      }),
    );
    await act(async () => (field.props.onChangeText as (text: string) => void)(text));
  }

  /** What Android would refuse of the things on the screen. */
  faults = () => findFaults(this.renderer.toJSON());
}
