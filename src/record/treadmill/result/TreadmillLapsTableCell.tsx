import { useEffect, useRef, useState } from 'react';
import { type TextInputInstance, View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { clock } from '@/platform/clock';
import type { ActivityLap } from '@/running/recording/model';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { RECORD_SPEED_UNIT_MAP_SHORT, RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { AppText } from '@/ui/AppText';
import { AppTextInput, type AppTextInputProps } from '@/ui/AppTextInput';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { BUTTON_WITHIN, readAsOne } from '@/ui/readAsOne';
import { hexWithOpacity, HIT_SLOP, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { columns } from './columns';
import { correctLap, LapEditType, type LapTexts, textsOfLap } from './lapCorrection';
import { LapEditMenu } from './LapEditMenu';

export interface LapEditing {
  index: number;
  isEditing: boolean;
}

interface TreadmillLapsTableCellProps {
  lap: ActivityLap;
  index: number;
  unit: UnitOfMeasurementV2;
  /** The fastest lap's speed, in m/s. */
  maxLapPace: number;
  allowsEditing: boolean;
  updateLap(corrected: ActivityLap): void;
  setLapEditing?(editing: LapEditing): void;
}

const labels = strings.recordActivity.save.laps;
/** By then the menu has gone, which would take the focus with it. */
const FOCUS_AFTER_MS = 500;
const FIELD_OF = { SPEED: 'speed', SPEED_AND_DISTANCE: 'distance', SPEED_AND_TIME: 'time' } as const;
const FIGURE = { type: 'bodySm', numberOfLines: 1, maxFontSizeMultiplier: 1.2 } as const;

export function TreadmillLapsTableCell({
  lap,
  index,
  unit,
  maxLapPace,
  allowsEditing,
  updateLap,
  setLapEditing,
}: TreadmillLapsTableCellProps) {
  const styles = useStyles();
  const { burntSienna, shuttleGrey } = useThemeColors();
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const [edit, setEdit] = useState<{ type: LapEditType; texts: LapTexts } | null>(null);

  const number = index + 1;
  const editAction = { label: spoken.editLap(number), run: () => setIsMenuOpen(true) };
  const shown = textsOfLap(lap, unit);
  const share = maxLapPace > 0 ? (lap.averageSpeed / maxLapPace) * 100 : 0;
  const distanceUnit = RECORD_UNIT_MAP_SHORT[unit];
  const speedUnit = RECORD_SPEED_UNIT_MAP_SHORT[unit];

  function begin(type: LapEditType) {
    setIsMenuOpen(false);
    setEdit({ type, texts: shown });
    setLapEditing?.({ index, isEditing: true });
  }

  function confirm() {
    if (!edit) return;
    updateLap(correctLap(lap, edit.type, edit.texts, unit));
    setEdit(null);
    setLapEditing?.({ index, isEditing: false });
  }

  const field = (name: keyof LapTexts, label: string) => ({
    accessibilityLabel: spoken.ofLap(label, number),
    value: edit?.texts[name],
    onChangeText: (text: string) => setEdit((now) => now && { ...now, texts: { ...now.texts, [name]: text } }),
    takesFocus: !!edit && FIELD_OF[edit.type] === name,
  });

  return (
    <View {...(!edit && readAsOne(...(allowsEditing ? [editAction] : [])))} style={[columns.row, styles.row]}>
      <AppText {...FIGURE} style={columns.lap}>
        {number}
      </AppText>
      <View style={[columns.distance, styles.apart]}>
        {edit?.type === LapEditType.SPEED_AND_DISTANCE ? (
          <LapField {...field('distance', labels.distance(true))} inputMode="decimal" unit={distanceUnit} />
        ) : (
          <AppText {...FIGURE}>{`${shown.distance} ${distanceUnit}`}</AppText>
        )}
      </View>
      <View style={columns.time}>
        {edit?.type === LapEditType.SPEED_AND_TIME ? (
          <LapField {...field('time', labels.time)} />
        ) : (
          <AppText {...FIGURE}>{shown.time}</AppText>
        )}
      </View>
      <View style={[columns.speed, styles.speed]}>
        {edit ? (
          <LapField {...field('speed', labels.avgSpeed)} inputMode="decimal" unit={speedUnit} />
        ) : (
          <>
            <View style={[styles.bar, { width: `${share}%` }]} />
            <AppText {...FIGURE} style={styles.onBar}>{`${shown.speed}  ${speedUnit}`}</AppText>
          </>
        )}
      </View>
      {allowsEditing && (
        <>
          <AppTouchable
            {...(!edit && BUTTON_WITHIN)}
            aria-label={edit ? spoken.confirmLap(number) : editAction.label}
            hitSlop={HIT_SLOP.s8}
            onPress={edit ? confirm : editAction.run}
            style={[styles.button, !!edit && styles.ring]}
          >
            <Icon name={edit ? 'check' : 'edit'} size={SPACING.s16} color={edit ? burntSienna : shuttleGrey.text} />
          </AppTouchable>
          <LapEditMenu isOpen={isMenuOpen} onChoose={begin} onClose={() => setIsMenuOpen(false)} />
        </>
      )}
    </View>
  );
}

function LapField({ unit, takesFocus, ...input }: AppTextInputProps & { unit?: string; takesFocus: boolean }) {
  const styles = useStyles();
  const fieldRef = useRef<TextInputInstance>(null);

  useEffect(() => {
    if (!takesFocus) return;
    const timer = clock.setTimeout(() => fieldRef.current?.focus(), FOCUS_AFTER_MS);
    return () => clock.clearTimeout(timer);
  }, [takesFocus]);

  return (
    <View style={[columns.row, styles.field]}>
      <View style={styles.fill}>
        <AppTextInput
          {...input}
          textInputRef={fieldRef}
          textType="bodySm"
          selectTextOnFocus
          autoCorrect={false}
          style={styles.input}
        />
      </View>
      {unit && <AppText {...FIGURE}>{unit}</AppText>}
    </View>
  );
}

const BAR_HEIGHT = 30;

const useStyles = makeStyles((colors) => ({
  row: { minHeight: SPACING.s48 },
  speed: { justifyContent: 'center', minHeight: BAR_HEIGHT },
  bar: {
    position: 'absolute',
    height: BAR_HEIGHT,
    borderRadius: BAR_HEIGHT / 2,
    backgroundColor: hexWithOpacity(colors.neptune, 0.3),
  },
  onBar: { paddingLeft: SPACING.s12 },
  button: {
    width: SPACING.s32,
    height: SPACING.s32,
    marginLeft: SPACING.s4,
    borderRadius: SPACING.s16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ring: { borderWidth: 2, borderColor: colors.burntSienna },
  field: { gap: SPACING.s4, paddingRight: SPACING.s4 },
  apart: { paddingRight: SPACING.s8 },
  fill: { flex: 1 },
  input: { minHeight: SPACING.s32, paddingHorizontal: SPACING.s4, paddingVertical: 0, textAlign: 'center' },
}));
