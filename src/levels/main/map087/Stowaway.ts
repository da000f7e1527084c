import type { Node } from '@/engine';
import {
  animate,
  cutScene,
  type Draggable,
  dragAndDrop,
  isSpeaking,
  Lively,
  Speech,
  say,
  setBodily,
  TRIED,
  wobble,
} from '@/level/kit';
import { STRIKE_SOUND, stick } from '@/sets/guns';
import { mgrSound } from '@/shell/sound/mgrSound';

/** From the shot to the monster while he hangs on it, and from the monster to the shot once he has dropped. */
const HANGS = { x: 60, y: -20 };
const ON_HIS_HEAD = { x: 30, y: 60 };
/** Where the shot may be carried: he comes down on open ground. */
const BOUNDS = { left: -200, right: 380, bottom: -50, top: 260 };
/** Between the two rows. */
const CLEAR_OF_THE_BALLOONS = { at: { x: 86, y: -18 }, toThe: 'right' } as const;
/** He has it on his head. */
const OVER_THE_SHOT = { at: { x: 30, y: 110 }, hold: 1.8 };
const POP_OUT_SOUND = 265;

interface Parts {
  balloon: Node;
  face: Node;
  monster: Node;
  figure: Node;
  onOut: () => void;
}

/** The monster in the balloon. Shots stick to him, and by the latest of them he can be pulled out. */
export class Stowaway {
  /** The pulling has begun: his balloon is an ordinary one. */
  _bCanMoved = false;

  private readonly touchBullet: Node[] = [];
  private _drag: Draggable | null = null;

  constructor(private readonly _parts: Parts) {
    const { balloon, face } = _parts;
    for (const node of [balloon, ...face.children]) node.on(TRIED, () => this._taunt());
  }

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
        this._say('别碰，吸着我头皮呢！');
      },
      onStart: () => this._comeOut(),
      onMove: () => this._parts.monster.setPosition(shot.x + HANGS.x, shot.y + HANGS.y),
      onMiss: () => this._drop(shot),
    });
    this._taunt();
  }

  /** The balloon has burst: only the shot on his head is left. */
  dropSpareShots(): void {
    for (const shot of this.touchBullet.slice(0, -1)) shot.destroy();
  }

  private _taunt(): void {
    this._say('有我在，打不破！');
  }

  private _say(line: string): void {
    const { face } = this._parts;
    if (this._bCanMoved || isSpeaking(face)) return;
    cutScene(face.parent!, say(face, line, { ...CLEAR_OF_THE_BALLOONS, hold: 1.4 }));
  }

  private _comeOut(): void {
    const { face, monster } = this._parts;
    this._bCanMoved = true;
    face.removeComponent(Speech);
    face.active = false;
    monster.active = true;
    mgrSound.play(POP_OUT_SOUND);
    this._parts.onOut();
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
    cutScene(monster.parent!, say(monster, '我的球，\n还给我……', OVER_THE_SHOT));
  }
}
