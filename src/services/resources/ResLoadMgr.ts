import { loader, type LoadItem } from '../../engine/assets/Loader.ts';
import { globals } from '../../engine/host/page.ts';
import { soundFile } from '../../shell/soundFile.ts';
import { ConfigMgr } from '../config/ConfigMgr.ts';
import { ConfigTables } from '../config/ConfigTables.ts';
import type { SoundRow } from '../config/rows/sounds.ts';
import { ExtraStartImages, StartAtlases, StartImages, TitleImages } from './startImages.ts';

type OnComplete = (isWhole: boolean) => void;
type OnProgress = (share: number) => void;

/** Music that sounds before anybody could wait for it. */
const FIRST_MUSIC = ['bgmTheme', 'bgmModeHider'];

/** Without a row in each of these nobody can be put into a match. */
const NEVER_EMPTY = [
  ConfigTables.role, ConfigTables.skinRole, ConfigTables.scene, ConfigTables.scenesInfo, ConfigTables.organ, ConfigTables.global, ConfigTables.deedDecision,
];

/** Loads what the game needs for its title and its first screens, and any other list on request. */
export class ResLoadMgr {
  static readonly instance = new ResLoadMgr();

  /** What the title needs: the tables and its pictures. */
  async loadConfig(onComplete?: OnComplete, onProgress?: OnProgress): Promise<void> {
    const isWhole = await loader.load([...tables(), ...TitleImages], onProgress);
    onComplete?.((await this.loadTables()) && isWhole);
  }

  /** Those that didn't come at first are asked for again; true when all are there that nothing can go on without. */
  async loadTables(): Promise<boolean> {
    await loader.load(tables());
    const empty = NEVER_EMPTY.filter(url => Object.keys(loader.getRes<object>(url) ?? {}).length === 0);
    for (const url of empty) loader.clearRes(url);
    ConfigMgr.instance.init();
    return empty.length === 0;
  }

  /** What the first screens after the title need; it follows behind the title. */
  loadRes(onComplete?: OnComplete, onProgress?: OnProgress): void {
    const extras = Object.values(ExtraStartImages).map(url => ({ url, type: 'image' as const }));
    this.loadResByResArr([...startFiles(), ...extras], onComplete, onProgress);
  }

  /** Says at the end whether every item has come. */
  loadResByResArr(items: readonly (string | LoadItem)[], onComplete?: OnComplete, onProgress?: OnProgress): void {
    void loader.load(items, onProgress).then(isWhole => onComplete?.(isWhole));
  }
}

const tables = (): LoadItem[] => Object.values(ConfigTables).map(url => ({ url, type: 'json' }));

/** What every screen may need at any time. */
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
  // The native shell has them all with it.
  const wanted = globals['conch'] === undefined ? [...loaded.filter(row => row.soundPath === 'soundsP1'), ...music] : loaded;
  return wanted.flatMap(row => files(row).map(file => soundFile(row.soundPath, file)));
}

const files = ({ value }: SoundRow): string[] => (Array.isArray(value) ? value : [value]);
