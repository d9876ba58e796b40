import { Animator } from '../../../../../src/engine/scene/Animator.ts';
import { Actor } from '../../kit/Actor.ts';
import { dim, lamp } from '../../kit/lamps.ts';
import { ground, look, place } from '../../kit/lens.ts';
import { addThing, facing, part, type Place } from '../../kit/stage.ts';

// A story picture: the gate is open, and the hiders run out into the dawn hand in hand. One of them looks back.
export const SIZE = [1920, 960];
export const GRADE = { air: 0.0008, mist: 0.1, dof: 0.4, vignette: 0.5, above: 0.9, grain: 0.006, glows: [[520, 420, 620, [1, 0.5, 0.2], 0.3]], tints: [[1000, 440, 420, [0.5, 0.44, 0.5]]] };

const EYE: Place = [3.4, 0.75, 8.6];
const GATE: Place = [0, 1.5, 0];

export async function build(): Promise<void> {
  look(EYE, [-2.6, 1.75, 0], 33.4);
  const gate = part('gate_open');
  gate.active = true;
  addThing({ destroy: () => (gate.active = false) });
  const animator = gate.getChildAt(0)!.getComponent(Animator)!;
  animator.play(undefined, 0.999);
  animator.advance(0);
  animator.speed = 0;

  const runner = async (model: string, x: number, metres: number, share: number) => {
    const at = ground(x, metres);
    return Actor.enter(model, at, facing(at, GATE), { clip: 'run', share, mood: 'Glad' });
  };
  const boxer = await runner('r_1003_1', 400, 5.1, 0.5);
  const dame = await runner('r_1006_1', 590, 4.9, 0.12);
  const boy = await runner('r_1002_1', 1290, 4.6, 0.5);
  const girl = await runner('r_1001_1', 1500, 4.3, 0.12);
  for (const [left, right, x, metres] of [[boxer, dame, 500, 4.9], [boy, girl, 1395, 4.4]] as const) {
    left.reach('R', place(x, 700, metres), [-0.5, -0.7, 0], [-0.4, -0.6, 0.3]);
    right.reach('L', place(x, 700, metres), [0.5, -0.7, 0], [0.4, -0.6, 0.3]);
  }
  girl.gaze(place(1700, 300, 1.5), 0.8);

  dim({ rooms: [0.34, 0.3, 0.5], figures: [0.3, 0.3, 0.5], rim: 0.6 });
  lamp([0, 2.2, -0.9], [60, 30, 12], { reach: 22, size: 0.05 });
  lamp([EYE[0] + 0.6, 2, EYE[2]], [1.2, 1.2, 2], { reach: 8, size: 0.1, casts: () => false });
}
