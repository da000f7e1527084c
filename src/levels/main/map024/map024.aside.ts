import { delay, meanwhile, repeat, seq, until } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { Aside, remark, say, standsOn, TRIED, whenever } from '@/level/kit';
import { onTap } from '@/level/touch';
import { fallApart, pullItselfTogether } from './Ladder';

/** What can be read on the covers. */
const COVERS = {
  bookRed: '《三天长高》\n缺第二、三天',
  bookBlue: '《论跳高》\n青蛙 著',
  bookGreen: '《梯子的保养》\n全新，没拆封',
  bookYellow: '《地心引力》\n放不下，真放不下',
};
/** Pixels below the top of the bookcase from which he falls just short of it. */
const SHORT = { from: 5, to: 70 };

/** The ladder falls to pieces as soon as it is to bear somebody, and is ready for him when he no longer needs it. */
export class ProudLadder extends Aside {
  override during(level: mapBase) {
    const { nodeRole: hero, _role: role } = level;
    const ladder = level.find('ladder')!;
    let bTried = false;
    ladder.find('rails')!.on(TRIED, () => void (bTried = true));
    return [
      until(() => bTried || (role.jumpCount > 0 && hero.x > ladder.x - 55)),
      meanwhile(say(hero, '我还没踩呢！')),
      fallApart(ladder),
    ];
  }

  override atWin(level: mapBase) {
    const ladder = level.find('ladder')!;
    const boast = seq(pullItselfTogether(ladder), delay(0.9), fallApart(ladder), delay(0.7));
    return [repeat(2, boast), pullItselfTogether(ladder)];
  }
}

/** What there is to learn from books. */
export class Learning extends Aside {
  override during(level: mapBase) {
    const { nodeRole: hero, _role: role } = level;
    const books = Object.keys(COVERS).map((name) => level.find(name)!);
    Object.values(COVERS).forEach((cover, i) => {
      onTap(books[i], () => remark(books[i], cover));
    });
    const bookcase = level.find('bookcase')!;
    const isShort = () => {
      const missing = bookcase.y + bookcase.height - hero.y;
      const isNear = Math.abs(hero.x - bookcase.x) < 80;
      return role.bFalling && isNear && missing > SHORT.from && missing < SHORT.to;
    };
    return [
      meanwhile(
        until(() => books.some((book) => standsOn(role, book))),
        say(hero, '知识就是高度！'),
      ),
      whenever(isShort, say(hero, '书到用时\n方恨少啊！')),
    ];
  }
}
