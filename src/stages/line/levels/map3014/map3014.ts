import { delay, until } from '@/engine';
import { bindSeries } from '@/framework';
import { cutScene, say } from '@/level/kit';
import { holdStill, LineLevel, letGo } from '@/stages/line/kit';

/** y below which a stone lies where it wanted to, and what it then says. */
const IN_THE_HOLE = -214;
const SNUG = ['舒服~', '真平！'];

/** Thorns swing down and stones drop. A roof against all of it is wrong: the stones must fill the holes. */
export class map3014 extends LineLevel {
  nodeWall = bindSeries();
  nodeThorn = bindSeries();

  override complaint = '石头挡道了，重来吧';
  override advice = '石头和坑，怎么一样大？';
  override taunt = ['CC_nodeThorn1', '嘿，又荡到一个！'] as const;
  override cheer = ['CC_nodeWall2', '踩吧，我躺得正香'] as const;

  override init(): void {
    holdStill(...this.nodeWall, ...this.nodeThorn);
    if (this.tries > 0) return;
    cutScene(this, delay(1.2), say(this.nodeWall[0], '好想躺平啊……', { hold: 1.8 }));
    cutScene(this, delay(0.5), say(this.nodeRole, '画一笔，我就出发！', { hold: 2.5 }));
  }

  override onFirstStroke(): void {
    this.setOff();
    letGo(...this.nodeWall, ...this.nodeThorn);
    for (const [i, stone] of this.nodeWall.entries()) {
      cutScene(
        this,
        until(() => stone.y < IN_THE_HOLE),
        say(stone, SNUG[i]),
      );
    }
  }
}
