import { all, backOut, call, delay, meanwhile, moveBy, type Node, on, scaleTo } from '@/engine';
import { bind } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import {
  appear,
  cutScene,
  fight,
  hush,
  lose,
  onTap,
  overlaps,
  play,
  playOnce,
  remark,
  say,
  sound,
  TRIED,
  vanish,
  walkTo,
  win,
} from '@/level/kit';
import { dissolve, dragTile, flingOut, pounce, reveal } from '@/stages/words/kit';

const BARKS = [340, 341];
/** Pixels that the dog advances. */
const CHARGE = 120;
/** Pixels from the door at which he sits down. */
const BESIDE_DOOR = 120;
const BRAWL = { seconds: 2, scale: 1.8 };

/** 让蛋安全回家. The dot of 门 makes 大 into 犬, and the dog sees to the monster. */
export class map5006 extends mapBase {
  nodeWordMen1 = bind();
  nodeWordMen1Target = bind();
  nodeWordMen2 = bind();
  nodeWordDa = bind();
  nodeUnderDa = bind();
  nodeQuan = bind();
  nodeGou = bind();
  nodeGouTarget = bind();
  nodeWang = bind();
  nodeMonster = bind();
  nodeRoleFailTarget = bind();
  nodeDoor = bind(GameDoor);

  private _bGameEnd = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
  }

  init(): void {
    const isOpen = () => !this._bGameEnd;
    const tooLow = () => cutScene(this, say(this.nodeRole, '“太”……太难了'));
    dragTile(this.nodeWordMen1, {
      when: isOpen,
      targets: [
        { at: this.nodeWordMen1Target, when: isOpen, onDrop: () => this.onTouchWordMen1() },
        { at: this.nodeUnderDa, when: isOpen, again: true, onDrop: tooLow },
      ],
      onMiss: () => this._weigh(),
    });
    this._answer(this.nodeWordDa, '个头大，胆子差一点');
    this._answer(this.nodeDoor.node, '怪物挡着，过不去……');
    this._answer(this.nodeWordMen2, '怪物挡着，过不去……');
    this._answer(this.nodeRole, '别戳我，戳它呀！\n……算了，别惹它', '要是有条狗就好了……');
    onTap(this.nodeMonster, () => this.onTouchMonster());
    cutScene(this, delay(0.6), say(this.nodeRole, '就差一点到家了……', { hold: 2.5 }));
  }

  /** What he says to a try, and to each further one, until the end has begun. */
  private _answer(thing: Node, ...lines: string[]): void {
    thing.on(TRIED, () => {
      if (this._bGameEnd || !remark(this.nodeRole, lines[0], undefined, { about: thing })) return;
      if (lines.length > 1) lines.shift();
    });
  }

  /** What one dot can do to a monster, and to an egg. */
  private _weigh(): void {
    if (overlaps(this.nodeWordMen1, this.nodeMonster)) remark(this.nodeMonster, '一点都不疼！');
    else if (overlaps(this.nodeWordMen1, this.nodeRole)) remark(this.nodeRole, '给我一点？不够啊');
  }

  onTouchWordMen1(): void {
    this._bGameEnd = true;
    const { nodeRole, nodeGou, nodeWang, nodeMonster, nodeQuan } = this;
    cutScene(
      this,
      hush(nodeRole),
      all(dissolve(1, this.nodeWordMen1, this.nodeWordDa), reveal(1, nodeQuan)),
      pounce(nodeGou, this.nodeGouTarget),
      appear(nodeWang),
      meanwhile(playOnce(nodeWang, 'dd')),
      play(nodeMonster, 'jingxia'),
      ...BARKS.flatMap((bark) => [sound(bark), delay(0.3)]),
      vanish(nodeWang),
      delay(0.3),
      play(nodeGou, 'move'),
      on(nodeQuan, moveBy(0.8, -CHARGE, 0)),
      fight([nodeGou, nodeMonster], BRAWL),
      play(nodeGou, 'idle'),
      flingOut(nodeMonster),
      meanwhile(
        delay(0.4),
        walkTo(nodeGou, this.nodeDoor.node, { short: BESIDE_DOOR, gait: 'move' }),
      ),
      walkTo(nodeRole, this.nodeDoor.node),
      call(() => this.nodeDoor.doOpen()),
      on(nodeRole, scaleTo(1, 0)),
      win(),
    );
  }

  /** The gate, whom it belongs to, and who has opened the way there. */
  override get winView(): WinView {
    return { at: this.nodeGou, above: 64, width: 560 };
  }

  /** He comes out again to dance. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeRole } = this;
    cutScene(this, play(nodeRole, 'dance'), on(nodeRole, scaleTo(0.3, 1.1).ease(backOut)));
  }

  onTouchMonster(): void {
    if (this._bGameEnd) return;
    this._bGameEnd = true;
    const { nodeRole, nodeMonster } = this;
    cutScene(
      this,
      meanwhile(say(nodeRole, '跟你拼了！', { hold: 0.5 })),
      walkTo(nodeRole, this.nodeRoleFailTarget),
      fight([nodeRole, nodeMonster], BRAWL),
      flingOut(nodeRole),
      lose(0.5),
    );
  }
}
