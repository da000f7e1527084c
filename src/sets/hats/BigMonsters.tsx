import { type Action, all, call, delay, type Node, on, seq, tweenTo } from '@/engine';
import { CustomTween } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';
import { appear, lose } from '@/level/kit/cutscene/steps';
import { Picture } from '@/level/kit/things/Picture';
import { GROUND_Y } from '@/level/measures';

const PLACES = [-390, -190, 10, 210, 410];
/** Seconds of a fall, and from one to the next. */
const FALL = { seconds: 0.3, gap: 0.1 };

/** The big brothers of the furball under the hat wait above the screen, unseen where a square one shows more. */
export const BigMonsters = () => (
  <node name="CC_nodeBigMonsters" y={420}>
    {PLACES.map((x) => (
      <Picture path="2d/game/hats/monsterBig" x={x} anchorY={0} active={false} />
    ))}
  </node>
);

/** They come down one after another, and that is the end. */
export function crush(row: Node): Action {
  const falls = row.children.map((monster, i) =>
    on(monster, delay(FALL.gap * i), tweenTo(FALL.seconds, { y: GROUND_Y - row.y })),
  );
  const cameraShake = call(() => CustomTween.shake1(levelOf(row).getCameraNode()));
  return seq(
    appear(...row.children),
    all(...falls, seq(delay(FALL.seconds), cameraShake)),
    lose(0.1, 'crush'),
  );
}
