import { loader } from '../engine/assets/Loader.ts';
import { engine } from '../engine/Engine.ts';
import { globals, query } from '../engine/host/page.ts';
import { Vector3 } from '../engine/math/Vector3.ts';
import { Camera } from '../engine/scene/Camera.ts';
import { Node3D } from '../engine/scene/Node3D.ts';
import type { Prefab, ScenePrefab } from '../engine/scene/Prefab.ts';
import type { Scene3D } from '../engine/scene/Scene3D.ts';
import { stage } from '../engine/stage/stage.ts';
import { clock } from '../engine/time/clock.ts';
import { timer } from '../engine/time/timer.ts';
import { prefabUrl, ScenePath } from '../services/config/resourcePaths.ts';
import { DegToRad } from '../shell/numbers/values.ts';

const HALL = `${ScenePath}castle01.ls`;
const ABOVE_ALL = 200_000;
const FIELD_OF_VIEW = 40;
/** An open floor next to the carpet. */
const MIDDLE = new Vector3(-2.6, 0, 9);
const COLUMNS = 5;
const REPLAY_MS = 3000;

const SOME = 'ef_hide_01,ClueFail_ef,ef_hiderbuff_inv2004@1,ef_buff_inv3001,ef_buff_inv2004,ef_hit_inv1001@1,r_2005_skill_buff,r_2001_skill_hit@1,er_3010_01,ef_3d_puppet_ef@0.9';

export interface EffectsWish {
  /** For example "ef_hide_01,ef_hit_inv1001@1". The number is the height above the floor. */
  effects?: string;
  /**
   * Shows a copy of each effect at these times (in milliseconds), without movement. If empty, all effects are repeated.
   */
  ages?: string;
  /** Space for each effect, in metres. */
  room?: string;
  /** The model that stands in each effect. With "" there is none. */
  figure?: string;
}

let hall: Scene3D | undefined;

/** Shows effects in the castle's hall. At the console `showEffects({ effects: '…' })` shows others. */
export async function showEffects(): Promise<void> {
  globals['showEffects'] = show;
  await loader.load([HALL]);
  const wish = ['effects', 'ages', 'room', 'figure'].flatMap(name => (query(name) === null ? [] : [[name, query(name)]]));
  await show(Object.fromEntries(wish) as EffectsWish);
}

async function show({ effects = SOME, ages = '', room = '2.4', figure = 'r_1001_1' }: EffectsWish): Promise<void> {
  clock.resume('effects');
  hall?.destroy();
  hall = loader.getRes<ScenePrefab>(HALL)!.create();
  hall.zOrder = ABOVE_ALL;
  stage.addChild(hall);
  const moments = ages ? ages.split(',').map(Number) : [0];
  const copies = effects.split(',').flatMap(text => moments.map(age => ({ name: text.split('@')[0]!, height: Number(text.split('@')[1] ?? 0), age })));
  const urls = [...new Set([figure, ...copies.map(({ name }) => name)])].filter(Boolean).map(prefabUrl);
  await loader.load(urls);
  look(hall, Math.min(COLUMNS, copies.length), Math.ceil(copies.length / COLUMNS), Number(room));
  const shown = copies.map(({ name, height, age }, i) => {
    const place = placeOf(i, copies.length, Number(room));
    if (figure) put(figure, place);
    const effect = put(name, new Vector3(place.x, height, place.z));
    effect.active = false;
    return { effect, age };
  });
  if (ages) freeze(shown);
  else for (const { effect } of shown) timer.frameOnce(2, effect, () => replay(effect));
}

/** Steps the time by hand, because drawing may be slow. */
function freeze(shown: readonly { effect: Node3D; age: number }[]): void {
  const ages = [...new Set(shown.map(({ age }) => age))].sort((a, b) => b - a);
  ages.forEach((age, i) => {
    for (const each of shown) if (each.age === age) each.effect.active = true;
    engine.step(1);
    engine.step(age - (ages[i + 1] ?? 0));
  });
  clock.pause('effects');
}

function put(name: string, place: Vector3): Node3D {
  const node = loader.getRes<Prefab>(prefabUrl(name))?.instantiate() ?? new Node3D(name);
  node.transform.position = place;
  return hall!.addChild3D(node);
}

function replay(effect: Node3D): void {
  if (effect.destroyed) return;
  effect.active = false;
  effect.active = true;
  timer.once(REPLAY_MS, effect, () => replay(effect));
}

/** Places effects from left to right, and further rows behind. */
function placeOf(i: number, count: number, room: number): Vector3 {
  const columns = Math.min(COLUMNS, count);
  return new Vector3(MIDDLE.x + ((columns - 1) / 2 - (i % COLUMNS)) * room, 0, MIDDLE.z + Math.floor(i / COLUMNS) * room * 1.3);
}

function look(scene: Scene3D, columns: number, rows: number, room: number): void {
  const eye = scene.addChild3D(new Node3D('eye'));
  eye.addComponent(Camera).fieldOfView = FIELD_OF_VIEW;
  const half = Math.tan(DegToRad(FIELD_OF_VIEW / 2));
  const away = Math.max((columns * room) / 2 / half / (stage.width / stage.height), 1.4 / half);
  const pitch = rows > 1 ? 20 : 10;
  const lean = DegToRad(pitch);
  eye.transform.position = new Vector3(MIDDLE.x, 0.9 + Math.sin(lean) * away, MIDDLE.z + (rows - 1) * room * 0.4 - Math.cos(lean) * away);
  eye.transform.rotationEuler = new Vector3(-pitch, 180, 0);
}
