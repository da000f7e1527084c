import { type Color, color, Graphics, Label, type PrefabChild, type Vec2, WHITE } from '@/engine';
import { everyStep, type Point, toVec } from './points';

const ORANGE = color('#ff7a2f');
/** Pixels from dot to dot, and the radius of a dot and of the one at which to begin. */
const GAP = 19;
const DOT = 5;
const BEGINNING = 15;
const RIM = 2.5;

/** A dotted line through its points. */
export class HintLine extends Graphics {
  points: Vec2[] = [];

  override onLoad(): void {
    super.onLoad();
    const dots = everyStep(this.points, GAP);
    this._dab(dots, RIM, WHITE);
    this._dab(dots, 0, ORANGE);
  }

  private _dab(dots: Vec2[], more: number, paint: Color): void {
    this.fillColor = paint;
    for (const [i, { x, y }] of dots.entries()) {
      this.circle(x, y, (i === 0 ? BEGINNING : DOT) + more);
      this.fill();
    }
  }
}

type Line = readonly Point[];

interface HintProps {
  first: Line;
  second?: Line;
  /** Pictures of what else is to be done. */
  children?: PrefabChild;
}

/** The solution: one stroke, or two. It blinks when the player has asked for it, and the playthrough draws it. */
export const Hint = ({ first, second, children }: HintProps) => (
  <node name="CC_nodeTips" zIndex={10}>
    {children}
    {(second ? [first, second] : [first]).map((line, i) => (
      <node name={i === 0 ? 'tips' : 'tips1'}>
        <HintLine points={line.map(toVec)} />
        {!!second && (
          <node {...toVec(line[0])}>
            <Label text={String(i + 1)} fontSize={22} />
          </node>
        )}
      </node>
    ))}
  </node>
);
