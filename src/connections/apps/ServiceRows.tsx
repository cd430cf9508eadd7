import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Cell, cellPosition } from '@/ui/Cell';

interface Row {
  key: string;
  content: ReactNode;
}

interface ServiceRowsProps {
  heading?: string;
  note?: string;
  rows: (Row | false | undefined)[];
}

/** Rows that look like one card, with a heading above the first and a note under the last. */
export function ServiceRows({ heading, note, rows }: ServiceRowsProps) {
  const shown = rows.filter((row): row is Row => !!row);
  return (
    <View>
      {shown.map(({ key, content }, i) => (
        <Cell
          key={key}
          position={cellPosition(i, shown.length)}
          labelTop={i === 0 ? heading : undefined}
          labelBottom={i === shown.length - 1 ? note : undefined}
        >
          {content}
        </Cell>
      ))}
    </View>
  );
}
