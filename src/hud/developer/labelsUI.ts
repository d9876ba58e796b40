import { middle } from '../../shell/layouts/middle.ts';

const red = { color: '#ff0400', visible: false } as const;
const mark = { skin: 'game/guide_light_spot.png', ...middle, visible: false } as const;
/** The style of normal labels, which are readable on dark and on light floors. */
const plain = { fontSize: 20, color: '#ffffff', stroke: 3, strokeColor: '#000000' } as const;

const texts = ['0', '1', '2', '3', '4', '5', '6', '00', '11', '22', '33'];

/** Labels for developers. */
export const labels = [
  { type: 'Label', props: { var: 'boss_hatred', x: 16, y: 111, fontSize: 20, ...red } },
  { type: 'Label', props: { var: 'monster_hatred', x: 392, y: 139, fontSize: 20, ...red } },
  { type: 'Label', props: { var: 'monster_survivalTime', x: 1052, y: 169, fontSize: 20, ...red } },
  { type: 'Label', props: { var: 'fallTargets', x: 920, y: 161, fontSize: 18, color: '#ff0400' } },
  { type: 'Label', props: { var: 'transTargets', x: 1125, y: 161, fontSize: 18, color: '#ff0400' } },
  { type: 'Label', props: { var: 'curAction', x: 290, y: 290, ...plain } },
  { type: 'Box', props: { var: 'machineStates', x: 783, y: 289 }, child: Array.from({ length: 12 }, (_, i) => ({ type: 'Label', props: { name: `cunMachineState${i}`, ...plain } })) },
  { type: 'Label', props: { var: 'disWithBoss', x: 1110, y: 186, ...plain } },
  {
    type: 'Image',
    props: { var: 'checkplayer', skin: 'cg/0-2.png', x: 816, y: 214, visible: false },
    child: [{ type: 'Label', props: { var: 'lab', width: 320, height: 137, fontSize: 30, color: '#ffffff', wordWrap: true } }],
  },
] as const;

/** Lines from the top of the screen to figures. */
export const lines = [
  { type: 'Box', props: { var: 'lindPos', width: 0, height: 0, centerX: 0, y: -1 } },
  { type: 'Sprite', props: { var: 'guideLine1', visible: false } },
  { type: 'Sprite', props: { var: 'guideLine2', visible: false } },
  { type: 'Sprite', props: { var: 'guideLine3', visible: false } },
  { type: 'Sprite', props: { var: 'guideLine4', visible: false } },
  { type: 'Sprite', props: { var: 'line0', visible: false } },
  { type: 'Image', props: { var: 'guide_p1', ...mark } },
  { type: 'Image', props: { var: 'guide_p2', ...mark } },
  { type: 'Image', props: { var: 'guide_p3', ...mark } },
  { type: 'Image', props: { var: 'guide_p4', ...mark } },
] as const;

/** Readouts of buffs, above everything. */
export const showBox = {
  type: 'Box',
  props: { var: 'showBox', left: 0, right: 0, height: 750, visible: false, mouseEnabled: false },
  child: texts.map((end, i) => ({ type: 'Label', props: { name: `showText${end}`, x: 320, y: 130 + i * 28, fontSize: 20, color: '#ff0400' } })),
} as const;
