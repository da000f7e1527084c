import { call, fadeOut, type Node, on, until } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, remark, type Saying, sound } from '@/level/kit';
import { boing, Somersault } from '@/sets/sky';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { LineLevel } from '@/stages/line/kit';

/** px/s: off the spring, and off the first stroke. */
const LAUNCH = { x: 60, y: 1750 };
const REBOUND = { x: 300, y: -200 };
/** Height from which nothing brings him back in time. */
const LOST_IN_SPACE = 2200;
/** Height from which the title would be in his way, and where he meets who lives there. */
const ALOFT = 300;
const NEIGHBOURS = 4230;
const SPRING_SOUND = 130;
const TOO_FAR = '飞过头啦！重来吧';

/** The springs are far too strong. A ceiling sends the hero to the door instead of into space. */
export class map3016 extends LineLevel {
  nodeSpring = bind();

  override complaint = '爬不上去呀，重来吧';
  override advice = '头顶要是有块天花板就好了';
  override taunt = '我看见月亮了！';
  override cheer = '这就到了？太空呢？';

  private _somersault: Somersault = null!;
  private _bLaunched = false;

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

  onMsgGameMap1({ selfCollider }: TriggerPayload = {}): void {
    this.leftEnd();
    this.rightEnd();
    this._role.setSpeed(LAUNCH);
    this._somersault.begin();
    this._bLaunched = true;
    cutScene(this, sound(SPRING_SOUND), boing(selfCollider?.node ?? this.nodeSpring));
    cutScene(
      this,
      until(() => this.nodeRole.y > ALOFT),
      on(this.find('labelDesc')!, fadeOut(0.3)),
      until(() => this.nodeRole.y > LOST_IN_SPACE),
      call(() => this.tellMiss()),
      until(() => this.nodeRole.y > NEIGHBOURS),
      call(() => remark(this.find('alien')!, '你找门？门在楼下！', 2.4)),
    );
  }

  override tellMiss(words = this._bLaunched ? TOO_FAR : this.complaint, by?: Node, how?: Saying) {
    super.tellMiss(words, by, how);
  }

  onMsgGameMap2(): void {
    this._role.setSpeed(REBOUND);
    if (this._bLaunched) this.cheer = '头好疼，值了！';
  }
}
