import { Actor } from '../../kit/Actor.ts';
import { dim, lamp } from '../../kit/lamps.ts';
import { ground, lookNorth, place } from '../../kit/lens.ts';
import { facing, leaveMap, type Place } from '../../kit/stage.ts';
import { bridge } from '../../marsh/bridge.ts';
import { manor } from '../../marsh/manor.ts';
import { morning } from '../../marsh/morning.ts';
import { reeds } from '../../marsh/reeds.ts';

// The story picture after a victory: the hiders run out of the marsh towards the rising sun, hand in hand. Behind them
// the lanterns go out.
export const SIZE = [1920, 960];
export const GRADE = {
  air: 0, mist: 0.3, mist_near: 7, mist_far: 130, mist_colour: [0.62, 0.3, 0.42], dof: 1, vignette: 0.4, contrast: 0.52, saturation: 1.12, grain: 0.006,
  glows: [[100, 250, 900, [1, 0.5, 0.2], 0.12]],
};

const EYE: Place = [0, 1.15, 0];

export async function build(): Promise<void> {
  leaveMap();
  lookNorth(EYE, 0, -2.2, 33.4);
  for (const part of [bridge, manor, reeds]) await part();
  await morning(EYE[1]);

  const runner = async (model: string, x: number, metres: number, height: number, turn: number, ahead: 'L' | 'R', share = 0.12) => {
    const at = ground(x, metres, height);
    const one = await Actor.enter(model, at, facing(at, EYE) + turn, { clip: 'run', share, mood: 'Glad' });
    const behind = ahead === 'L' ? 'R' : 'L';
    one.aim(`${ahead} Thigh`, `${ahead} Calf`, [0, -0.55, 0.9]).aim(`${ahead} Calf`, `${ahead} Foot`, [0, -1, 0.1]);
    one.aim(`${behind} Thigh`, `${behind} Calf`, [0, -0.9, -0.5]).aim(`${behind} Calf`, `${behind} Foot`, [0, -0.35, -0.95]);
    return one.bend('Spine', [1, 0, 0], 8).shade(0.6);
  };
  const boy = await runner('r_1002_1', 454, 5.26, 0.1, 26, 'R');
  const girl = await runner('r_1001_1', 617, 5.1, 0.06, 22, 'L', 0.5);
  const boxer = await runner('r_1003_1', 1322, 6.2, 0.27, -20, 'L');
  const dame = await runner('r_1006_1', 1468, 6.3, 0.14, -24, 'R');
  hold(boy, girl);
  hold(boxer, dame);
  boy.reach('R', place(370, 395, 5.35), [-0.8, -0.4, 0], [-0.3, 1, 0]);
  girl.reach('L', place(712, 385, 4.8), [0.8, -0.4, 0], [0.1, 1, 0]);
  boxer.reach('R', place(1254, 326, 6), [-0.8, -0.4, 0.3], [-0.1, 1, 0.6]);
  dame.reach('L', place(1546, 395, 6.2), [0.8, -0.4, 0], [0.3, 1, 0]);
  for (const [one, aside] of [[boy, 2], [girl, 8], [boxer, -6], [dame, 7]] as const) one.bend('Head', [0, 0, 1], aside).gaze([EYE[0] - 0.6, EYE[1] + 0.5, EYE[2]], 0.6);

  dim({ rooms: [0.3, 0.24, 0.42], figures: [0.36, 0.28, 0.5], rim: 1 });
  lamp([-6, 4.3, -7.5], [470, 226, 62], { reach: 70, size: 0.008, near: 4 });
  lamp([-1, 1.8, -0.5], [1.6, 1.2, 1.2], { casts: () => false });
}

/** Distances in metres: from shoulder to wrist, and from there to the palm. */
const [ARM, PALM] = [0.34, 0.06];

/** Makes two figures hold hands between their shoulders, as low as their arms reach. */
function hold(left: Actor, right: Actor): void {
  const [a, b] = [left.at('L UpperArm'), right.at('R UpperArm')];
  const half = Math.hypot(a[0] - b[0], a[1] - b[1], a[2] - b[2]) / 2;
  const ahead = 0.1;
  const down = Math.sqrt(Math.max(0, ARM ** 2 - (half - PALM) ** 2 - ahead ** 2));
  // A wrist's position, at a share of the way from one shoulder to the other.
  const wrist = (share: number): Place => [a[0] + (b[0] - a[0]) * share, a[1] + (b[1] - a[1]) * share - down, a[2] + (b[2] - a[2]) * share - ahead];
  const near = PALM / half / 2;
  left.reach('L', wrist(0.5 - near), [0.3, -0.8, -0.3], [0.8, -0.5, 0.3]);
  right.reach('R', wrist(0.5 + near), [-0.3, -0.8, -0.3], [-0.8, -0.5, 0.3]);
}
