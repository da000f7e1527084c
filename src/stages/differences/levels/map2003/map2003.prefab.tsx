import { color, ref } from '@/engine';
import { Figure, Retort } from '@/level/kit';
import { type Copy, FoundWord, Onlooker, Pic, TwoPictures } from '@/stages/differences/kit';
import { Wave } from './map2003.aside';

/** Each has a word for a finger that accuses him without proof. */
const CHOIR = [
  { who: 'customer', skin: 'normal', animation: 'tanzou', denies: '跑调？不是我！' },
  { who: 'girl', skin: 'normal', animation: 'dance', denies: '我可是真唱~' },
  { who: 'customer', skin: 'normal2', animation: 'chuidizi', denies: '别看我脚下！' },
  { who: 'monster', skin: 'normal', animation: 'tanzou', denies: '我唱得多准！' },
];
const DYES = ['#58b0ee', '#ff9cc0', '#7ed28a', '#ffb04a'];

/** Who sings along where nobody should: in one picture something gives him away. */
interface Stowaway {
  guest: string;
  trace: string;
  seenIn: Copy;
  x: number;
  y: number;
  /** Who stands on the box, once it is open. */
  excuse: string;
}

/** By the number of the box. The second one is the same in both pictures. */
const STOWAWAYS: Record<number, Stowaway | undefined> = {
  1: { guest: 'dog', trace: 'eyes', seenIn: 2, x: 1, y: 40, excuse: '跑调的是它，\n不是我！' },
  3: { guest: 'parrot', trace: 'feather', seenIn: 1, x: 17, y: 62, excuse: '我对口型，\n它真唱……' },
  4: { guest: 'frog', trace: 'fingers', seenIn: 2, x: -3, y: 22, excuse: '我说哪来的\n二重唱！' },
};
const HONEST_BOX = 2;

const SoundBox = ({ n, place }: { n: Copy; place: number }) => {
  const stowaway = STOWAWAYS[place];
  return (
    <node name={`CC_nodeBox${place}_${n}`} width={86} height={84} anchorY={0}>
      <Pic path="2d/map2003/box" stands color={color(DYES[place - 1])} />
      <Pic path="2d/map2003/hole" y={40} />
      {place === HONEST_BOX && <Pic path="2d/map2003/mouse" y={38} says={'两边都有我，\n不算！'} />}
      {stowaway?.seenIn === n && (
        <Pic name="trace" path={`2d/map2003/${stowaway.trace}`} x={stowaway.x} y={stowaway.y} />
      )}
      {stowaway && (
        <>
          <node name="found" y={42} active={false}>
            <Pic path={`2d/map2003/${stowaway.guest}`} bob={3} sway={8} period={0.9} />
          </node>
          <FoundWord line={stowaway.excuse} by={ref(`CC_nodeSinger${place}_${n}`)} />
        </>
      )}
    </node>
  );
};

const Singer = ({ n, place }: { n: Copy; place: number }) => {
  const { denies, ...looks } = CHOIR[place - 1];
  return (
    <node x={(place - 2.5) * 106} y={-84}>
      <SoundBox n={n} place={place} />
      <Figure
        name={`CC_nodeSinger${place}_${n}`}
        {...looks}
        y={84}
        scale={0.9}
        facesLeft={place > 2}
      >
        <Retort line={denies} />
      </Figure>
    </node>
  );
};

/** It isn't one of songs. */
const Book = ({ n }: { n: Copy }) => (
  <node name={`CC_nodeBook${n}`} x={4} y={-200} width={88} height={94} anchorY={0}>
    <Pic path="2d/map2003/book" stands />
    {n === 1 && <Pic name="trace" path="2d/map2003/leg" x={20} y={62} angle={12} />}
    <Pic name="found" path="2d/map2003/menu" y={59} active={false} />
    <FoundWord line="糟了，拿成菜谱了！" by={ref(`CC_nodeBoy${n}`)} />
  </node>
);

interface TuneProps {
  n: Copy;
  /** Number of the singer; the conductor is the fifth. */
  of: number;
  x: number;
  y: number;
}

/** Whoever is in the wrong sings off key, until he has been caught. */
const Tune = ({ n, of, ...at }: TuneProps) => (
  <node name={`CC_nodeTune${of}_${n}`} {...at}>
    <node name="off" active={of !== HONEST_BOX}>
      <Pic path="2d/map2003/noteOff" sway={28} bob={4} period={0.45} />
    </node>
    <node name="pure" active={of === HONEST_BOX}>
      <Pic path="2d/map2003/note" scale={1.3} bob={8} sway={12} period={1.6} />
    </node>
  </node>
);

const scene = (n: Copy) => (
  <>
    <Pic path="2d/map2003/hall" />
    <Pic path="2d/map2003/beam" x={-150} y={236} anchorY={1} angle={12} sway={9} period={5} />
    <Pic path="2d/map2003/beam" x={190} y={236} anchorY={1} angle={-16} sway={9} period={4} />
    <Pic path="2d/map2003/curtains" />
    {[1, 2, 3, 4].map((singer) => (
      <Tune n={n} of={singer} x={(singer - 2.5) * 106 + 34} y={116} />
    ))}
    {[1, 2, 3, 4].map((place) => (
      <Singer n={n} place={place} />
    ))}
    <Onlooker n={n} x={-188} y={-200} says={'我五音不全，\n只管鼓掌'} />
    <Pic
      path="2d/map2003/drum"
      x={-122}
      y={-204}
      stands
      breathe={0.03}
      period={0.8}
      says="咚！我从不跑调"
    />
    <Pic path="2d/game/common/rose" x={-62} y={-204} scale={0.5} stands />
    <Book n={n} />
    <Figure name={`CC_nodeBoy${n}`} who="barber" animation="dance_yy" x={98} y={-200} facesLeft>
      <Retort line="怎么越唱越饿？" />
    </Figure>
    <Tune n={n} of={5} x={142} y={-100} />
    <Pic
      path="2d/game/common/cat"
      x={196}
      y={-204}
      scale={0.8}
      stands
      sway={5}
      period={1.6}
      says="喵——太难听了"
    />
    {n === 1 && <Wave />}
  </>
);

export const map2003 = <TwoPictures name="map2003" title="大合唱" finds={4} scene={scene} />;
