import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { navigateToTarget } from '@/services/navigation';

import { readCommunityLink } from './communityLink';

/** Links to the community open inside the app; any other waits as `activeExternalLink` until the runner agrees. */
export function useOpenLink() {
  const navigation = useNavigation();
  const [activeExternalLink, setActiveExternalLink] = useState<string>();
  return {
    activeExternalLink,
    resetActiveExternalLink: () => setActiveExternalLink(undefined),
    onLinkPress(address: string) {
      const target = readCommunityLink(address);
      if (target) navigateToTarget(navigation, target);
      else setActiveExternalLink(address);
    },
  };
}
