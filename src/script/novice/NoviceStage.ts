import { loader } from '../../engine/assets/Loader.ts';
import { Animator } from '../../engine/scene/Animator.ts';
import { Camera } from '../../engine/scene/Camera.ts';
import { findPart } from '../../engine/scene/findPart.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import type { ScenePrefab } from '../../engine/scene/Prefab.ts';
import type { Scene3D } from '../../engine/scene/Scene3D.ts';
import { timer } from '../../engine/time/timer.ts';
import { GuideSceneRes } from '../../services/resources/prefabTables.ts';

const SCENE = GuideSceneRes['scene']!;
const OVERVIEW = 'texie0';
const AT_ITS_END = 1;
const SOFTLY = 0.1;

/** For each area that can be tapped, from left to right: the camera's clip, the figure, and how long the figure poses. */
const SHOTS = [
  { clip: 'texie2', figure: 1, poseMs: 1300 },
  { clip: 'texie4', figure: 2, poseMs: 2200 },
  { clip: 'texie1', figure: 0, poseMs: 2200 },
  { clip: 'texie7', figure: 3, poseMs: 1300 },
] as const;

/** The hall with the four characters of the first choice. */
export class NoviceStage {
  private readonly cameragameobject: Node3D;
  private readonly Peoples: readonly Node3D[];

  /** Null if the files couldn't be loaded. */
  static async load(): Promise<NoviceStage | null> {
    const isThere = await loader.load([SCENE]);
    return isThere ? new NoviceStage(loader.getRes<ScenePrefab>(SCENE)!.create()) : null;
  }

  private constructor(readonly scene: Scene3D) {
    const stage = findPart(scene.root, ['xinshou'])!;
    this.cameragameobject = findPart(stage, ['camera_slot'])!;
    this.Peoples = stage.children.slice(0, SHOTS.length).map(place => place.children[0]!);
    for (const person of this.Peoples) animatorOf(person).play('xinshou_pose1');
  }

  /** Scales the whole picture around its middle. */
  set zoom(zoom: number) {
    this.cameragameobject.children[0]!.getComponent(Camera)!.zoom = zoom;
  }

  /** Moves the camera to the chosen figure, which poses while the others step aside. */
  choose(area: number): void {
    const { clip, figure, poseMs } = SHOTS[area]!;
    this.cameragameobject.getComponent(Animator)!.play(clip);
    this.Peoples.forEach((person, i) => (person.active = i === figure));
    const animator = animatorOf(this.Peoples[figure]!);
    animator.crossFade('xinshou_pose2', SOFTLY);
    timer.once(poseMs, this, () => animator.crossFade('xinshou_pose1', SOFTLY));
  }

  showAll(): void {
    timer.clearAll(this);
    this.cameragameobject.getComponent(Animator)!.play(OVERVIEW, AT_ITS_END);
    for (const person of this.Peoples) {
      person.active = true;
      animatorOf(person).play('xinshou_pose1');
    }
  }

  /** Frees the hall's pictures and meshes for good: it's shown only once. */
  release(): void {
    timer.clearAll(this);
    this.scene.destroy(true);
    loader.clearRes(SCENE);
  }
}

function animatorOf(person: Node3D): Animator {
  return person.children[0]!.getComponent(Animator)!;
}
