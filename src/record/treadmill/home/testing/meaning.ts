/** What a person on a belt means, told by nothing but what they see and press. Km/h and milliseconds. */

export interface PlannedStep {
  name: string;
  kind: 'easy' | 'hard' | 'rest';
  speed: number;
}

export interface Belt {
  speed: number;
  /** What it is on its way to; 0 unless it runs. */
  aim: number;
  /** The machine can't go slower. */
  slowest: number;
}

const PAUSE_SPEED = 1;
/** So long a belt that stood keeps its lowest speed: the runner has yet to step onto it. */
const SETTING_OFF_MS = 5000;
/** After a longer pause somebody else may press Start at the console. */
const LONG_PAUSE_MS = 60_000;
/** A press is no reason any more for what a belt does so much later. */
const PRESS_COUNTS_MS = 12_000;
/** "Resume" takes the place of "Pause" under the finger: a second tap within this time meant the first button. */
const SLIP_MS = 1000;
const TAP = 0.1;

export function createMeaning(steps: readonly PlannedStep[], freeRunSpeed: number) {
  /** By a step's name: what the runner or the console last made of such a step. */
  const chosen = new Map<string, number>();
  let step: PlannedStep | undefined;
  /** The fastest that the step in progress may be. "Resume" returns to it. */
  let pace = 0;
  let pause: { speed: number; since: number; isRaised?: boolean } | undefined = { speed: 0, since: Infinity };
  let askedToRun = -Infinity;
  let wentOnAt = -Infinity;
  let settingOff: { until: number; speed: number } | undefined;
  /** No step makes the belt faster than this until the runner says so in the app. */
  let held: { speed: number; by: 'console' | 'link' } | undefined;
  /** The last tap on "faster": the next one adds to it, though the machine may not have answered yet. */
  let added = 0;
  /** The run goes on without the machine. */
  let alone: { speed: number } | undefined;
  let isOver = false;

  /** What was lowered stays lowered for such a step. */
  const limitOf = (next: PlannedStep) => chosen.get(next.name) ?? next.speed;

  function choose(speed: number) {
    pace = speed;
    added = 0;
    if (step) chosen.set(step.name, speed);
  }

  const isSettingOff = (now: number) => !!settingOff && now < settingOff.until;
  /** The run's speed is still to come, also after "Resume" on a belt as slow as in the pause. "Slower" says nothing of it. */
  const isWaiting = (now: number, { aim }: Belt) =>
    isSettingOff(now) || (aim <= PAUSE_SPEED && now - wentOnAt < SETTING_OFF_MS);

  const meaning = {
    /** The fastest that is meant at this moment, and why. */
    most(now: number): { speed: number; why: string } {
      if (isOver) return { speed: 0, why: 'finished' };
      if (alone) return { speed: alone.speed, why: 'without the app' };
      const limits = [pause ? { speed: pause.speed, why: 'paused' } : { speed: pace, why: step?.name ?? 'no step' }];
      if (held) limits.push({ speed: held.speed, why: `until a press, as after the ${held.by}` });
      if (settingOff && isSettingOff(now) && !pause) limits.push({ speed: settingOff.speed, why: 'setting off' });
      return limits.reduce((least, each) => (each.speed < least.speed ? each : least));
    },
    isOver: () => isOver,

    pauses(now: number, { speed, aim, slowest }: Belt) {
      if (alone) alone.speed = 0;
      const slow = aim && Math.max(slowest, Math.min(PAUSE_SPEED, speed));
      pause = { speed: Math.min(pause?.speed ?? Infinity, slow), since: pause?.since ?? now };
      askedToRun = -Infinity;
    },

    /** `shownFor`: how long the button has said so. */
    resumes(now: number, shownFor = Infinity) {
      if (shownFor < SLIP_MS) return;
      askedToRun = now;
      held = undefined;
    },

    cancelsStart() {
      pause = { speed: 0, since: Infinity };
      askedToRun = -Infinity;
    },

    /** The press that began the countdown counts until its end. */
    countsDown: (now: number) => void (askedToRun = now),

    /** The run is on the screen as running or paused, in this step. A new step is announced there. */
    sees(isRunning: boolean, name: string, now: number, belt: Belt, isLinked: boolean) {
      if (!isRunning && !pause) meaning.pauses(now, belt);
      if (isRunning && pause && now - askedToRun < PRESS_COUNTS_MS) {
        // What somebody has raised in the pause counts if the belt still runs so, up to the plan.
        const raised = pause.isRaised ? Math.min(pause.speed, belt.aim, step?.speed ?? Infinity) : 0;
        if (raised > pace) choose(raised);
        pause = undefined;
        wentOnAt = now;
      }
      if (step?.name === name) return;
      const next = steps.find((each) => each.name === name);
      // Beyond the last step nothing is planned, so the belt gets no faster. A free run sets off at a walk.
      if (next) pace = next.kind === 'rest' ? Math.min(limitOf(next), pace) : limitOf(next);
      else if (!step && !pace) pace = freeRunSpeed;
      step = next;
      if (held?.by === 'link' && isLinked && isRunning) held = undefined;
    },

    /** Any press shows that it is the runner who stands there. */
    presses: () => void (held?.by === 'console' && (held = undefined)),

    /** Ends the step, and says that the next one may have its speed. */
    laps: () => void (held = undefined),

    /** By a tap, or for as long as the finger rests. It adds to the figure that is seen, which comes late. */
    faster(now: number, belt: Belt, shown: number, heldMs = 0) {
      const { aim } = belt;
      // A belt that stands isn't set off by this.
      if (!aim) return;
      const more = heldMs ? Math.max(0.5, heldMs / 1000) : TAP;
      const speed = Math.max(aim, shown, added) + more;
      if (isSettingOff(now)) settingOff!.speed = speed;
      held = undefined;
      // The step's own speed may still be to come, unless the app has said that it failed.
      const own = isWaiting(now, belt) || aim < pace ? pace + more : pace;
      choose(Math.max(own, speed));
      added = speed;
    },

    /** Slower than it is, and than it would become. */
    slower(now: number, { speed, aim, slowest }: Belt, shown: number) {
      if (!aim) return;
      // One that is slower than was meant, as after a refusal, is slowed from what is seen.
      const from = pace > speed ? Math.max(speed, shown) : Math.min(speed, aim);
      if (isSettingOff(now)) settingOff!.speed = Math.min(settingOff!.speed, aim);
      held = undefined;
      choose(Math.max(slowest, Math.min(pace, from) - TAP));
    },

    /** The finger has left "+" or "−": from here on nothing is added. */
    letsGo: () => void (added = 0),

    /** What was set at the console is meant, whatever the app has been told. */
    setsAtConsole(now: number, before: Belt, aim: number) {
      // As little may be the machine's own rounding.
      if (Math.abs(aim - before.aim) < 0.25) return;
      // So slow is a belt that was only started: nobody has chosen that.
      const isChosen = aim > 2 || !isSettingOff(now);
      if (alone) alone.speed = aim;
      if (held) held.speed = aim;
      if (isSettingOff(now)) settingOff!.speed = aim;
      // Without its link a belt runs on under the pause, and somebody on it.
      const isRun = !pause || (held?.by === 'link' && before.aim > PAUSE_SPEED);
      if (pause) {
        pause.isRaised ||= isChosen && aim > before.aim;
        pause.speed = aim > before.aim ? aim : Math.min(pause.speed, aim);
      }
      // "Faster" on a belt that hasn't got to its speed lowers nothing.
      if (isRun && aim < before.aim && isChosen && !pause && !isWaiting(now, before)) choose(aim);
      else if (isRun && aim > Math.max(before.aim, pace)) {
        if (isChosen) choose(aim);
        else pace = aim;
      }
    },

    startsAtConsole(now: number, { slowest }: Belt) {
      askedToRun = now;
      if (alone) alone.speed = slowest;
      if (held?.by === 'link') held = undefined;
      if (pause && now - pause.since >= LONG_PAUSE_MS) held = { speed: slowest, by: 'console' };
    },

    haltsAtConsole(now: number) {
      if (alone) alone.speed = 0;
      meaning.pauses(now, { speed: 0, aim: 0, slowest: 0 });
    },

    /** A belt that stood runs. Says whether anybody has asked for that. */
    setsOff(now: number, { slowest }: Belt) {
      settingOff = { until: now + SETTING_OFF_MS, speed: slowest };
      for (const limit of [pause, held]) if (limit) limit.speed = Math.max(limit.speed, slowest);
      return now - askedToRun < PRESS_COUNTS_MS;
    },

    /** Onto another machine, which the app has started. */
    stepsOver: () => void (held = undefined),

    /** Neither a link that is back nor an alert that is closed makes the belt faster. */
    losesLink: ({ aim }: Belt) => void (held ??= { speed: aim, by: 'link' }),
    goesOnAlone: ({ aim }: Belt) => void (alone = { speed: aim }),
    finishes: () => void (isOver = true),
  };
  return meaning;
}
