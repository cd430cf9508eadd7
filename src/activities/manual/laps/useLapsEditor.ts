/*
 * Keeps the laps editor's working state: the laps, both totals and the list to return to. Each
 * change replaces the list and leaves the old lap objects untouched, which Reset, Undo and the
 * check for changes rely on. The form is read for its starting values and its unit, and is never
 * written here.
 */
import { useEffect, useState } from 'react';

import type { ManualActivityForm } from '@/running/activity/manualForm';
import { createManualActivityLap, lapOf, type ManualActivityLap } from '@/running/activity/manualLaps';
import { shallowEqual } from '@/services/shallowEqual';
import { strings } from '@/text';
import { Toast } from '@/ui/Toast';
import { readShownToast } from '@/ui/Toast/requests';

import { atPace } from '../pace';

/**
 * Checks the type first, so that a toast with some other message stays up.
 */
function withdrawUndo() {
  if (readShownToast()?.type === 'undo') Toast.hide();
}

/** A copy of the form's laps to work on. The totals only guide the runner, and size new laps. */
export function useLapsEditor(activity: ManualActivityForm, toastOffset: number) {
  // State without a setter keeps the laps of the first render, even if the form changes later.
  const [opening] = useState(activity.laps);
  const [laps, setLaps] = useState(opening);
  const [totalDistance, setTotalDistance] = useState(activity.distance);
  const [totalDuration, setTotalDuration] = useState(activity.duration);

  // Runs as the cleanup on unmount, as Undo has no list to restore once the editor is closed.
  useEffect(() => withdrawUndo, []);

  const changeLap = (index: number, change: (lap: ManualActivityLap) => ManualActivityLap) =>
    setLaps((current) => current.map((lap, at) => (at === index ? change(lap) : lap)));

  function deleteLap(index: number) {
    const deleted = laps.slice(index, index + 1);
    setLaps(laps.filter((_, at) => at !== index));
    withdrawUndo();
    Toast.show({
      type: 'undo',
      text1: strings.createManualActivity.activityDetailsScreen.deleteLap,
      position: 'bottom',
      bottomOffset: toastOffset,
      // Deleting A from [A, B] and editing B to C gives [A, C] on Undo. The check by identity
      // prevents a second A when Reset has already restored it.
      onPress: () => {
        // Only this lap: the others may have been edited since.
        setLaps((now) => (now.includes(deleted[0]!) ? now : [...now.slice(0, index), ...deleted, ...now.slice(index)]));
        withdrawUndo();
      },
    });
  }

  return {
    laps,
    totalDistance,
    totalDuration,
    isChanged: laps.length !== opening.length || laps.some((lap, index) => !shallowEqual(lap, opening[index])),
    deleteLap,
    createNewLap: () =>
      setLaps([...laps, createManualActivityLap({ currentLaps: laps, totalDistance, totalDuration })]),
    // The totals stay as they were set; only laps are restored.
    reset() {
      withdrawUndo();
      setLaps(opening);
    },
    /** Without an index these two set the total. */
    updateDistance: (index: number | undefined, meters: number) =>
      index === undefined ? setTotalDistance(meters) : changeLap(index, (lap) => lapOf(meters, lap.totalTime)),
    // A new time keeps the distance, just as a new distance keeps the time.
    updateDuration: (index: number | undefined, seconds: number) =>
      index === undefined ? setTotalDuration(seconds) : changeLap(index, (lap) => lapOf(lap.distance, seconds)),
    updatePace: (index: number, pace: number) => changeLap(index, (lap) => atPace(lap.distance, pace, activity.uom)),
  };
}
