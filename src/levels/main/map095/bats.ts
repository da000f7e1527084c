import { clone, destroySelf, fadeOut, jumpTo, type Node, seq, type Vec2 } from '@/engine';
import { Tools } from '@/framework';
import { mgrSound } from '@/shell/sound/mgrSound';

const SQUEAK = 210;
/** Pixels to the side of him and above his feet, between which a flight begins and ends. */
const ASIDE = [400, 450] as const;
const ABOVE = [70, 150] as const;
const DIP = 50;

/** One to three copies of a bat swoop past a place of its parent. They harm nobody. */
export function letBatsFly(template: Node, past: Vec2): void {
  const edge = (side: number) => ({
    x: past.x + side * Tools.random(...ASIDE),
    y: past.y + Tools.random(...ABOVE),
  });
  mgrSound.play(SQUEAK);
  for (let left = Tools.random(1, 3); left > 0; left--) {
    const side = Tools.random(100) <= 50 ? 1 : -1;
    const bat = template.parent!.addChild(clone(template));
    const to = edge(-side);
    bat.position = edge(side);
    bat.scaleX = side;
    bat.active = true;
    bat.runAction(seq(jumpTo(1, to.x, to.y, -DIP), fadeOut(0.3), destroySelf()));
  }
}
