import { call, type Node, until } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, sound } from '@/level/kit';
import { boing, Somersault } from '@/sets/sky';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { LineLevel } from '@/stages/line/kit';

/** px/s: off the spring, and off the first stroke. */
const LAUNCH = { x: 60, y: 1750 };
const REBOUND = { x: 300, y: -200 };
/** Height from which nothing brings him back in time. */
const LOST_IN_SPACE = 1200;
const SPRING_SOUND = 130;

/** The spring is far too strong. A ceiling sends the hero to the door instead of into space. */
export class map3016 extends LineLevel {
  nodeSpring = bind();

  override complaint = '飞过头啦！重来吧';
  override advice = '头顶要是有块天花板就好了';
  override taunt = '我看见月亮了！';
  override cheer = '头好疼，值了！';

  private _somersault: Somersault = null!;

  override init(): void {
    this._role.rightLimit = mgrDirector.width;
    this.context.gameSceneRef.hideBg();
    this._somersault = this.nodeRole.addComponent(Somersault);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  override onFirstStroke(stroke: Node): void {
    this.setOff();
    this.reportTouch(stroke, GameMsgIds.map2);
  }

  onMsgGameMap1(): void {
    this.leftEnd();
    this.rightEnd();
    this._role.setSpeed(LAUNCH);
    this._somersault.begin();
    cutScene(this, sound(SPRING_SOUND), boing(this.nodeSpring));
    cutScene(
      this,
      until(() => this.nodeRole.y > LOST_IN_SPACE),
      call(() => this.tellMiss()),
    );
  }

  onMsgGameMap2(): void {
    this._role.setSpeed(REBOUND);
  }
}
