import { call, delay, Label, later, meanwhile, until } from '@/engine';
import { Aside, hush, isSpeaking, play, say, standsAt, vanish, whenever } from '@/level/kit';
import type { map094 } from './map094';

/** Who speaks in there leaves the red lamp above the doors in sight. */
const BESIDE_THE_LAMP = { at: { x: 74, y: 70 }, toThe: 'right' } as const;

/** Everybody is in a hurry, be it for breakfast or to clock in. */
export class RushHour extends Aside {
  override during(level: map094) {
    const { nodeRole: hero, nodeGreeter: greeter, nodeDt1: full, nodeDt2: way, nodeDoor1 } = level;
    const [passenger] = full.passengers;
    return [
      meanwhile(delay(0.6), say(hero, '要迟到了，得坐上电梯！', { hold: 2 })),
      meanwhile(
        until(() => isSpeaking(greeter) && isSpeaking(hero)),
        hush(hero),
      ),
      meanwhile(
        until(() => standsAt(hero, nodeDoor1.node)),
        later(() => (nodeDoor1.bOpened ? null : say(hero, '门关着呢……'))),
      ),
      meanwhile(
        until(() => way.passengers.length === 0),
        say(level.find('cook')!, '先洗手！\n水池在右边'),
      ),
      whenever(() => full.isOpen, delay(1.5), say(passenger, '满啦！\n一楼才下', BESIDE_THE_LAMP)),
    ];
  }

  /** Up there the doors open again, and he is on time. Nobody serves breakfast on that floor. */
  override atWin(level: map094) {
    const notice = level.find('notice')!.getComponentInChildren(Label)!;
    return [
      vanish(level.find('cook')!, level.find('counter')!),
      call(() => void (notice.text = '打卡处')),
      level.nodeDt2.arrive('9F'),
      play(level.nodeRole, 'dance'),
    ];
  }
}
