import { useRef, useState } from 'react';

import { RecordOption } from '@/running/recording/model';

/**
 * Drives `SelectRunTypeModal`: spread `dialog` on it and call `ask`. The choice is told once the dialog has gone, since
 * iOS opens no screen under a dialog that is still fading.
 */
export function useRunTypeChoice(onChosen: (option: RecordOption) => void) {
  const [isOpen, setIsOpen] = useState(false);
  const choice = useRef<RecordOption>(undefined);

  const closeWith = (option?: RecordOption) => {
    choice.current = option;
    setIsOpen(false);
  };

  const onModalHide = () => {
    const option = choice.current;
    choice.current = undefined;
    if (option) onChosen(option);
  };

  return {
    ask: () => setIsOpen(true),
    dialog: {
      isOpen,
      onClose: () => closeWith(),
      onPressOutdoor: () => closeWith(RecordOption.OUTDOOR),
      onPressIndoor: () => closeWith(RecordOption.INDOOR),
      onModalHide,
    },
  };
}
