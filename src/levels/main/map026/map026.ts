import {
  all,
  call,
  clone,
  delay,
  destroySelf,
  fadeOut,
  forever,
  hide,
  jumpBy,
  jumpTo,
  moveTo,
  type Node,
  on,
  put,
  quadIn,
  Skeleton,
  scaleTo,
  seq,
  show,
} from '@/engine';
import {
  bind,
  type EventTouchEx,
  registerTouchHandler,
  Tools,
  unregisterTouchHandler,
} from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  BESIDE_EXIT,
  type CutScene,
  cutScene,
  GROUND_Y,
  hush,
  lastWord,
  play,
  puff,
  Remarks,
  remark,
  TRIED,
  walkTo,
  wobble,
} from '@/level/kit';
import { rocking, straining } from '@/sets/doubles';
import { throwBack } from '@/sets/unity';
import { mgrSound } from '@/shell/sound/mgrSound';

const DOOR_SOUND = 103;
const WALK_SPEED = 200;
/** Seconds. */
const WORD_FALL = 0.35;
/** Where a double has left the screen. */
const FAR = 700;
/** Where the crowd lands, from the monster's middle, and the seconds for which it cheers. */
const CROWD = [-165, -110, -55, 0, 55, 110];
const CHEER = 1.4;
/** Pixels from the exit at which the last double comes into the card's picture, and stops. */
const LATE = { from: 360, to: 95 };
/** What the monster calls after one guest and the next. */
const MOCKERY = ['就来一个？', '又是一个？', '一盘散沙！\n不懂啥叫团结？'];
/** What it says to one finger and the next. */
const TICKLISH = ['一根手指？\n痒痒的~', '拳头比手指硬，\n懂不懂？', '力量？\n你还差两个字！'];
/** Of the monster's bubble, which would else hide the title. */
const BETWEEN_HORNS = { x: 0, y: 138 };

/**
 * 团结就是力量 As many doubles as he calls out of the door, each goes alone and is lost. What beats the monster is the
 * word itself.
 */
export class map026 extends mapBase {
  node1 = bind();
  nodeLabel = bind();
  nodeMenBegin = bind();
  nodeMenSpineBegin = bind();
  nodeMonster = bind();

  private _bFightMonster = false;
  private readonly _mockery = new Remarks(MOCKERY);
  private readonly _ticklish = new Remarks(TICKLISH);
  private _thrown: CutScene | null = null;
  private _menPlace = { x: 0, y: 0, angle: 0 };

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.node1.active = false;
    const { x, y } = this.nodeMenSpineBegin;
    this._menPlace = { x, y, angle: 0 };
    registerTouchHandler(this.nodeLabel, this.onTouchLabel, this);
    this.nodeMonster.on(TRIED, () => this._say(this._ticklish));
    this.find('labelDesc')!.on(TRIED, () => remark(this.nodeRole, '这半句钉死了，\n挪不动'));
    this._waitForCall();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgHeroAtMonster });
  }

  // --- the door, out of which come doubles

  private _waitForCall(): void {
    this.playMenSpineAni();
    registerTouchHandler(this.nodeMenBegin, this.onTouchMen, this);
  }

  playMenSpineAni(): void {
    this.nodeMenSpineBegin.runAction(forever(seq(straining(), put(this._menPlace))));
  }

  onTouchMen(event: EventTouchEx): void {
    if (event.isPull()) wobble(this.nodeMenSpineBegin);
    if (!event.isClick()) return;
    unregisterTouchHandler(this.nodeMenBegin);
    this.nodeMenSpineBegin.stopAllActions();
    Object.assign(this.nodeMenSpineBegin, this._menPlace);
    mgrSound.play(DOOR_SOUND);
    this._playMen('open', () => this._sendDouble());
  }

  private _playMen(movement: 'open' | 'close', done: () => void): void {
    const men = this.nodeMenSpineBegin.getComponent(Skeleton)!;
    men.setAnimation(movement, false);
    men.setCompleteListener(() => {
      men.setCompleteListener(null);
      done();
    });
  }

  private _sendDouble(): void {
    const { node1, nodeMenBegin, nodeMonster } = this;
    const double = nodeMenBegin.parent!.addChild(clone(node1));
    const edge = nodeMonster.x - nodeMonster.width / 2;
    Object.assign(double, { x: nodeMenBegin.x, y: nodeMenBegin.y + nodeMenBegin.height / 2 });
    double.scale = 0;
    double.active = true;
    double.runAction(
      seq(
        all(jumpTo(0.3, node1.x, node1.y, 20), scaleTo(0.3, 1)),
        delay(0.2),
        call(() => {
          double.getComponentInChildren(Skeleton)!.setAnimation('walk');
          this._playMen('close', () => this._waitForCall());
        }),
        moveTo((edge - node1.x) / WALK_SPEED, edge, node1.y),
        call(() => this._meetMonster(double)),
      ),
    );
  }

  private _meetMonster(double: Node): void {
    if (this._bFightMonster) {
      const way = moveTo((FAR - double.x) / WALK_SPEED, FAR, double.y);
      double.runAction(seq(way, destroySelf()));
      return;
    }
    const { x, y } = double.worldPosition;
    puff(double, { x, y: y + 35 });
    double.destroy();
    this._strike();
  }

  // --- the monster

  onMsgHeroAtMonster(): void {
    if (this._bFightMonster || this._thrown?.isPlaying) return;
    this._thrown = throwBack(this);
    this._strike();
  }

  private _say(remarks: Remarks): void {
    remarks.by(this.nodeMonster, undefined, { at: BETWEEN_HORNS });
  }

  /** Its stamping shakes the one word that isn't fixed to the title. */
  private _strike(): void {
    this.nodeMonster.children[0].runAction(jumpBy(0.3, 0, 0, 24));
    this.nodeLabel.runAction(seq(delay(0.25), ...rocking(3)));
    this._say(this._mockery);
  }

  onTouchLabel(event: EventTouchEx): void {
    const { nodeLabel } = this;
    nodeLabel.stopAllActions();
    if (event.name === 'ended' && !this._bFightMonster) this._letGo();
    if (event.name !== 'moved') return;
    const { x, y } = event.getDelta();
    nodeLabel.setPosition(nodeLabel.x + x, nodeLabel.y + y);
    if (!this._bFightMonster) this._tryFight();
  }

  /** Above the monster it comes down on his head. */
  private _letGo(): void {
    const { nodeLabel: word, nodeMonster: monster } = this;
    const isAbove = Math.abs(word.x - monster.x) < (word.width + monster.width) / 2;
    if (!isAbove) remark(this.nodeRole, '这两个字，分量不轻！');
    else {
      const land = moveTo(WORD_FALL, word.x, monster.y + monster.height).ease(quadIn);
      word.runAction(
        seq(
          land,
          call(() => this._tryFight()),
        ),
      );
    }
  }

  private _tryFight(): void {
    const { nodeLabel, nodeMonster } = this;
    const word = Tools.calcNodeBoundingBoxToWorld(nodeLabel);
    const monster = Tools.calcNodeBoundingBoxToWorld(nodeMonster);
    if (!word.intersects(monster)) return;
    this._bFightMonster = true;
    puff(nodeMonster, word.intersection(monster).center);
    nodeLabel.active = false;
    for (const place of CROWD) this._joinCrowd(nodeMonster.x + place);
    nodeMonster.runAction(seq(hush(nodeMonster), delay(0.2), fadeOut(0.2), hide()));
  }

  /** Out of the word come all who have never gone together. */
  private _joinCrowd(x: number): void {
    const double = this.node1.parent!.addChild(clone(this.node1));
    double.worldPosition = this.nodeLabel.worldPosition;
    cutScene(
      this,
      on(double, put({ scale: 0 }), show(), all(scaleTo(0.4, 1), jumpTo(0.4, x, GROUND_Y, 110))),
      play(double, 'dance'),
      delay(CHEER),
      walkTo(double, FAR),
      on(double, destroySelf()),
    );
  }

  /** One of them comes too late. */
  override celebrateWin(): void {
    super.celebrateWin();
    const double = this.node1.parent!.addChild(clone(this.node1));
    const { x } = this.nodeRole;
    cutScene(
      this,
      on(double, put({ x: x - LATE.from }), show()),
      walkTo(double, x - LATE.to, { speed: WALK_SPEED }),
      lastWord(double, '说好团结，\n怎么不等我？', BESIDE_EXIT.left),
    );
  }
}
