/*
 * Lays out a street scene with a sign of six squares, from which 市 and 则 can be dragged, while 黑
 * waits apart above a gap for 土. Squares, tiles and drop targets on the sign take their places
 * from one formula and so stay aligned. What is needed later, such as 墨, the green light and the
 * second 守, starts inactive at its place until the level class shows it. The CC_ names match the
 * bound fields of that class.
 */
import { color, Skeleton } from '@/engine';
import { AnswersTry, Prop, Retort } from '@/level/kit';
import { FirstWord, Gap, Picture, Spot, Square, Strokes, Word, WordPage } from '@/stages/words/kit';
import { HeiReads } from './map5001.aside';

/** The signboard reads 城市规则, after two squares that are still to be filled. It keeps clear of the hint at the right. */
const SIGN = { x: -84, y: 95, size: 118, letters: 112 };
/**
 * Both lights stand at this one point, so the green one stays inactive while the red one shows.
 */
const LIGHT = { x: 330.5, y: -67 };
/**
 * Squares count from 0 at the left: the first has its middle at -84 - 2.5 * 124 = -394, the last,
 * index 5, at 226.
 */
const squareX = (index: number) => SIGN.x + (index - 2.5) * 124;
/**
 * `aside` moves a piece off the middle: the two parts of 城 share square 2, one at +13 and 土 at
 * -35.
 */
const at = (index: number, aside = 0) => ({ x: squareX(index) + aside, y: SIGN.y });

export const map5001 = (
  <WordPage name="map5001" title="如何让小黑遵守规则">
    <Picture path="2d/map5001/scene" />
    <Spot x={410} y={-178} width={124} height={84} says={'嘀嘀嘀！\n这儿没人管吗？'} />
    <Prop name="CC_nodeRed" picture="2d/map5001/lightRed" {...LIGHT}>
      <Retort line={'我脸都喊红了，\n他理都不理！'} />
    </Prop>
    <Prop name="CC_nodeGreen" picture="2d/map5001/lightGreen" {...LIGHT} active={false} />
    {[1, 2, 3, 4, 5].map((index) => (
      <Square {...at(index)} size={SIGN.size} />
    ))}
    <Square name="CC_nodeTargetMo" {...at(0)} size={SIGN.size} />
    <node name="CC_nodeTargetShi" {...at(3)} width={60} height={60} />
    <node name="CC_nodeTargetZe" {...at(5)} width={60} height={60} />
    <Word text="守" {...at(1)} size={SIGN.letters} ink="#e6c6ba" />
    <Word name="CC_nodeWordShou" text="守" {...at(1)} size={SIGN.letters} active={false} />
    <Strokes picture="2d/map5001/cheng" {...at(2, 13)} width={76} height={97} />
    <Word name="gui" text="规" {...at(4)} size={SIGN.letters} />

    <node
      name="CC_nodeWordHei"
      x={70}
      y={-226}
      width={70}
      height={88}
      anchorY={0}
      scale={1.3}
      zIndex={1}
      color={color('#62666a')}
    >
      <Skeleton path="skeleton/monster" animation="dance" />
      <AnswersTry />
      <Retort line={['别拉我！\n我就爱闯红灯', '讲道理？\n我又不识字！']} />
      <FirstWord line="红灯？我偏要走！" />
    </node>
    <Word name="CC_nodeWordHei1" text="黑" x={-170} y={-98} size={130} />
    <Gap name="CC_nodeTargetTu" x={-170} y={-196} width={112} height={72} />

    <Word name="CC_nodeWordMo" text="墨" x={-170} y={-136} size={170} active={false} />
    <Word name="CC_nodeWordShi" text="市" {...at(3)} size={SIGN.letters} zIndex={2} />
    <Word name="CC_nodeWordZe" text="则" {...at(5)} size={SIGN.letters} zIndex={2} />
    <Strokes name="CC_nodeWordTu" picture="2d/map5001/tu" {...at(2, -35)} width={70} height={100} />
    <node name="card" x={squareX(3)} y={SIGN.y - 80} width={880} />
    <HeiReads />
  </WordPage>
);
