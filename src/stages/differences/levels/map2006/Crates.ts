import {
  type Action,
  all,
  call,
  cubicIn,
  destroySelf,
  fadeOut,
  moveBy,
  moveTo,
  type Node,
  on,
  scaleTo,
  seq,
} from '@/engine';
import { Tools } from '@/framework';
import { knockDown, overlaps, puff, remark, vanish } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { type DifferencesLevel, dragTogether, type Pair } from '@/stages/differences/kit';

const LOCK_SOUND = 271;
const CONTENTS = ['b08', 'b10', 'b16', 'b17', 'b18', 'b21'];
/** Pixels down to the ground, and to the hero's head. */
const FALL = { ground: 270, head: 200 };
/** Height of the ground among the prizes. */
const FLOOR = -90;

/** Locked crates under the roof. A key lets one fall: two hold odds and ends, the third hangs over the hero. */
export class Crates {
  /** Those still hanging; of two that a key touches, the first takes it. */
  private _hanging: Pair[];
  private readonly _trap: Pair;

  constructor(
    private readonly _level: DifferencesLevel,
    private readonly _onTrapped: () => void,
  ) {
    this._hanging = [2, 3, 1].map((crate) => _level.pair(`nodeBox#_${crate}`));
    this._trap = this._hanging[2];
  }

  /** These keys can be brought to a crate. */
  admit(keys: Pair): void {
    const home = keys.left.position;
    dragTogether(keys, {
      onDrop: (key) => {
        const crates = this._hanging.find((each) => overlaps(key, each.beside(keys, key)));
        if (crates) this._unlock(crates, keys);
        else keys.run(() => [moveTo(0.3, home.x, home.y)]);
      },
    });
  }

  private _unlock(crates: Pair, keys: Pair): void {
    const content = `2d/ui/map/${Tools.randomArr(CONTENTS)}`;
    this._hanging = this._hanging.filter((each) => each !== crates);
    keys.release();
    mgrSound.play(LOCK_SOUND);
    crates.run((crate, side) => {
      const key = keys.both[side];
      const lock = key.parent!.convertToNodeSpaceAR(crate.worldPosition);
      return [
        on(key, all(moveTo(0.3, lock.x, lock.y), scaleTo(0.3, 0))),
        on(crate.find('rope')!, fadeOut(0.3)),
        call(() => key.destroy()),
        crates === this._trap ? this._fallOnHero(crate, side) : this._burst(crate, side, content),
      ];
    });
  }

  private _burst(crate: Node, side: number, picture: string): Action {
    const spill = () => {
      const layer = this._level.pair('nodeItems#').both[side];
      const content = layer.addChild(mgrDirector.createSpriteNode(picture), -1, 'content');
      content.anchorY = 0;
      content.scale = 0.7;
      content.setPosition(crate.x, FLOOR);
      puff(crate, crate.worldPosition);
      remark(this._level.heroes.both[side], '就这？');
    };
    return seq(moveBy(1, 0, -FALL.ground).ease(cubicIn), call(spill), vanish(crate));
  }

  private _fallOnHero(crate: Node, side: number): Action {
    return seq(
      call(() => side === 1 && this._onTrapped()),
      moveBy(1, 0, -FALL.head).ease(cubicIn),
      call(() => puff(crate, crate.convertToWorldSpaceAR({ x: 30, y: -30 }))),
      knockDown(this._level.heroes.both[side], { pop: false }),
      destroySelf(),
    );
  }
}
