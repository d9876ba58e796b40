import { loader } from '../../engine/assets/Loader.ts';
import '../../engine/scene/loadPrefab.ts';
import { Animator } from '../../engine/scene/Animator.ts';
import { findPart } from '../../engine/scene/findPart.ts';
import type { ScenePrefab } from '../../engine/scene/Prefab.ts';
import { stage } from '../../engine/stage/stage.ts';
import { timeOnce } from '../../engine/time/waits.ts';
import { GuideSceneRes } from '../../services/resources/prefabTables.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { title } from '../title.ts';

const SCENE = GuideSceneRes['scene']!;
const HEROES = 4;
/** How long the camera's flight takes. */
const ARRIVED_MS = 900;

/** The scene of a new player's choice without its screen: all four heroes, or the one that a camera clip shows. */
async function heroes(clip = 'texie0', hero?: number): Promise<void> {
  await title(true);
  UIMgr.closeUI(UIConfig.LoadingView);
  await loader.load([SCENE]);
  const scene = stage.addChild(loader.getRes<ScenePrefab>(SCENE)!.original);
  const people = findPart(scene.root, ['xinshou'])!.children;
  for (const [i, person] of people.slice(0, HEROES).entries()) {
    person.active = hero === undefined || hero === i;
    person.children[0]!.children[0]!.getComponent(Animator)?.play(i === hero ? 'xinshou_pose2' : 'xinshou_pose1');
  }
  findPart(scene.root, ['xinshou', 'camera_slot'])!.getComponent(Animator)!.play(clip);
  await timeOnce(ARRIVED_MS, heroes);
}

export const places = {
  'novice-stage': () => heroes(),
  'novice-chosen': () => heroes('texie4', 2),
};
