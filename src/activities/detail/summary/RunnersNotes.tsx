/*
 * Shows the runner's own additions as titled sections, or as a row with a plus where one is
 * missing and can be added from here. A missing description gets no such row, a missing note leads
 * to the note modal, and the shoe part appears only for kinds of runs. A shoe picked in the modal
 * goes through updateActivityShoe to the server, and the shoe shown is the one in the activity,
 * not a copy in local state.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Shoe, type UnitOfMeasurementV2, useUpdateActivityMutation } from '@/api';
import { isRunActivityType } from '@/running/activity/kinds';
import { ShoeCard } from '@/running/shoes/ShoeCard';
import { ShoeSelectionModal } from '@/running/shoes/ShoeSelectionModal';
import { navigateTo } from '@/services/navigation';
import { ROUTE_ACTIVITY_NOTE_MODAL } from '@/services/routes';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

import { activitySummaryScreenTestIDs as testIDs } from '../testIDs';
import type { FullActivity } from './activityFacts';

interface RunnersNotesProps {
  activity: FullActivity;
  /**
   * Only the shoe card needs it.
   */
  unit: UnitOfMeasurementV2;
}

/** What the runner adds to an activity: description, private note and shoe. */
export function RunnersNotes({ activity, unit }: RunnersNotesProps) {
  const navigation = useNavigation();
  const { id, type, description, privateNote } = activity;
  const texts = strings.activitySummary;
  // An empty description has to become false, or the empty string itself would be handed to React
  // Native as a child. The note needs no such step, since null and an empty text both take the
  // branch with the row.
  return (
    <>
      {!!description && (
        <Section title={texts.description}>
          <Paragraph text={description} testID={testIDs.description} />
        </Section>
      )}
      {privateNote ? (
        <Section title={texts.privateNotes}>
          <Paragraph text={privateNote} testID={testIDs.notes} />
        </Section>
      ) : (
        <AddRow
          title={texts.privateNotes}
          onPress={() => navigateTo(navigation, ROUTE_ACTIVITY_NOTE_MODAL, { activityId: id })}
          testID={testIDs.addNotesButton}
        />
      )}
      {isRunActivityType(type) && <WornShoe activity={activity} unit={unit} />}
    </>
  );
}

/**
 * A component of its own, so that the mutation and the state of the modal exist only for runs.
 */
function WornShoe({ activity: { id, shoe }, unit }: RunnersNotesProps) {
  const navigation = useNavigation();
  const [isChoosing, setIsChoosing] = useState(false);
  // The distances of both shoes change.
  const [update] = useUpdateActivityMutation({ refetchQueries: ['GetShoes'], awaitRefetchQueries: true });
  // Shared by the card and the empty row: changing a shoe and adding the first one open the same
  // modal.
  const choose = () => setIsChoosing(true);

  // No argument means that the runner wears none of the listed shoes. Comparing ids covers that
  // too: with no shoe before and none chosen, undefined equals undefined and nothing is sent.
  const updateActivityShoe = async (chosen?: Shoe) => {
    // Taking a shoe off needs an explicit null, because an undefined field would vanish from the
    // JSON and the server would see no change. The promise settles only after the shoe list is
    // fetched again, and a failed update rejects to the caller.
    if (chosen?.id !== shoe?.id) await update({ variables: { input: { id, shoe: chosen?.id ?? null } } });
  };

  return (
    <View>
      {shoe ? (
        <Section title={strings.activitySummary.shoes}>
          <ShoeCard shoe={shoe} unit={unit} onPress={choose} />
        </Section>
      ) : (
        <AddRow title={strings.activitySummary.shoes} onPress={choose} />
      )}
      <ShoeSelectionModal
        isOpen={isChoosing}
        initialShoe={shoe}
        onSelectShoe={updateActivityShoe}
        onClose={() => setIsChoosing(false)}
        navigation={navigation}
      />
    </View>
  );
}

/**
 * Only the title is inset here, not the whole section, so a card among the children can use the
 * full width while plain text brings its own inset.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <AppText type="titleSm" role="heading" style={styles.inset}>
      {title}
    </AppText>
    {children}
  </View>
);

/**
 * The top margin doubles the section's gap, which puts text as far from the title as a card that
 * has a shadow around it.
 */
const Paragraph = ({ text, testID }: { text: string; testID: string }) => (
  <AppText type="bodyMd" testID={testID} style={[styles.inset, styles.paragraph]}>
    {text}
  </AppText>
);

/**
 * Everything but the title goes on to the touchable. The row has no vertical padding, so the hit
 * slop gives the finger more than the height of a line of text.
 */
function AddRow({ title, ...touchableProps }: { title: string; onPress: () => void; testID?: string }) {
  const { codBlack } = useThemeColors();
  return (
    <AppTouchable {...touchableProps} hitSlop={HIT_SLOP.s12} style={[styles.inset, styles.row]}>
      <AppText type="titleSm">{title}</AppText>
      <Icon name="plus" color={codBlack} />
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  // A card's shadow takes as much room again.
  section: { gap: SPACING.s8 },
  paragraph: { marginTop: SPACING.s8 },
  inset: { paddingHorizontal: SPACING.s8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
