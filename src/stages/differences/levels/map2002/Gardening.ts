import {
  all,
  backOut,
  call,
  delay,
  destroySelf,
  easeIn,
  fadeOut,
  moveTo,
  Node,
  on,
  put,
  rotateTo,
  scaleTo,
  seq,
} from '@/engine';
import type { EventTouchEx } from '@/framework';
import { animate, appear, figureOf, hush, overlaps, vanish } from '@/level/kit';
import {
  type DifferencesLevel,
  dragTogether,
  type Pair,
  soundOnce,
  uproot,
} from '@/stages/differences/kit';

const GROW_SOUND = 120;
/** Pixels upwards that pull a plant out. */
const PULL = 30;
/** Degrees between his outstretched arm and what hangs from his hand. */
const GRIP = -100;

/** The boy is given the can and waters the plant until it flowers, unless somebody can't wait and pulls. */
export class Gardening {
  private readonly _boys: Pair;
  private readonly _plants: Pair;
  private readonly _sprays: Pair;
  private _bRipe = false;

  constructor(private readonly _level: DifferencesLevel) {
    this._boys = _level.pair('nodeBoy#');
    this._plants = _level.pair('nodeProp#');
    this._sprays = _level.pair('nodeSha#');
  }

  begin(onCanGiven: () => void): void {
    const cans = this._level.pair('nodeHu#');
    const home = this._level.pair('nodeHuPos#').left;
    this._level.awaitTap(this._plants, { when: () => this._bRipe });
    this._plants.onTouch((event) => this._onTouchPlant(event));
    dragTogether(cans, {
      onDrop: (can) => {
        if (!overlaps(can, this._boys.beside(cans, can))) {
          this._level.chat(this._boys, '浇花归我管！');
          cans.run(() => [moveTo(0.3, home.x, home.y)]);
          return;
        }
        this._handOver(cans);
        if (this._plants.left.isValid) this._grow();
        onCanGiven();
      },
    });
  }

  private _handOver(cans: Pair): void {
    cans.release();
    cans.part('shadow').set({ active: false });
    cans.run((can, side) => {
      const boy = this._boys.both[side];
      const hand = figureOf(boy)!.getAttachedNode('chegngan2').addChild(new Node('hand'));
      hand.angle = GRIP;
      animate(boy, 'chuidizi');
      can.moveInto(hand);
      return [all(moveTo(0.3, 10, 30), rotateTo(0.3, 60))];
    });
  }

  private _grow(): void {
    this._plants.run((plant, side) => {
      const spray = this._sprays.both[side];
      const stages = plant.children;
      const spurt = (stage: number) =>
        seq(
          delay(1),
          vanish(stages[stage - 1]),
          appear(stages[stage]),
          soundOnce(side, GROW_SOUND),
          on(stages[stage], put({ scale: 0 }), scaleTo(0.5, 1).ease(backOut)),
        );
      return [
        delay(0.3),
        appear(spray),
        ...[1, 2, 3].map(spurt),
        vanish(spray),
        // The flower shows only when it can be picked.
        on(plant.find('husk')!, fadeOut(0.5).ease(easeIn(6))),
        call(() => {
          this._bRipe = true;
        }),
      ];
    });
  }

  private _onTouchPlant(event: EventTouchEx): void {
    if (event.isClick() && !this._bRipe) this._level.chat(this._boys, '别催，它害羞！');
    const lifted = event.getLocation().y - event.getStartLocation().y;
    if (event.name !== 'moved' || lifted <= PULL) return;
    this._plants.release();
    this._plants.stop();
    this._plants.run(() => [uproot(), destroySelf()]);
    this._sprays.set({ active: false });
    this._boys.run((boy) => [hush(boy)]);
    this._level.regret('拔苗助长！');
  }
}
