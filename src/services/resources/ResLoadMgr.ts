import { loader, type LoadItem } from '../../engine/assets/Loader.ts';
import { globals } from '../../engine/host/page.ts';
import { soundFile } from '../../shell/soundFile.ts';
import { ConfigMgr } from '../config/ConfigMgr.ts';
import { ConfigTables } from '../config/ConfigTables.ts';
import type { SoundRow } from '../config/rows/sounds.ts';
import { ExtraStartImages, StartAtlases, StartImages, TitleImages } from './startImages.ts';

type OnComplete = (isWhole: boolean) => void;
type OnProgress = (share: number) => void;

/** Music that plays very early, so it's loaded at the start. */
const FIRST_MUSIC = ['bgmTheme', 'bgmModeHider'];

/** Tables without which no match can start. */
const NEVER_EMPTY = [
  ConfigTables.role, ConfigTables.skinRole, ConfigTables.scene, ConfigTables.scenesInfo, ConfigTables.organ, ConfigTables.global, ConfigTables.deedDecision,
];

/** Loads the files for the title and the first screens, and any other list of files. */
export class ResLoadMgr {
  static readonly instance = new ResLoadMgr();

  /** Loads the tables and the pictures for the title. */
  async loadConfig(onComplete?: OnComplete, onProgress?: OnProgress): Promise<void> {
    const isWhole = await loader.load([...tables(), ...TitleImages], onProgress);
    onComplete?.((await this.loadTables()) && isWhole);
  }

  /** Loads tables that are still missing. Returns whether all essential ones are there. */
  async loadTables(): Promise<boolean> {
    await loader.load(tables());
    const empty = NEVER_EMPTY.filter(url => Object.keys(loader.getRes<object>(url) ?? {}).length === 0);
    for (const url of empty) loader.clearRes(url);
    ConfigMgr.instance.init();
    return empty.length === 0;
  }

  /** Loads the files for the first screens after the title, in the background. */
  loadRes(onComplete?: OnComplete, onProgress?: OnProgress): void {
    const extras = Object.values(ExtraStartImages).map(url => ({ url, type: 'image' as const }));
    this.loadResByResArr([...startFiles(), ...extras], onComplete, onProgress);
  }

  /** `onComplete` gets whether all files were loaded. */
  loadResByResArr(items: readonly (string | LoadItem)[], onComplete?: OnComplete, onProgress?: OnProgress): void {
    void loader.load(items, onProgress).then(isWhole => onComplete?.(isWhole));
  }
}

const tables = (): LoadItem[] => Object.values(ConfigTables).map(url => ({ url, type: 'json' }));

/** Files that any screen may need at any time. */
export const startFiles = (): LoadItem[] => [
  ...startSounds().map(url => ({ url, type: 'sound' as const })),
  ...Object.values(StartAtlases).map(url => ({ url, type: 'atlas' as const })),
  ...Object.values(StartImages).map(url => ({ url, type: 'image' as const })),
];

function startSounds(): string[] {
  const table: Record<string, SoundRow> = ConfigMgr.instance.getSoundGeneralCfg() ?? {};
  const rows = Object.values(table);
  const loaded = rows.filter(row => row.isLoad);
  const music = FIRST_MUSIC.flatMap(name => table[name] ?? []);
  // The native shell already contains all sounds.
  const wanted = globals['conch'] === undefined ? [...loaded.filter(row => row.soundPath === 'soundsP1'), ...music] : loaded;
  return wanted.flatMap(row => files(row).map(file => soundFile(row.soundPath, file)));
}

const files = ({ value }: SoundRow): string[] => (Array.isArray(value) ? value : [value]);
