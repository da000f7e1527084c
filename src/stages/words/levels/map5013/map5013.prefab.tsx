import { Figure, Retort, WithinReach } from '@/level/kit';
import { FirstWord, Word } from '@/stages/words/kit';
import { CELL, SentencePage, type Tile } from '@/stages/words/kit/sentence';
import { GameTouchWord } from '@/stages/words/kit/sentence/GameTouchWord';
import { Coward, Objection } from './map5013.aside';

const TILES: Tile[][] = [
  [
    [7, '见'],
    [4, '男'],
    [2, '里'],
    [11, '来'],
  ],
  [
    [8, '了'],
    [10, '女'],
    [1, '画'],
    [6, '不'],
  ],
  [
    [3, '的'],
    [5, '孩'],
  ],
];
const FLOOR_Y = -124;

export const map5013 = (
  <SentencePage
    name="map5013"
    title="拼出正确的句子"
    picture="2d/map5013/scene"
    tiles={TILES}
    squares={9}
    tileScale={0.9}
    seat="2d/map5013/paw"
  >
    <node name="CC_nodeGirl" x={-400} y={FLOOR_Y} width={90} height={116} anchorY={0}>
      <Figure name="CC_nodeSpeaker" who="girl" y={0} scale={1.3}>
        <Retort line={'他太吵了，\n谁来管管？'} />
      </Figure>
      <node name="CC_nodeGirlBox" y={56} width={80} height={110} />
    </node>
    <node name="CC_nodeBoy" x={-150} y={FLOOR_Y} width={90} height={116} anchorY={0}>
      <Figure who="customer" skin="normal1" animation="dance" y={0} scale={1.3} facesLeft />
      {/* Wide, for whoever sets the dog down beside him. */}
      <node name="CC_nodeBoyBox" x={-30} y={76} width={240} height={200} />
      <FirstWord line="我什么都不怕，除了狗" />
    </node>
    <node name="dog" x={420} y={-84} width={CELL} height={CELL}>
      <Figure who="dog" y={-38} facesLeft />
      <Word text="狗" x={22} y={30} size={32} />
      <node name="CC_nodeDogBox" width={60} height={60} />
      <GameTouchWord worIid={9} isDrag />
      <WithinReach floor={-262} />
    </node>
    <Coward />
    <Objection />
  </SentencePage>
);
