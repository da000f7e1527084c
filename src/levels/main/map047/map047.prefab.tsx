/*
 * Stands the doorkeeper at 225 between the hero at -350 and the exit at 435, so he has to be
 * passed. The costumes hang to the left of him, within reach before the meeting.
 */
import { ref } from '@/engine';
import { CardView, ExitDoor, Ground, Hero, LastWord, Level } from '@/level/kit';
import { Costumes, Doorkeeper } from '@/sets/doorkeeper';

export const map047 = (
  <Level name="map047" title="萌混过关" place="spring" entry={false}>
    <Ground name="CC_nodeGroud" />
    <Doorkeeper x={225} />
    <ExitDoor x={435} />
    <Costumes door={-440} box={-230} bush={-105} son={20} />
    <LastWord
      line={'门走进了门里……\n没毛病！'}
      by={ref('CC_nodeMonster')}
      how={{ at: { x: -80, y: 100 }, toThe: 'left' }}
    />
    <Hero x={-350} />
    <CardView at={ref('CC_nodeMonster')} above={118} width={600} />
  </Level>
);
