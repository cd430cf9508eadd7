import { spoken } from '@/text/spoken';
import { AppButton } from '@/ui/AppButton';
import { Icon } from '@/ui/Icon';

interface MusicButtonProps {
  /** Without it the icon stands alone. */
  text?: string;
  onPress: () => void;
}

export const MusicButton = ({ text, onPress }: MusicButtonProps) => (
  <AppButton
    iconLeft={<Icon name="music" size={24} />}
    aria-label={text ? undefined : spoken.music}
    onPress={onPress}
    trackingEvent={{ name: 'Music Button Pressed' }}
  >
    {text}
  </AppButton>
);
