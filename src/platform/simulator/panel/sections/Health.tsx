import { Choice, Section, Switch } from '../controls';
import type { Phone } from '../usePhone';

/** Apple's store on iOS, and what stands in its place on Android. */
export const Health = ({ device, health, healthConnect, phone }: Phone) => (
  <Section title={phone.platform === 'android' ? 'Health Connect' : 'Apple Health'}>
    {phone.platform === 'android' ? (
      <>
        <Choice
          label="It is"
          value={healthConnect.availability}
          options={['available', 'needsUpdate', 'unavailable']}
          onChange={(availability) => device.healthConnect.set({ availability })}
        />
        <Choice
          label="Asked, the runner ticks"
          value={healthConnect.allows}
          options={['all', 'some', 'none']}
          onChange={(allows) => device.healthConnect.set({ allows })}
        />
        <Switch
          label="It can start"
          isOn={healthConnect.canStart}
          onChange={(canStart) => device.healthConnect.set({ canStart })}
        />
      </>
    ) : (
      <>
        <p>{health.runs.length} runs of other apps in the store</p>
        <div className="buttons">
          <button onClick={() => device.healthStore.addRun()}>The watch saves a run</button>
          <button onClick={() => device.healthStore.addRun({ isIndoor: true })}>An indoor run</button>
          <button onClick={() => device.healthStore.addRun({ daysAgo: 8 })}>One of last week</button>
          <button onClick={() => device.healthStore.addRun({ source: 'com.example.runs' })}>One of another app</button>
        </div>
        <Switch
          label="The phone is locked"
          isOn={health.isLocked}
          onChange={(isLocked) => device.healthStore.set({ isLocked })}
        />
        <Switch
          label="Kelvo may read"
          isOn={health.allowsReading}
          onChange={(allowsReading) => device.healthStore.set({ allowsReading })}
        />
        <Switch
          label="Kelvo may save"
          isOn={health.allowsWriting}
          onChange={(allowsWriting) => device.healthStore.set({ allowsWriting })}
        />
      </>
    )}
  </Section>
);
