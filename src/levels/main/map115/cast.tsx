import { Figure, OnBone, Picture, type ThingProps } from '@/level/kit';
import type { Nature } from './Contestant';

export const Monster = (at: ThingProps) => <Figure who="monster" {...at} />;
export const Player = (at: ThingProps) => <Figure who="worker" {...at} />;
export const Girl = (at: ThingProps) => <Figure who="girl" {...at} />;
export const Judge = (at: ThingProps & { facesLeft?: boolean }) => (
  <Figure who="customer" {...at}>
    <Picture path="2d/map115/cap" x={6} y={8}>
      <OnBone bone="maozi" />
    </Picture>
    <Picture path="2d/map115/shirt" y={24}>
      <OnBone bone="hang01" />
    </Picture>
  </Figure>
);

const ICON = { y: -40, scale: 0.9 };
const USUAL = { calm: [20, 40], angry: [50, 70] } as const;

export const NATURES = {
  hero: { icon: <Figure who="quibbet" {...ICON} />, ...USUAL },
  monster: { icon: <Monster {...ICON} />, calm: [60, 80], angry: [85, 95] },
  player: { icon: <Player {...ICON} />, ...USUAL },
  judge: { icon: <Judge {...ICON} />, ...USUAL },
  girl: {
    icon: <Girl {...ICON} />,
    calm: [1, 10],
    angry: [100, 100],
    warnings: ['别戳我', '再戳一下试试！'],
    fury: '我要气三秒钟！',
    sulk: 'shengqi_idle',
  },
} satisfies Record<string, Nature>;

/** The judge's words: over his head they would seem to be those of the fans behind him. */
export const AT_HIS_FEET = { below: true };

/** x of each place: the three of the line-up, the judge's, and that of who only watches. */
export const PLACES = [-150, -50, 50, 395, -300];
export const JUDGES_PLACE = 3;
