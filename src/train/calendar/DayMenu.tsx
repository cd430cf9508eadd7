import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { createContext, type ReactNode, useRef, useState } from 'react';

import { spoken } from '@/text/spoken';
import { announce } from '@/ui/announce';
import { ListSelectBottomSheet } from '@/ui/ListSelectBottomSheet';

export interface DayOffer {
  /** The workout's name. */
  title: string;
  /** In order; no two with the same name. */
  days: { name: string; swaps: boolean; move: () => void }[];
}

/** Asks to which day a workout goes: for whoever can't drag it there. */
export const OfferDays = createContext((_: DayOffer) => {});

export function DayMenu({ children }: { children: ReactNode }) {
  const sheet = useRef<BottomSheetModal>(null);
  const chosen = useRef<string>(undefined);
  const [offer, setOffer] = useState<DayOffer>();
  const days = offer?.days.map(({ name, swaps, move }) => ({ name, move, text: swaps ? spoken.swap(name) : name }));

  const open = (next: DayOffer) => {
    chosen.current = undefined;
    setOffer(next);
    sheet.current?.present();
  };

  // Not before the sheet has gone: the screen reader turns to what lies beneath, and would break off the news.
  const move = () => {
    const day = days?.find(({ text }) => text === chosen.current);
    if (!offer || !day) return;
    day.move();
    announce(spoken.moved(offer.title, day.name));
  };

  return (
    <>
      <OfferDays value={open}>{children}</OfferDays>
      <ListSelectBottomSheet
        bottomSheetModalRef={sheet}
        title={spoken.moveWorkout(offer?.title ?? '')}
        values={days?.map(({ text }) => text) ?? []}
        valueSelected={(text) => (chosen.current = text)}
        onDismiss={move}
        disableSearch
      />
    </>
  );
}
