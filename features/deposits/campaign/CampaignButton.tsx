import { isRtl } from '@/core/platform/direction';
import { FilledButton } from '@/ui/buttons/PrimaryButton';
import type { LoadingButtonProps } from '@/ui/buttons/TitleButton';

interface CampaignButtonProps extends Pick<LoadingButtonProps, 'onPress' | 'deactive' | 'isLoading' | 'style'> {
  children: string;
}

export const CampaignButton = ({ children, ...button }: CampaignButtonProps) => (
  <FilledButton {...button} title={children} corner={isRtl() ? 'right' : 'left'} />
);
