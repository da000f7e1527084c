import { type Action, delay, forever, type Node, type PrefabElement, seq } from '@/engine';
import { HARMS } from '@/level/harms';
import {
  carry,
  cutScene,
  Figure,
  face,
  fight,
  fling,
  GROUND_Y,
  Ground,
  getUp,
  Hero,
  hold,
  hopTo,
  knockDown,
  Level,
  type PlaceName,
  Prop,
  putDown,
  relax,
  say,
  seat,
  takeOff,
  unseat,
  walkTo,
  warn,
  wear,
} from '@/level/kit';
import { Furniture } from '@/level/kit/rooms';
import { Caption } from '@/shell/debug/Frame';
import { LevelStand } from '../kit/LevelStand';

const NOTES = {
  '-330': 'say  warn  walkTo',
  '-40': 'carry  putDown',
  230: 'wear  hold  takeOff',
  500: 'seat  unseat',
  760: 'knockDown  getUp',
  1040: 'fight  fling',
  1600: Object.keys(HARMS).join('          '),
};

/** Little plays, each over and over. */
export class TestKitActors extends LevelStand {
  override length = 1500;

  override makeLevel(place: PlaceName): PrefabElement {
    return (
      <Level name="TestKitActors" title="演员" place={place} open entry={false}>
        <Ground to={2400} />
        <Figure who="girl" x={-440} />
        <Figure who="worker" x={-80} />
        <Prop picture="barrel" x={20} scale={0.7} />
        <Figure who="customer" x={180} />
        <Prop picture="pot" x={320} scale={0.7} />
        <Prop picture="rose" x={110} scale={0.7} />
        <Furniture name="sofa" kind="sofa" x={530} />
        <Figure who="neighbour" x={410} />
        <Figure who="guard" x={760} />
        <Figure who="monster" x={1000} />
        <Figure who="thief" x={1080} facesLeft />
        {Object.values(HARMS).map((animation, i) => (
          <Figure who="quibbet" animation={animation} x={1300 + 120 * i} />
        ))}
        {Object.entries(NOTES).map(([x, text]) => (
          <Caption text={text} x={Number(x)} y={-150} size={18} />
        ))}
        <Hero x={-200} bottomLimit={-1} />
      </Level>
    );
  }

  override onLevelShown(level: Node): void {
    const the = (name: string) => level.find(name)!;
    const again = (...steps: Action[]) => cutScene(level, forever(seq(...steps, delay(1))));
    const [girl, worker, customer] = [the('girl'), the('worker'), the('customer')];
    const [neighbour, guard, thief] = [the('neighbour'), the('guard'), the('thief')];
    const picture = { picture: '2d/game/common/key' };
    again(
      say(girl, ['今天的天气真好，我们一起出去玩吧！', picture]),
      warn(girl),
      walkTo(girl, -280),
      walkTo(girl, -440, { gait: 'run', speed: 400 }),
      face(girl, 'right'),
    );
    again(
      carry(worker, the('barrel')),
      delay(1),
      putDown(the('barrel'), level, { x: 20, y: GROUND_Y }),
    );
    again(
      hold(customer, the('rose')),
      wear(customer, the('pot'), 'maozi'),
      delay(1),
      takeOff(customer, 'maozi'),
    );
    again(
      seat(neighbour, the('sofa'), { y: 40 }),
      delay(1),
      unseat(neighbour, { x: 410, y: GROUND_Y }),
    );
    again(knockDown(guard), delay(2), getUp(guard));
    again(
      fight([the('monster'), thief], { sound: null }),
      fling(thief, { by: { x: 200, y: 500 }, sound: null }),
      delay(1),
      hopTo(thief, level, { x: 1080, y: GROUND_Y }),
      relax(thief),
    );
  }
}
