import { fadeIn, moveBy, quadIn } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { LineLevel } from '@/stages/line/kit';

/** Seconds in which the door comes to be seen. */
const FADE = 0.3;

/** Pixels by which the birds fly off. */
export const AWAY = [-80, 360] as const;

export const BESIDE_THEM = { at: { x: -70, y: 100 }, toThe: 'left' } as const;

/** The signs lead nowhere. The door can't be seen, but it has a mat, and sparrows sit on it. */
export class map3026 extends LineLevel {
  nodeDoorEnd = bind();
  nodeBirds = bind();

  override complaint = '这线挡着我了';
  override taunt = ['CC_nodeBirds', '啾？他没看见我们', BESIDE_THEM] as const;

  override init(): void {
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: this.onMsgGameEnd });
  }

  override onFirstStroke(): void {
    this.nodeDoorEnd.opacity = 0;
    this.nodeDoorEnd.active = true;
    this.setOff();
  }

  onMsgGameEnd(): void {
    this.nodeDoorEnd.runAction(fadeIn(FADE));
    for (const bird of this.nodeBirds.children) {
      bird.runAction(moveBy(0.7, ...AWAY).ease(quadIn));
    }
  }
}
