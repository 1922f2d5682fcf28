/*
 * Fills an UploadBox with an icon and one line of text for a single file, and lays a remove button
 * over its upper corner. The caption, hint, press handler, disabled state and style go through to
 * UploadBox untouched. The file itself is held by the owner.
 */
import type { ComponentProps } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import { UploadBox } from './UploadBox';

interface FileBoxProps extends Pick<
  ComponentProps<typeof UploadBox>,
  'title' | 'hint' | 'onPress' | 'disabled' | 'style'
> {
  icon: ComponentProps<typeof AppIcon>['name'];
  /** Of the file that is there. */
  fileName: string | undefined;
  /** Stands in the place of the name. */
  emptyText?: string;
  /**
   * Reachable only while there is a file name and the box is enabled.
   */
  onRemove: () => void;
}

/** The box for one file that is no picture. */
export const FileBox = observer(function FileBox({ icon, fileName, emptyText, onRemove, ...box }: FileBoxProps) {
  const { t } = useTranslation();
  // An empty name counts as no file, as undefined does: emptyText takes its place, the icon fades
  // and the remove button goes.
  const text = fileName || emptyText;
  return (
    <UploadBox
      {...box}
      content={
        <View style={{ alignItems: 'center', gap: 8, maxWidth: '100%', paddingHorizontal: 48 }}>
          <AppIcon name={icon} size={48} style={!fileName && { opacity: 0.3 }} />
          {text ? (
            <AppText numberOfLines={1} style={{ fontSize: 14 }}>
              {text}
            </AppText>
          ) : null}
        </View>
      }
    >
      {fileName && !box.disabled ? (
        <View style={{ position: 'absolute', top: 4, end: 4 }}>
          <IconButton icon="close-circle-red" label={t('remove')} onPress={onRemove} />
        </View>
      ) : null}
    </UploadBox>
  );
});
