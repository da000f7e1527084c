import { type Action, all, call, jumpTo, type Node, on, seq, tweenFloat } from '@/engine';
import { CustomTween } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import { play } from '@/level/kit/actors/acting';
import { fling } from '@/level/kit/actors/fling';
import { lose, sound } from '@/level/kit/cutscene/steps';
import { GROUND_Y } from '@/level/measures';
import { overlaps } from '@/level/touch/boxes';

const JUMP = { seconds: 0.8, height: 150 };
const THUD_SOUND = 134;

/** The lookout jumps down to his line, through whatever crates are in his way, and his landing hurls the hero off. */
export function pounce(monster: Node, line: Node, crates: Node): Action {
  const level = levelOf(monster);
  const checkBrokenBoxs = () => {
    for (const crate of crates.getComponentsInChildren(GameBoxFall)) {
      if (!crate.bBroken && overlaps(crate.node, monster)) crate.doBroken();
    }
  };
  const jump = jumpTo(JUMP.seconds, line.x + monster.width / 2, GROUND_Y, JUMP.height);
  return seq(
    play(monster, 'jump2_01', 'jump2_02'),
    all(on(monster, jump), tweenFloat(JUMP.seconds, 0, 1, checkBrokenBoxs)),
    call(() => CustomTween.shake1(level.getCameraNode(), 0.02)),
    sound(THUD_SOUND),
    play(monster, 'idle'),
    fling(level.nodeRole, { seconds: 1.5, pose: 'jump02' }),
    lose(1.2),
  );
}
