import type { Node } from '@/engine';
import {
  animate,
  type Draggable,
  dragAndDrop,
  Lively,
  remark,
  type Saying,
  setBodily,
  wobble,
} from '@/level/kit';
import { STRIKE_SOUND, stick } from '@/sets/guns';
import { mgrSound } from '@/shell/sound/mgrSound';

/** From the shot to the monster while he hangs on it, and from the monster to the shot once he has dropped. */
const HANGS = { x: 60, y: -20 };
const ON_HIS_HEAD = { x: 30, y: 60 };
/** Where the shot may be carried: he comes down on open ground. */
const BOUNDS = { left: -200, right: 380, bottom: -50, top: 260 };
const POP_OUT_SOUND = 265;

export const TAUNT = '有我在，打不破！';
/** Between the two rows. */
export const CLEAR_OF_THE_BALLOONS: Saying = { at: { x: 86, y: -18 }, toThe: 'right' };

interface Parts {
  face: Node;
  monster: Node;
  figure: Node;
}

/** The monster in the balloon. Shots stick to him, and by the latest of them he can be pulled out. */
export class Stowaway {
  /** The pulling has begun: his balloon is an ordinary one. */
  _bCanMoved = false;

  private readonly touchBullet: Node[] = [];
  private _drag: Draggable | null = null;

  constructor(private readonly _parts: Parts) {}

  catch(shot: Node): void {
    stick(shot);
    mgrSound.play(STRIKE_SOUND);
    this.touchBullet.at(-1)?.children[0].removeComponent(Lively);
    this.touchBullet.push(shot);
    shot.children[0].addComponent(Lively, { sway: 7, period: 0.5 });
    shot.setContentSize(110, 90);
    this._drag?.destroy();
    this._drag = dragAndDrop(shot, {
      threshold: 50,
      bounds: BOUNDS,
      miss: 'stay',
      onTap: () => {
        wobble(shot);
        remark(this._parts.face, '别碰，吸着我头皮呢！', 1.4, CLEAR_OF_THE_BALLOONS);
      },
      onStart: () => this._comeOut(),
      onMove: () => this._parts.monster.setPosition(shot.x + HANGS.x, shot.y + HANGS.y),
      onMiss: () => this._drop(shot),
    });
    remark(this._parts.face, TAUNT, 1.4, CLEAR_OF_THE_BALLOONS);
  }

  /** The balloon has burst: only the shot on his head is left. */
  dropSpareShots(): void {
    for (const shot of this.touchBullet.slice(0, -1)) shot.destroy();
  }

  private _comeOut(): void {
    const { face, monster } = this._parts;
    this._bCanMoved = true;
    face.active = false;
    monster.active = true;
    mgrSound.play(POP_OUT_SOUND);
  }

  private _drop(shot: Node): void {
    const { monster, figure } = this._parts;
    this._drag?.destroy();
    monster.setPosition(shot.x + HANGS.x, shot.y + HANGS.y);
    shot.parent = monster;
    shot.position = ON_HIS_HEAD;
    shot.angle = -90;
    figure.angle = 0;
    animate(monster, 'dismayed');
    setBodily(monster, true);
  }
}
