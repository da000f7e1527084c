/*
 * Sets up two ways to end the level: dropping 门 on its target starts the winning scene, and a tap
 * on the monster starts the losing one. Both handlers share one flag, set before the scene begins,
 * so whichever comes first shuts out the other. Each scene is a list of steps played in order,
 * with `all` and `meanwhile` marking what overlaps.
 */
import { all, call, delay, meanwhile, moveBy, on, scaleTo } from '@/engine';
import { bind } from '@/framework';
import { GameDoor } from '@/level/components/GameDoor';
import {
  appear,
  cutScene,
  fight,
  hush,
  lose,
  onTap,
  play,
  playOnce,
  say,
  sound,
  vanish,
  walkTo,
  win,
} from '@/level/kit';
import { dissolve, dragTile, flingOut, pounce, reveal, WordLevel } from '@/stages/words/kit';

const BARKS = [340, 341];
/** Pixels that the dog advances. */
const CHARGE = 120;
const BRAWL = { seconds: 2, scale: 1.8 };

/** 让蛋安全回家. The dot of 门 makes 大 into 犬, and the dog sees to the monster. */
export class map5006 extends WordLevel {
  nodeWordMen1 = bind();
  nodeWordMen1Target = bind();
  nodeWordDa = bind();
  nodeQuan = bind();
  nodeGou = bind();
  nodeGouTarget = bind();
  nodeWang = bind();
  nodeMonster = bind();
  nodeRoleFailTarget = bind();
  nodeDoor = bind(GameDoor);

  private _bGameEnd = false;

  protected init(): void {
    dragTile(this.nodeWordMen1, {
      when: () => !this._bGameEnd,
      targets: [
        {
          at: this.nodeWordMen1Target,
          when: () => !this._bGameEnd,
          onDrop: () => this.onTouchWordMen1(),
        },
      ],
    });
    onTap(this.nodeMonster, () => this.onTouchMonster());
  }

  onTouchWordMen1(): void {
    // No test is needed here, because `when` already refuses a drop once the flag is set. The tap
    // on the monster has no such condition, so its handler tests the flag itself.
    this._bGameEnd = true;
    const { nodeRole, nodeGou, nodeWang, nodeMonster, nodeQuan } = this;
    // The last steps depend on their order: he reaches the door, it opens, and then he shrinks
    // away.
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
      walkTo(nodeRole, this.nodeDoor.node),
      call(() => this.nodeDoor.doOpen()),
      on(nodeRole, scaleTo(1, 0)),
      win(),
    );
  }

  onTouchMonster(): void {
    if (this._bGameEnd) return;
    this._bGameEnd = true;
    const { nodeRole, nodeMonster } = this;
    // Without `meanwhile` he would finish his words before setting off.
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
