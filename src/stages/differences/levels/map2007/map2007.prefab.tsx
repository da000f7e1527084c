import { ref } from '@/engine';
import { Figure, LastWord, Retort, Speech } from '@/level/kit';
import { type Copy, FoundWord, Onlooker, Pic, TwoPictures } from '@/stages/differences/kit';
import { Diversions } from './map2007.aside';

/** What each card shows; where there are two faces, the second is that of the right picture. */
const CARDS = [
  { faces: ['crown'] },
  { faces: ['appleRed', 'appleGreen'], excuse: '那个……\n还没熟！' },
  { faces: ['umbrella'] },
  { faces: ['rocket'] },
  { faces: ['clockThree', 'clockEight'], excuse: '这、这\n叫时差！' },
  { faces: ['frog'] },
  { faces: ['fishLeft', 'fishRight'], excuse: '它只是\n掉了个头！' },
  { faces: ['cherries'] },
];
const COLUMNS = 4;
/** Above the magician's head there is no room for a bubble, and below him it would hide the cards. */
const BESIDE_MOUTH = { x: 92, y: 14 };

interface CardProps {
  n: Copy;
  place: number;
  faces: string[];
  /** What the magician makes of it. */
  excuse?: string;
}

const Card = ({ n, place, faces, excuse }: CardProps) => (
  <node
    name={`card${place}`}
    x={((place % COLUMNS) - 1.5) * 110}
    y={place < COLUMNS ? -26 : -152}
    width={96}
    height={116}
  >
    <Pic name="face" path="2d/map2007/face" scaleX={0}>
      <Pic name="motif" path={`2d/map2007/${faces[n - 1] ?? faces[0]}`} />
    </Pic>
    <Pic name="back" path="2d/map2007/back" />
    <FoundWord line={excuse} by={ref(`CC_nodeWolf${n}`)} />
  </node>
);

const scene = (n: Copy) => (
  <>
    <Pic path="2d/map2007/parlour" />
    {n === 1 && <Diversions />}
    {n === 1 && <LastWord line={'哪有什么魔术，\n牌印错了而已'} by={ref('CC_nodeWolf1')} />}
    <Onlooker n={n} x={-178} y={52} says={'别问我，\n我也看晕了'} />
    <Figure name={`CC_nodeWolf${n}`} who="wolf" animation="dance" y={48} scale={1.25}>
      <Speech offset={BESIDE_MOUTH} cornered />
      <Retort line={'我脸上\n又没有牌！'} />
    </Figure>
    <Pic path="2d/map2007/table" y={-230} stands />
    <node name={`CC_nodeRabbit${n}`} x={122} y={116}>
      <Pic path="2d/map2007/rabbit" bob={9} period={2} />
    </node>
    <Pic path="2d/map2007/hat" x={122} y={46} stands />
    <Pic path="2d/map2007/ball" x={-98} y={46} stands breathe={0.02} />
    <Pic path="2d/map2007/candle" x={202} y={46} stands />
    {[-84, 70, 176].map((x) => (
      <Pic path="2d/game/effect/spark" x={x} y={164} bob={6} sway={25} period={1.8} />
    ))}
    <node name={`CC_nodeCardArr${n}`}>
      {CARDS.map((card, place) => (
        <Card n={n} place={place} {...card} />
      ))}
    </node>
  </>
);

export const map2007 = <TwoPictures name="map2007" title="魔术师的卡牌" finds={3} scene={scene} />;
