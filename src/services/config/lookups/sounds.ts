import { ConfigTables } from '../ConfigTables.ts';
import type { TableStore } from '../TableStore.ts';

export function soundLookups(tables: TableStore) {
  return {
    getSoundGeneralCfg: () => tables.getMap(ConfigTables.soundGeneral),

    /** The sounds in a folder that must be loaded ahead, in the table's order. */
    getSoundsListByName(folder: string): string[] {
      const sounds = tables.getMap(ConfigTables.soundGeneral);
      if (!sounds) {
        console.warn('不存在音效表');
        return [];
      }
      return Object.values(sounds)
        .filter(sound => sound.soundPath === folder && sound.isLoad)
        .flatMap(sound => sound.value)
        .map(file => `${folder}/${file}`);
    },
  };
}
