import { call, delay, moveTo, type Node, on, put, quadOut, until } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  AnswersTry,
  appear,
  type CutScene,
  cutScene,
  GROUND_Y,
  Remarks,
  remark,
  type Saying,
  Speech,
  say,
  sound,
  TRIED,
  vanish,
} from '@/level/kit';

/** Where the crate brings him near the island, and not near enough. */
const FOOT_OF_ISLAND = -10;
const ON_CRATE_Y = GROUND_Y + 40;
/** Pixels by which a jump has got him up on something. */
const HIGHER = 12;
/** Pixels that his feet may be off the cloud's top when he stands on it, and to either side of its middle. */
const ON_CLOUD = { slack: 10, reach: 70 };

/** What he and the door say to his jumps from the crate. */
const MISSES = [
  { bDoor: false, line: '就差一根呆毛！' },
  { bDoor: true, line: '箱子太矮，\n天上倒是有……' },
];

/** Under the island, but not over him on his crate. */
const CLEAR_OF_HIM: Saying = { at: { x: 62, y: 0 }, toThe: 'right', below: true };

/** What he says to his jumps from the ground there. */
const HOPS = ['头到了，\n脚没到……', '脚下要是\n再高点就好了~'];

/** To who pulls at the island instead. */
const ISLAND = ['别拽！\n门会晕船的~', '我是岛，\n又不是云！'];

/** The other clouds', to who would like to have one of them. */
const SCENERY = ['我只管好看，\n不载客~', '我软得很，\n一踩就漏！', '想踩？找那朵\n又白又厚的！'];

/** Seconds for which the cloud is left alone before it yawns, and from then until it says what it is good for. */
const BORED = { after: 14, line: '哈欠……好闲哦~', until: 12 };

/** Where the cloud comes to the door in the end, seconds for a bite, and pixels that the rest comes nearer then. */
const AT_DOOR = { x: -118, y: 82 };
const CHEW = 0.6;
const NEARER = 34;
/** Pixels of its picture above its node. */
const CLOUD_TOP = 16;
const BITE_SOUND = 221;

/** 好像够不着？ Even from the crate he just misses the island. One of the clouds isn't mere scenery, and says so. */
export class map003 extends mapBase {
  nodeBubble = bind(Speech);
  nodeDoorEnd = bind();
  /** Those that the backdrop shows. */
  nodeFarClouds = bind();

  private _misses = 0;
  private _hops = 0;
  private _cloud: Node = null!;
  private _bMounted = false;
  private _boredom: CutScene = null!;
  private _try: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._cloud = this.nodeBubble.node.parent!;
    registerTouchHandler(this._cloud, this._onTouchCloud, this);
    const island = this.find('platform')!;
    const answers = new Remarks(ISLAND);
    // Above it is the door.
    island.on(TRIED, () => answers.by(island, 1.4, { below: true, about: island }));
    this._hearScenery();
    this._boredom = cutScene(
      this,
      delay(BORED.after),
      say(this.nodeBubble.node, BORED.line, { hold: 2 }),
      delay(BORED.until),
      call(() => this.nodeBubble.say()),
    );
  }

  /** One at a time: he asks each of them the same. */
  private _hearScenery(): void {
    const scenery = new Remarks(SCENERY);
    const clouds = [...this.find('clouds')!.children, ...this.nodeFarClouds.children];
    for (const cloud of clouds) {
      cloud.addComponent(AnswersTry);
      cloud.on(TRIED, () => {
        for (const other of clouds) if (other !== cloud) other.getComponent(Speech)?.hush();
        scenery.by(cloud);
      });
    }
  }

  /** Who pulls it has understood; who only pokes it hears what it is good for. */
  private _onTouchCloud(event: EventTouchEx): void {
    const { node, text } = this.nodeBubble;
    if (event.name === 'began') {
      this._boredom.stop();
      this.nodeBubble.hush();
    }
    // Not for good: he is to stand there.
    if (event.isClick()) cutScene(this, say(node, text, { hold: 1.4 }));
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._bMounted || !this._isOnCloud) return;
    this._bMounted = true;
    remark(this._cloud, '轻点踩！\n我是棉花糖做的', 1.4, { below: true });
  }

  private get _isOnCloud(): boolean {
    const { x, y } = this.nodeRole;
    const isAbove = Math.abs(x - this._cloud.x) < ON_CLOUD.reach;
    const isAtTop = Math.abs(y - this._cloud.y) < ON_CLOUD.slack;
    return isAbove && isAtTop && this._role.jumpCount === 0;
  }

  /** Whether it was one in vain shows only when he has landed. */
  override jump(): void {
    const { x, y } = this.nodeRole;
    const isTry = this._role.bOnFeet && x > FOOT_OF_ISLAND && y < 0 && !this._isOnCloud;
    super.jump();
    if (!isTry) return;
    // Who jumps again in the moment of landing is still trying.
    this._try?.stop();
    this._try = cutScene(
      this,
      until(() => this._role.bOnFeet),
      call(() => this.nodeRole.y > y + HIGHER || this._isOnCloud || this._tellMiss(y)),
    );
  }

  private _tellMiss(from: number): void {
    if (from < ON_CRATE_Y) {
      remark(this.nodeRole, HOPS[this._hops++ % HOPS.length]);
      return;
    }
    const miss = MISSES[this._misses++ % MISSES.length];
    if (miss.bDoor) remark(this.nodeDoorEnd, miss.line, 1.4, CLEAR_OF_HIM);
    else remark(this.nodeRole, miss.line);
  }

  /** It did say what it is made of. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { _cloud: cloud, nodeDoorEnd: door } = this;
    const at = { x: door.x + AT_DOOR.x, y: door.y + AT_DOOR.y };
    const bites = [1, 2, 3].map((n) => this.find(`bitten${n}`)!);
    cutScene(
      this,
      delay(0.5),
      on(cloud, moveTo(0.7, at.x, at.y).ease(quadOut), delay(0.3)),
      ...bites.flatMap((left, i) => [
        vanish(bites[i - 1] ?? cloud),
        on(left, put({ x: at.x + i * NEARER, y: at.y + CLOUD_TOP })),
        appear(left),
        sound(BITE_SOUND),
        delay(CHEW),
      ]),
    );
  }
}
