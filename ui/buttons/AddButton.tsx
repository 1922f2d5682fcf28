import { IconTitleButton } from './IconTitleButton';

/** Stands under a list inside a form and adds a row to it. */
export function AddButton(props: { title: string; onPress: () => void }) {
  return <IconTitleButton {...props} icon="plus-square-o" style={{ marginTop: 16 }} />;
}
