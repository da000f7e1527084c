/*
 * Hangs the exit on three balloons that share FLIGHT, whose "carries" must match the name of the
 * door's node. The yellow one sets rope after the spread, so its 30 replaces the 95; placed before
 * the spread it would be lost.
 */
import { Balloon, ExitDoor, Ground, Hero, Level, Plant, Retort, Title } from '@/level/kit';
import { FearOfHeights, SpareBalloons } from './map005.aside';

/** With all balloons the door hangs out of reach; each one that bursts lets it sink. */
const FLIGHT = { carries: 'CC_nodeDoorEnd', rope: 95, height: 272, lift: 2.9 };
/**
 * The balloons are placed from this: 100, 170 and 240, evenly round the door.
 */
const DOOR_X = 170;

export const map005 = (
  <Level name="map005">
    <Title text="门飞起来啦！" x={-170} />
    <Ground />
    <Plant kind="tree" x={-60} retort={'我这么多叶子，\n也没飞起来'} />
    <Plant kind="sunflower" x={-190} retort={'它说想看看\n上面的风景'} />
    <Plant kind="little05" x={300} />
    <Plant kind="bush" x={420} />
    <ExitDoor x={DOOR_X} loose onlyOnGround>
      <Retort line={'脚不沾地，\n恕不开门！'} how={{ below: true }} />
      <SpareBalloons />
    </ExitDoor>
    <Balloon name="balloon1" x={DOOR_X - 70} y={10} at={{ x: -52, y: 16 }} {...FLIGHT} />
    <Balloon
      name="balloon2"
      x={DOOR_X}
      y={70}
      at={{ x: 0, y: 136 }}
      color="Yellow"
      {...FLIGHT}
      rope={30}
    />
    <Balloon name="balloon3" x={DOOR_X + 70} y={10} at={{ x: 52, y: 16 }} {...FLIGHT} />
    <Hero x={-330} />
    <FearOfHeights />
  </Level>
);
