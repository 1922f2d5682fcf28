import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FieldButton } from '@/ui/buttons/FieldButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { AppText } from '@/ui/text/AppText';

interface ChosenAccountProps {
  /** Already translated. */
  title: string;
  changeTitle: string;
  /** This is the only account, so there is nothing to change. */
  isFixed?: boolean;
  onPress: () => void;
  /** The account; without one there is only the way to choose it. */
  children?: ReactNode;
}

/** One end of a transfer, and the way to choose another one. */
export function ChosenAccount({ title, changeTitle, isFixed, onPress, children }: ChosenAccountProps) {
  if (!children) return <FieldButton title={title} icon="chevron-down" onPress={onPress} />;
  return (
    <View>
      <View style={{ minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
        <AppText style={{ fontSize: 14, fontWeight: '700' }}>{title}</AppText>
        {isFixed ? null : <TextButton title={changeTitle} onPress={onPress} />}
      </View>
      {children}
    </View>
  );
}
