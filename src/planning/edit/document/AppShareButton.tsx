import { useRef } from 'react';

import { useGetPlanOverviewPdfQuery } from '@/api';
import { AppHeaderButton } from '@/ui/AppHeaderButton';

import { getPlanName } from '../getPlanName';
import { sharePlanDocument } from './planDocument';

/** Shares the plan's document, from its screen's header. */
export function AppShareButton() {
  const order = useGetPlanOverviewPdfQuery({ fetchPolicy: 'cache-and-network' }).data?.getActiveOrderV2;
  const isSharing = useRef(false);

  const share = async () => {
    // A second press would write and delete the file that the first is handing over.
    if (!order?.planOverviewPdfUrl || isSharing.current) return;
    isSharing.current = true;
    await sharePlanDocument(order.planOverviewPdfUrl, getPlanName(order, order.planV2));
    isSharing.current = false;
  };

  return <AppHeaderButton type="share" onPress={share} />;
}
