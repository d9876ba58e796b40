import { CanvasTexture, PlaneGeometry, SRGBColorSpace } from 'three';
import { Random } from '../../../../src/engine/core/random.ts';
import { Pile, standing } from '../kit/Pile.ts';
import { canvas, softSpot } from '../kit/softSpot.ts';
import { HALF_BRIDGE, HORIZON, MANOR, WATER } from './plan.ts';

const [WIDTH, HEIGHT] = [2048, 1170];
const MIDDLE = HEIGHT / 2;

/** The colours of the sky, from the top down to the horizon. */
const AIR = [[0, '#261e5c'], [0.3, '#3a287a'], [0.55, '#703e92'], [0.76, '#bc608e'], [0.9, '#f4967e'], [1, '#ffcc92']] as const;
const WATERS = [[0, 'rgba(120,70,120,.1)'], [0.25, 'rgba(52,36,96,.45)'], [1, 'rgba(14,18,54,.8)']] as const;
const SHORES = [[26, 'rgba(176,98,140,.75)'], [15, 'rgba(128,72,128,.75)']] as const;

/** Adds the sky before sunrise, and mist on the water. `eye` is the height of the camera. */
export async function morning(eye: number): Promise<void> {
  const wall = new Pile();
  wall.add(new PlaneGeometry(140, 80), standing(0, eye, HORIZON, { yaw: Math.PI }));
  await wall.stand(pictureOf(heaven()), { look: 'unlit' });
  await mist();
}

function heaven(): CanvasRenderingContext2D {
  const chance = new Random(5);
  const draw = canvas(WIDTH, HEIGHT);
  fill(draw, 0, AIR);
  for (let i = 0; i < 90; i++) {
    const height = chance.next() ** 1.3;
    const colour = height < 0.35 ? [255, 196, 150] : height < 0.6 ? [236, 130, 150] : [134, 84, 168];
    softSpot(draw, [chance.range(0, WIDTH), MIDDLE * (0.94 - height * 0.8)], [chance.range(160, 480), chance.range(6, 30)], colour, chance.range(0.08, 0.36));
  }
  for (const [high, colour] of SHORES) {
    const hill = chance.range(0, 9);
    draw.fillStyle = colour;
    draw.beginPath();
    draw.moveTo(0, MIDDLE);
    for (let x = 0; x <= WIDTH; x += 7) {
      const top = MIDDLE - high * Math.max(0.1, 0.45 + 0.35 * Math.sin(x / 210 + hill) + 0.2 * Math.sin(x / 83 + hill * 2));
      draw.lineTo(x, top);
      draw.lineTo(x + 3.5, top - chance.range(0, high * 0.45)); // a fir
    }
    draw.lineTo(WIDTH, MIDDLE);
    draw.fill();
  }
  draw.save();
  draw.translate(0, HEIGHT);
  draw.scale(1, -1);
  draw.drawImage(draw.canvas, 0, 0, WIDTH, MIDDLE, 0, 0, WIDTH, MIDDLE);
  draw.restore();
  fill(draw, MIDDLE, WATERS);
  return draw;
}

function fill(draw: CanvasRenderingContext2D, top: number, colours: readonly (readonly [number, string])[]): void {
  const shades = draw.createLinearGradient(0, top, 0, top + MIDDLE);
  for (const [share, colour] of colours) shades.addColorStop(share, colour);
  draw.fillStyle = shades;
  draw.fillRect(0, top, WIDTH, MIDDLE);
}

async function mist(): Promise<void> {
  const chance = new Random(9);
  const puff = canvas(128, 128);
  softSpot(puff, [64, 64], [64, 64], [255, 255, 255]);
  const banks = new Pile();
  for (let z = MANOR - 16, side = 1; z > 12; z -= 1.05, side = -side) {
    const bank = new PlaneGeometry(chance.range(0.28, 0.5) * z + 2, chance.range(0.5, 1.1) + z * 0.025);
    banks.add(bank, standing(side * (HALF_BRIDGE + chance.range(2 + z * 0.05, 3 + z * 0.5)), WATER + chance.range(0.1, 0.5), z, { yaw: Math.PI }));
  }
  await banks.stand(pictureOf(puff), { look: 'unlit', colour: [1, 0.62, 0.6], alpha: 0.3 });
}

const pictureOf = ({ canvas }: CanvasRenderingContext2D): CanvasTexture => Object.assign(new CanvasTexture(canvas), { colorSpace: SRGBColorSpace });
