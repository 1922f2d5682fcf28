import { act, create, type ReactTestInstance, type ReactTestRenderer } from 'react-test-renderer';
import type { ReactElement } from 'react';
import { findFaults } from './androidFaults';

const PATIENCE_MS = 8000;

function textOf(node: ReactTestInstance | string): string {
  if (typeof node === 'string') return node;
  return (node.type as unknown) === 'TextInput' ? String(node.props.value ?? '') : node.children.map(textOf).join('');
}
const fits = (text: string, wanted: string | RegExp) =>
  typeof wanted === 'string' ? text === wanted : wanted.test(text);
const nameOf = (node: ReactTestInstance) =>
  (node.props['aria-label'] ?? node.props.accessibilityLabel ?? textOf(node)) as string;

/** The screen of a phone, and the thumb on it. The topmost of several things with the same name is meant. */
export class AndroidPhone {
  /** What Android would refuse of all that was shown. */
  readonly faults = new Set<string>();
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

  private look() {
    findFaults(this.renderer.toJSON()).forEach((fault) => this.faults.add(fault));
  }

  /** Waits until something is there. */
  private async wait<T>(what: string, find: () => T | undefined): Promise<T> {
    const end = Date.now() + PATIENCE_MS;
    for (;;) {
      const found = find();
      if (found) {
        this.look();
        return found;
      }
      if (Date.now() > end) throw new Error(`Nothing shows ${what}. There is: ${textOf(this.renderer.root)}`);
      await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
    }
  }

  async see(text: string) {
    await this.wait(text, () => textOf(this.renderer.root).includes(text));
  }

  async press(name: string | RegExp) {
    const button = await this.wait(`the button ${name}`, () =>
      this.last((node) => typeof node.props.onPress === 'function' && !node.props.disabled && fits(nameOf(node), name)),
    );
    await this.touch(button);
  }

  private touch(button: ReactTestInstance) {
    return act(async () => (button.props.onPress as (event: object) => void)({ nativeEvent: {} }));
  }

  /** Presses everything that can be pressed, and what comes into view by it, once each. */
  async pressAll(most: number) {
    await this.wait('anything', () => textOf(this.renderer.root));
    const pressed = new Set<string>();
    while (pressed.size < most) {
      const button = this.last(
        (node) => typeof node.props.onPress === 'function' && !node.props.disabled && !pressed.has(nameOf(node)),
      );
      if (!button) return;
      pressed.add(nameOf(button));
      await this.touch(button);
      this.look();
    }
  }

  async type(name: string, text: string) {
    const field = await this.wait(`the field ${name}`, () =>
      this.last(({ props }) => {
        if (typeof props.onChangeText !== 'function') return false;
        const labelId = props['aria-labelledby'] as string | undefined;
        const label = labelId && this.last((node) => node.props.id === labelId);
        return label ? textOf(label).startsWith(name) : props.accessibilityLabel === name;
      }),
    );
    await act(async () => (field.props.onChangeText as (text: string) => void)(text));
  }
}
