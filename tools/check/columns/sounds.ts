import { list, oneOf, text, unread, yesNo, type Rule } from '../Column.ts';
import { rows } from '../tables.ts';

/** A sound file, which must exist as mp3, and as ogg for the Android shell. */
const soundFile: Rule<string> = (value, spot) => {
  const { soundPath } = spot.game.tables['cfg/sound.json'][spot.row]!;
  const { report, table, row, column } = spot;
  if (typeof value !== 'string' || !value.endsWith('.mp3')) {
    report.fault(table, row, column, `${JSON.stringify(value)} is no mp3`);
    return;
  }
  report.needs(`${soundPath}/${value}`, table, row, column);
  report.needs(`appSounds/${value.replace('.mp3', '.ogg')}`, table, row, column);
};

export const soundTables = [
  rows('cfg/sound.json', {
    key: text(1),
    value: (value, spot) => (Array.isArray(value) ? list(soundFile, 1)(value, spot) : soundFile(value, spot)),
    soundPath: oneOf('bgmCDN', 'soundsP1', 'soundsP2'),
    isLoad: yesNo,
    readType: unread.number,
  }),
];
