import { useState } from 'react';

import { RecordOption } from '@/running/recording/model';

/** Drives `SelectRunTypeModal`: spread `dialog` on it and call `ask`. */
export function useRunTypeChoice(onChosen: (option: RecordOption) => void) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const choose = (option: RecordOption) => {
    close();
    onChosen(option);
  };

  return {
    ask: () => setIsOpen(true),
    dialog: {
      isOpen,
      onClose: close,
      onPressOutdoor: () => choose(RecordOption.OUTDOOR),
      onPressIndoor: () => choose(RecordOption.INDOOR),
    },
  };
}
