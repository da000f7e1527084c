/*
 * Lays out a night street: a house with a figure at each of two windows, a loudspeaker at the
 * right, and a cable from it to the scene's stop button. The speaker itself only answers that the
 * switch is elsewhere. The map050 class then shows or hides the noise and the sleep sign by the
 * game's volume.
 */
import { Graphics, ref, Sprite } from '@/engine';
import {
  AnswersTry,
  ExitDoor,
  Figure,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Plant,
  Retort,
  Title,
} from '@/level/kit';
import { House, Loudspeaker, Noise, WINDOWS } from '@/sets/noise';
import { Cable } from './Cable';
import { Complaints } from './map050.aside';

/**
 * Speaker and noise share it, or the sound would seem to come from somewhere else.
 */
const SPEAKER_X = 270;
const HOUSE_X = -170;
/**
 * Both figures stand 38 px below the windows' y, at equal distances from the middle of the house.
 */
const SILL = WINDOWS.y - 38;

export const map050 = (
  <Level name="map050" place="night" mirrored>
    <Title text="深夜扰民" x={-40} y={215} />
    <House x={HOUSE_X}>
      <Figure who="monsterSmall" x={-WINDOWS.x} y={SILL} animation="wuerduo" />
      <Figure
        name="neighbour"
        who="neighbour"
        x={WINDOWS.x}
        y={SILL}
        scale={0.8}
        animation="maren_idle"
      />
    </House>
    <node name="CC_nodeSleep" x={HOUSE_X + 125} y={75} active={false}>
      <Sprite path="2d/game/effect/sleep" />
      <Lively bob={6} />
    </node>
    <Ground name="CC_nodeGroud" />
    <Plant kind="bush" x={HOUSE_X} scale={0.9} />
    <Loudspeaker x={SPEAKER_X}>
      <AnswersTry />
      <Retort line="开关不在音箱上" by={ref('CC_nodeRole')} />
      <node y={130}>
        <Graphics />
        <Cable />
      </node>
    </Loudspeaker>
    <ExitDoor x={420} />
    <Noise x={SPEAKER_X} />
    <LastWord
      line={'嘘……赢了\n也小点声！'}
      by={ref('CC_nodeSpeaker')}
      how={{ at: { x: -40, y: 40 }, toThe: 'left' }}
    />
    <Hero x={-370} />
    <Complaints />
  </Level>
);
