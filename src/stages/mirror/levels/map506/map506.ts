import { type Action, forever, meanwhile, type Node, on, rotateBy, seq } from '@/engine';
import { bind, bindSeries } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  changeLook,
  cutScene,
  type Draggable,
  dragAndDrop,
  fling,
  hit,
  lockHero,
  lose,
  pose,
  remark,
  wobble,
} from '@/level/kit';
import { mgrGame } from '@/level/mgrGame';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { mgrSound } from '@/shell/sound/mgrSound';
import { addCopy } from '@/stages/mirror/kit';
import { charge, puffOut, raid } from './hazards';

const SOUND = { bump: 108, bomb: 209 };
/** Where a tile may be taken: he can always walk under it, and the finger can always get it back. */
const REACH = { left: -470, right: 470, bottom: 10, top: 185 };

/** 密码是？ No coins here: each block, pulled down and bumped, lets something loose. The code is how many. */
export class map506 extends mapBase {
  nodePassword = bindSeries();
  nodeMonster = bind();
  nodeMonsterSprite = bind();
  nodeMonster2 = bind();
  nodeMonsterPos = bind();
  nodeFeidie = bindSeries();
  nodeBoomPos = bindSeries();
  nodeBoomPrefab = bind();
  nodeBZ = bind();
  nodeGround = bind();
  nodeWH = bind();

  /** The tiles that have not been bumped. */
  private readonly _unlocked = new Map<Node, Draggable>();
  private _bHit = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgRunDown,
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
      [GameMsgStrs[GameMsgIds.passwordDialog]]: this.onMsgAsked,
    });
  }

  init(): void {
    for (const tile of this.nodePassword) {
      const onTap = () => {
        wobble(tile);
        remark(this.nodeRole, '砖块好像是松的……');
      };
      // Once loose, it comes along at once.
      const onStart = () => (drag.rules.threshold = 0);
      const drag = dragAndDrop(tile, {
        threshold: 50,
        bounds: REACH,
        miss: 'stay',
        onTap,
        onStart,
      });
      this._unlocked.set(tile, drag);
    }
  }

  /** He waits at the door; running past it he would be asked again on his way back. */
  onMsgAsked(): void {
    this.controls.releaseAll();
  }

  // --- the tiles

  onMsgGameMap1(payload?: TriggerPayload): void {
    const tile = payload!.selfCollider!.node;
    const drag = this._unlocked.get(tile);
    if (!drag || !mgrGame.isAtBottom(tile, this.nodeRole)) return;
    this._unlocked.delete(tile);
    drag.destroy();
    changeLook(tile);
    mgrSound.play(SOUND.bump);
    cutScene(this, this._hazardOf(this.nodePassword.indexOf(tile) + 1));
  }

  private _hazardOf(place: number): Action {
    const run = (runner: Node) => charge(runner, this.nodeMonsterPos, 2 * this._role.moveSpeed1);
    const roll = on(this.nodeMonsterSprite, forever(rotateBy(0.3, 360)));
    if (place === 1) return seq(meanwhile(roll), run(this.nodeMonster));
    if (place === 2) return run(this.nodeMonster2);
    if (place === 3) return raid(this.nodeFeidie, this.nodeBoomPos, this.nodeBoomPrefab);
    return puffOut(this.nodeWH);
  }

  // --- what they let loose

  onMsgRunDown(): void {
    this._perish(hit(this.nodeRole), fling(this.nodeRole));
  }

  /** A bomb has touched something. */
  onMsgGameBoxFall(payload: object): void {
    const { selfCollider, otherCollider } = payload as Required<TriggerPayload>;
    const [bomb, touched] = [selfCollider.node, otherCollider.node];
    if (touched !== this.nodeGround && touched !== this.nodeRole) return;
    this._explode(bomb);
    if (touched === this.nodeRole) this._perish(pose(this.nodeRole, 'burnt'));
  }

  private _explode(bomb: Node): void {
    const { x, y } = bomb.worldPosition;
    addCopy(this.nodeBZ, { x: bomb.x });
    playSpineOnce('explosion', x, y);
    mgrSound.play(SOUND.bomb);
    bomb.destroy();
  }

  private _perish(...steps: Action[]): void {
    if (this._bHit) return;
    this._bHit = true;
    cutScene(this, lockHero(), ...steps, lose(0.8));
  }
}
