import { loader } from '../engine/assets/Loader.ts';
import { engine } from '../engine/Engine.ts';
import { query } from '../engine/host/page.ts';
import { Color } from '../engine/math/Color.ts';
import { Vector3 } from '../engine/math/Vector3.ts';
import { Animator } from '../engine/scene/Animator.ts';
import { Camera } from '../engine/scene/Camera.ts';
import { MeshData } from '../engine/scene/MeshData.ts';
import { Node3D } from '../engine/scene/Node3D.ts';
import type { Prefab, ScenePrefab } from '../engine/scene/Prefab.ts';
import type { Scene3D } from '../engine/scene/Scene3D.ts';
import { stage } from '../engine/stage/stage.ts';
import { clock } from '../engine/time/clock.ts';
import { prefabUrl, ScenePath } from '../services/config/resourcePaths.ts';
import { DegToRad } from '../shell/numbers/values.ts';
import { bodyMesh } from '../world/entity/bodyMesh.ts';
import { modelsOf } from './modelsOf.ts';

const HALL = `${ScenePath}castle01.ls`;
const ABOVE_ALL = 200_000;
const FIELD_OF_VIEW = 14;
/** Space for each figure, in metres. */
const ROOMS = { skinRole: { width: 1.25, height: 1.9 }, skinMonster: { width: 2, height: 2.7 } };

/**
 * Shows all figures of a table side by side in the hall's light, stopped at a moment of a clip. Several clips are
 * distributed among them.
 */
export async function showCast(table: keyof typeof ROOMS): Promise<void> {
  const who = query('who')?.split(',').filter(Boolean) ?? [];
  const models = who.length > 0 ? who : await modelsOf(table);
  await loader.load([...new Set([HALL, ...models.map(prefabUrl)])]);
  const { width, height } = ROOMS[table];
  const columns = fittingColumns(models.length, width / height);
  const rows = Math.ceil(models.length / columns);
  const scene = emptyHall(Math.max(rows * height, (columns * width * stage.height) / stage.width));
  const clips = (query('clip') || 'stand').split(',');
  for (const [i, model] of models.entries()) {
    const inRow = Math.min(columns, models.length - Math.floor(i / columns) * columns);
    const place = new Vector3(((i % columns) - (inRow - 1) / 2) * width, (rows / 2 - 1 - Math.floor(i / columns)) * height + 0.1, 0);
    const [clip = '', ms = '0'] = clips[i % clips.length]!.split('@');
    const animator = stand(scene, model, place);
    animator.play(clip, Number(ms) / (animator.getClipLength(clip) ?? 1));
  }
  engine.step(1);
  clock.pause('cast');
}

/** The number of columns with which figures of this shape are largest. */
function fittingColumns(count: number, shape: number): number {
  const size = (columns: number) => Math.min(stage.width / columns / shape, stage.height / Math.ceil(count / columns));
  return Array.from({ length: count }, (_, i) => i + 1).reduce((best, columns) => (size(columns) > size(best) ? columns : best));
}

/** Creates an empty scene with the hall's light, and a camera that shows `metres` from top to bottom. */
function emptyHall(metres: number): Scene3D {
  const scene = loader.getRes<ScenePrefab>(HALL)!.create();
  for (const child of scene.root.children) child.active = false;
  Object.assign(scene, { rooms: null, vignette: 0, zOrder: ABOVE_ALL });
  scene.fog.enabled = false;
  stage.addChild(scene);
  const eye = scene.addChild3D(new Node3D('eye'));
  const camera = eye.addComponent(Camera);
  camera.fieldOfView = FIELD_OF_VIEW;
  camera.clearColor = Color.parse('#2b2d48');
  eye.transform.position = new Vector3(0, 0, metres / 2 / Math.tan(DegToRad(FIELD_OF_VIEW / 2)));
  return scene;
}

function stand(scene: Scene3D, model: string, place: Vector3): Animator {
  const node = scene.addChild3D(loader.getRes<Prefab>(prefabUrl(model))!.instantiate());
  node.transform.position = place;
  node.transform.rotationEuler = new Vector3(0, Number(query('turn') ?? 0), 0);
  const body = bodyMesh(node)!;
  body.mesh = new MeshData(body.mesh!.geometry); // always the detailed mesh, even if the figure is small
  return node.getChildAt(0)!.getComponent(Animator)!;
}
