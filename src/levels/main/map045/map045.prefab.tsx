/*
 * Puts the steel box at -300 and the locked exit at 420 on opposite sides of the hero, who starts
 * at 130, so he has to go left for the key and then all the way back. The key is inactive until
 * the box gives it up.
 */
import { ref } from '@/engine';
import {
  Ground,
  Hero,
  Key,
  LastWord,
  Level,
  LockedExit,
  Prop,
  Retort,
  Sign,
  SmashCrate,
  Title,
} from '@/level/kit';
import { SteelBox } from '@/sets/site';

/**
 * The play winAfterWrongTries lifts the crate at x 225 and carries it over the box at -300. It
 * repeats both numbers, so they have to change together.
 */
export const map045 = (
  <Level name="map045" place="city" entry={60}>
    <Title text="比铁还硬，比钢还强的是？" y={170} fontSize={44} />
    <Ground name="CC_nodeGroud" />
    <SteelBox x={-300} />
    <Prop picture="2d/game/site/girders" x={-440} scale={0.85} />
    <Sign x={-50} text="小心碰头">
      <Retort line={'不是怕你疼，\n是怕东西坏'} />
    </Sign>
    <Prop picture="2d/game/site/barrier" x={290} />
    <LockedExit x={420}>
      <Retort line={'没钥匙？\n那就没门~'} />
    </LockedExit>
    <SmashCrate x={225} />
    <node name="CC_nodeBoxItems" />
    <Key active={false} />
    <LastWord
      line={'答案是头……\n题目是啥来着？'}
      by={ref('CC_nodeRole')}
      how={{ at: { x: -72, y: 20 }, toThe: 'left' }}
    />
    <Hero x={130} />
  </Level>
);
