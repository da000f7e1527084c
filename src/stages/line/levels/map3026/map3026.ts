import { all, call, fadeIn, moveBy, type Node, on, quadIn, sineOut, until } from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { AnswersTry, cutScene, puff, remark, say, TRIED, wobble } from '@/level/kit';
import { LineLevel, pointsOf } from '@/stages/line/kit';
import { looksLikeDoor } from './looksLikeDoor';

/** Their words leave them in sight. */
const BESIDE_THEM = { at: { x: -70, y: 100 }, toThe: 'left' } as const;
/** Seconds in which the door comes to be seen. */
const FADE = 0.3;
const KNOCK_SOUND = 106;
/** The way on which they leave, and its seconds. */
const AWAY = [-80, 360] as const;
const FLIGHT = 0.7;
/** x from which the hero reads the last sign. */
const LAST_SIGN = 235;
/** Pixels from the doormat within which a drawn door stands on it. */
const ON_THE_MAT = 90;

/** The signs lead nowhere. The door can't be seen, but it has a mat, and sparrows sit on it. */
export class map3026 extends LineLevel {
  nodeDoorEnd = bind();
  nodeBirds = bind();
  nodeDoorstep = bind();

  override complaint = '这线挡着我了，重来吧';
  override advice = '那几只鸟坐在哪儿呢？';
  override taunt = ['CC_nodeBirds', '啾？他没看见我们', BESIDE_THEM] as const;
  override cheer = '咚！……还真有扇门！';

  override init(): void {
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: this.onMsgGameEnd });
    this.nodeDoorstep.on(TRIED, () => this._chirp('啾！先擦脚，再进门'));
    for (const { node } of this.nodeBirds.getComponentsInChildren(AnswersTry)) {
      node.on(TRIED, () => this._chirp('啾！我们坐得好好的'));
    }
  }

  private _chirp(line: string): void {
    remark(this.nodeBirds, line, 1.6, BESIDE_THEM);
  }

  /** Who misses a door draws one. */
  override onStroke(stroke: Node): void {
    const points = pointsOf(stroke).map((point) =>
      this.convertToNodeSpaceAR(stroke.convertToWorldSpaceAR(point)),
    );
    if (!looksLikeDoor(points)) return;
    this.complaint = '画的门推不开！重来吧';
    const { x, y } = this.nodeDoorstep;
    const bOnTheMat = points.every((at) => Math.abs(at.x - x) < ON_THE_MAT && at.y > y);
    this._chirp(bOnTheMat ? '啾？又来一扇门？' : '啾！画的门，有把手吗？');
  }

  override onFirstStroke(): void {
    this.nodeDoorEnd.opacity = 0;
    this.nodeDoorEnd.active = true;
    this.setOff();
    cutScene(
      this,
      until(() => this.nodeRole.x > LAST_SIGN && this.nodeRole.y < this.nodeDoorstep.y - 100),
      call(() => remark(this.nodeRole, '“没了”？什么没了——', 1.2)),
    );
  }

  /** He has run into it, and they are startled. */
  onMsgGameEnd(): void {
    const { nodeDoorEnd: door, nodeRole: hero } = this;
    const { x, y } = hero.worldPosition;
    puff(hero, { x: x + 30, y: y + 60 }, KNOCK_SOUND);
    wobble(door, null);
    door.runAction(fadeIn(FADE));
    for (const bird of this.nodeBirds.children) {
      bird.runAction(moveBy(FLIGHT, ...AWAY).ease(quadIn));
    }
  }

  /** By then they see on what they have been sitting. */
  override celebrateWin(): void {
    super.celebrateWin();
    const [x, y] = AWAY;
    const back = this.nodeBirds.children.map((bird) =>
      on(bird, moveBy(FLIGHT, -x, -y).ease(sineOut)),
    );
    this.speakOnCard(
      all(...back),
      say(this.nodeBirds, '啾？！原来是扇门？', { hold: 2, ...BESIDE_THEM }),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeDoorEnd, above: 90, width: 560 };
  }
}
