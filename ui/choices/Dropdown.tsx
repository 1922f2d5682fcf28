import { useRef, useState, type ReactNode } from 'react';
import { Keyboard, Pressable, type View } from 'react-native';
import { t } from '@/core/translations/LanguageProvider';
import { DropdownMenu, type Anchor, type DropdownMenuProps } from './DropdownMenu';

interface DropdownProps extends Omit<DropdownMenuProps, 'anchor' | 'onClose'> {
  /** Draws the closed field. */
  renderFace: (isOpen: boolean) => ReactNode;
}

/** A field that opens a list to choose one text from. The caller holds the selection. */
export function Dropdown({ renderFace, onSelect, ...menu }: DropdownProps) {
  const face = useRef<View>(null);
  const [anchor, setAnchor] = useState<Anchor>();
  const open = () => {
    face.current?.measureInWindow((x, y, width, height) => setAnchor({ x, y, width, height }));
  };
  const openWithoutKeyboard = () => {
    if (!Keyboard.isVisible()) {
      open();
      return;
    }
    // When the keyboard closes, the form moves, and the list has to open at the field's new place.
    const listener = Keyboard.addListener('keyboardDidHide', () => {
      listener.remove();
      open();
    });
    Keyboard.dismiss();
  };
  const name = [menu.label, menu.selected && menu.renderText(menu.selected.item)].filter(Boolean).join(' ');
  return (
    <>
      <Pressable
        ref={face}
        accessibilityRole="button"
        accessibilityLabel={name || t('select')}
        aria-expanded={Boolean(anchor)}
        {...{ 'aria-haspopup': 'listbox' }}
        onPress={openWithoutKeyboard}
      >
        {renderFace(Boolean(anchor))}
      </Pressable>
      {anchor ? (
        <DropdownMenu
          {...menu}
          anchor={anchor}
          onClose={() => setAnchor(undefined)}
          onSelect={(choice) => {
            setAnchor(undefined);
            onSelect(choice);
          }}
        />
      ) : null}
    </>
  );
}
