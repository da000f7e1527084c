import { BlockWall, ExitDoor, Figure, Ground, Hero, Level, SpeechBubble, Title } from '@/level/kit';

export const map019 = (
  <Level name="map019" place="snow">
    <Title text="一次不够，再来一次！" x={-190} y={160} />
    <Ground />
    <Figure name="CC_nodeFan1" who="girl" x={-440} />
    <Figure name="CC_nodeFan2" who="worker" x={-365} />
    <SpeechBubble x={-385} y={-20} />
    <BlockWall of="ice" name="groudTop" x={20} blocks={3} />
    <BlockWall of="ice" name="groudTop2" x={220} blocks={4} />
    <ExitDoor x={400} />
    <Hero x={-220} bJumpOne={false} />
  </Level>
);
