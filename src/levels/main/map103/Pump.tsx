import {
  type Action,
  Component,
  call,
  delay,
  Label,
  later,
  moveBy,
  type Node,
  repeat,
  seq,
} from '@/engine';
import { ScleableButton } from '@/framework';
import { AnswersTry, animate, cutScene, Figure, GROUND_Y, Picture } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import type { Tether } from './Tether';

/** Half the width of the booth. */
const SPAN = 75;
/** Where a balloon is held, from the booth's foot. */
const NOZZLE = { x: 17, y: 154 };
/** Seconds that one filling takes. */
export const FILLING = 0.8;
const ROD = { seconds: 0.18, way: 40, y: 34 };
const AIR_SOUND = 229;

/** Where its hose leads. */
const STATES = {
  idle: { name: 'nodeQtState1', picture: 'hoseIdle' },
  balloon: { name: 'nodeQtState2', picture: 'hoseBalloon' },
  hero: { name: 'nodeQtState3', picture: 'hoseHero' },
};
type Job = keyof typeof STATES;

/** The balloon pump and the man who works it. It serves one at a time. */
export class Pumping extends Component {
  /** The button was tapped since this job began. */
  _bClickedDQ = false;

  private _job: Job = 'idle';

  get _bDQing(): boolean {
    return this._job !== 'idle';
  }

  isAround(x: number): boolean {
    return Math.abs(x - this.node.x) < SPAN;
  }

  get worker(): Node {
    return this.node.find('nodeWorker')!;
  }

  turnTo(job: Job): void {
    this._job = job;
    this._bClickedDQ = false;
    for (const state of Object.values(STATES)) {
      this.node.find(state.name)!.active = state === STATES[job];
    }
  }

  /** A hiss, and two strokes of the rod. */
  blow(): void {
    const { worker } = this;
    const rod = this.node.find('nodeQtGan')!;
    const stroke = seq(moveBy(ROD.seconds, 0, ROD.way), moveBy(ROD.seconds, 0, -ROD.way));
    mgrSound.play(AIR_SOUND);
    animate(worker, 'qiqiudaqi');
    rod.stopAllActions();
    rod.y = ROD.y;
    rod.runAction(
      seq(
        repeat(2, stroke),
        call(() => animate(worker, 'idle')),
      ),
    );
  }

  /** A limp balloon is filled by half, and wholly if the button is tapped meanwhile; a half full one at once. */
  fill(balloon: Tether, done: (isFull: boolean) => void): void {
    const { holder } = balloon;
    const isThere = () => balloon.isValid && balloon.holder === holder;
    const round = (): Action[] => {
      balloon.inflate();
      this.blow();
      return [delay(FILLING)];
    };
    this.turnTo('balloon');
    balloon.heldAt = { x: this.node.x + NOZZLE.x, y: this.node.y + NOZZLE.y };
    cutScene(
      this.node,
      ...round(),
      later(() => (this._bClickedDQ && isThere() && balloon._DqCount < 2 ? round() : [])),
      call(() => {
        balloon.heldAt = null;
        this.turnTo('idle');
        done(isThere() && balloon._DqCount === 2);
      }),
    );
  }
}

/** Customers walk behind it, and in front of its booth. */
export const Pump = ({ x }: { x: number }) => (
  <node name="CC_nodeQt" x={x} y={GROUND_Y}>
    <Pumping />
    {Object.values(STATES).map(({ name, picture }) => (
      <Picture
        name={name}
        path={`2d/map103/${picture}`}
        x={20}
        y={85}
        active={name === STATES.idle.name}
      />
    ))}
    <Picture name="nodeQtGan" path="2d/map103/rod" x={212} y={ROD.y}>
      <AnswersTry />
    </Picture>
    <Picture path="2d/map103/cylinder" x={203} y={25} />
    <Picture path="2d/map103/tank" x={124} y={66} />
    <node name="CC_nodeDq" x={124} y={58} width={84} height={84}>
      <ScleableButton />
      <Picture path="2d/map103/button" />
      <node y={2}>
        <Label text="打气" fontSize={24} />
      </node>
    </node>
    <Figure name="nodeWorker" who="worker" x={262} y={0} facesLeft />
  </node>
);
