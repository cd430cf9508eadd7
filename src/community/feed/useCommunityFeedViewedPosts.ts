import { useEffect, useEffectEvent, useState } from 'react';

import { useProcessCommunityFeedViewedPostsMutation } from '@/api';
import { appState } from '@/services/appState';

/** Collects what the runner has looked at, and reports it whenever the app goes to the background or comes back. */
export function useCommunityFeedViewedPosts() {
  const [report] = useProcessCommunityFeedViewedPostsMutation();
  const [viewed] = useState(() => new Set<string>());

  const send = useEffectEvent(() => {
    if (viewed.size === 0) return;
    const viewedPosts = [...viewed];
    viewed.clear();
    // Only the order of later feeds hangs on it.
    report({ variables: { viewedPosts } }).catch(() => {});
  });
  useEffect(() => appState.subscribe(() => send()), []);

  return (postId: string) => void viewed.add(postId);
}
