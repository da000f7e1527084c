import {
  type Action,
  all,
  backIn,
  backInOut,
  call,
  delay,
  instantiate,
  type Node,
  on,
  seq,
  tweenTo,
} from '@/engine';
import { appear, vanish } from '@/level/kit';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { mgrSound } from '@/shell/sound/mgrSound';
import { bomb, SAUCER, scorch } from './machines';

/** Seconds from one saucer to the next. */
const STAGGER = 0.2;
const BLAST_SOUND = 209;

/** One after another the saucers swoop down, let go of their bombs and climb back. */
export const bombingRun = (level: Node): Action =>
  all(
    ...[1, 2, 3, 4].map((number, i) => {
      const saucer = level.find(`CC_nodeFeidie${number}`)!;
      const load = level.find(`CC_nodeBoomPos${number}`)!;
      return seq(
        delay(STAGGER * i),
        on(saucer, tweenTo(1, { y: SAUCER.low }).ease(backInOut)),
        call(() => void (level.addChild(instantiate(bomb)).worldPosition = load.worldPosition)),
        vanish(load),
        on(saucer, tweenTo(1, { y: SAUCER.waiting }).ease(backIn)),
        appear(load),
      );
    }),
  );

/** It leaves its mark on that piece of ground. */
export function explode(dropped: Node, ground: Node): void {
  const { x, y } = dropped.worldPosition;
  mgrSound.play(BLAST_SOUND);
  playSpineOnce('explosion', x, y, 1, dropped.parent!);
  ground.addChild(instantiate(scorch)).x = ground.convertToNodeSpaceAR({ x, y }).x;
  dropped.destroy();
}
