import { color, ref } from '@/engine';
import { Figure, Retort } from '@/level/kit';
import { type Copy, Onlooker, Pic, TwoPictures } from '@/stages/differences/kit';

const CHOIR = [
  { who: 'customer', skin: 'normal', animation: 'tanzou' },
  { who: 'girl', skin: 'normal', animation: 'dance' },
  { who: 'customer', skin: 'normal2', animation: 'chuidizi' },
  { who: 'monster', skin: 'normal', animation: 'tanzou' },
];
const DYES = ['#58b0ee', '#ff9cc0', '#7ed28a', '#ffb04a'];

/** Who sings along where nobody should: in one picture something gives him away. */
interface Stowaway {
  guest: string;
  trace: string;
  seenIn: Copy;
  x: number;
  y: number;
}

/** By the number of the box. The second one is the same in both pictures. */
const STOWAWAYS: Record<number, Stowaway | undefined> = {
  1: { guest: 'dog', trace: 'eyes', seenIn: 2, x: 1, y: 40 },
  3: { guest: 'parrot', trace: 'feather', seenIn: 1, x: 17, y: 62 },
  4: { guest: 'frog', trace: 'fingers', seenIn: 2, x: -3, y: 22 },
};
const HONEST_BOX = 2;
/** Who looks out of that one does so in both pictures, and differs in nothing. */
const TWIN = ['两边都有我，\n不算！', '嘘！\n猫在下面呢……'];

const SoundBox = ({ n, place }: { n: Copy; place: number }) => {
  const stowaway = STOWAWAYS[place];
  return (
    <node name={`CC_nodeBox${place}_${n}`} width={86} height={84} anchorY={0}>
      <Pic path="2d/map2003/box" stands color={color(DYES[place - 1])}>
        {place === HONEST_BOX && <Retort line={TWIN} by={ref(`CC_nodeMouse${n}`)} />}
      </Pic>
      <Pic path="2d/map2003/hole" y={40} />
      {place === HONEST_BOX && (
        <Pic name={`CC_nodeMouse${n}`} path="2d/map2003/mouse" y={38} scale={0} />
      )}
      {stowaway?.seenIn === n && (
        <Pic name="trace" path={`2d/map2003/${stowaway.trace}`} x={stowaway.x} y={stowaway.y} />
      )}
      {stowaway && (
        <node name="found" y={42} active={false}>
          <Pic path={`2d/map2003/${stowaway.guest}`} bob={3} sway={8} period={0.9} />
        </node>
      )}
    </node>
  );
};

const Singer = ({ n, place }: { n: Copy; place: number }) => (
  <node x={(place - 2.5) * 106} y={-84}>
    <SoundBox n={n} place={place} />
    <Figure
      name={`CC_nodeSinger${place}_${n}`}
      {...CHOIR[place - 1]}
      y={84}
      scale={0.9}
      facesLeft={place > 2}
    />
  </node>
);

/** It isn't one of songs. */
const Book = ({ n }: { n: Copy }) => (
  <node name={`CC_nodeBook${n}`} x={4} y={-200} width={88} height={94} anchorY={0}>
    <Pic path="2d/map2003/book" stands />
    {n === 1 && <Pic name="trace" path="2d/map2003/leg" x={20} y={62} angle={12} />}
    <Pic name="found" path="2d/map2003/menu" y={59} active={false} />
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
    <Pic
      path="2d/game/common/rose"
      x={-62}
      y={-204}
      scale={0.5}
      stands
      says={'送谁的？\n还没人唱准呢'}
      by={ref(`CC_nodeBoy${n}`)}
    />
    <Book n={n} />
    <Figure name={`CC_nodeBoy${n}`} who="barber" animation="dance_yy" x={98} y={-200} facesLeft />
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
  </>
);

export const map2003 = <TwoPictures name="map2003" title="大合唱" finds={4} scene={scene} />;
