import type { ReactNode } from 'react';

import { strings } from '@/text';
import { AppSwitch } from '@/ui/AppSwitch';

import { ChecklistCard } from './ChecklistCard';

interface ToggleCardProps {
  title: string;
  subtitle?: string;
  isChecked: boolean;
  isDisabled?: boolean;
  loading?: boolean;
  isOptional?: boolean;
  isRecommended?: boolean;
  icon?: ReactNode;
  onToggleSwitch: () => void;
  /** Of the switch. */
  testID?: string;
}

/** One permission or service in a checklist. */
export function ToggleCard({
  title,
  subtitle,
  isOptional,
  isRecommended,
  icon,
  onToggleSwitch,
  ...switchProps
}: ToggleCardProps) {
  const { optional, recommended } = strings.toggleCard;
  const tag = isOptional ? optional : isRecommended ? recommended : undefined;
  return (
    <ChecklistCard icon={icon} title={title} tag={tag} subtitle={subtitle}>
      <AppSwitch {...switchProps} aria-label={title} onToggle={() => onToggleSwitch()} />
    </ChecklistCard>
  );
}
