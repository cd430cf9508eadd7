import { AppText, type AppTextProps } from '@/ui/AppText';
import { useAnnouncement } from '@/ui/useAnnouncement';

interface AlertTextProps extends AppTextProps {
  children: string;
}

/** Says what went wrong; a screen reader reads it out when it appears. */
export function AlertText(props: AlertTextProps) {
  useAnnouncement(props.children);
  return <AppText role="alert" accessibilityLiveRegion="polite" {...props} />;
}
