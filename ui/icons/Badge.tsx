import { View, type ViewProps } from 'react-native';

interface BadgeProps extends ViewProps {
  size: number;
  /** Of the corners; a circle when left out. */
  radius?: number;
  fill?: string;
}

/** The ground of an icon, a letter or a number. */
export const Badge = ({ size, radius = size / 2, fill, style, ...view }: BadgeProps) => (
  <View
    {...view}
    style={[
      {
        width: size,
        height: size,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: radius,
        backgroundColor: fill,
      },
      style,
    ]}
  />
);
