import { loader } from '../engine/assets/Loader.ts';
import { tween } from '../engine/time/tween.ts';
import { Ease } from '../engine/time/ease.ts';
import { timeOnce } from '../engine/time/waits.ts';
import { Vector3 } from '../engine/math/Vector3.ts';
import { stage } from '../engine/stage/stage.ts';
import { Box } from '../engine/ui/Box.ts';
import { Image } from '../engine/ui/Image.ts';
import { Label } from '../engine/ui/Label.ts';
import { GameManager } from '../match/GameManager.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { BONE } from '../shell/layouts/colours.ts';
import { RoleAni } from '../world/entity/clips.ts';
import { Utils3D } from '../shell/three/Utils3D.ts';
import { castle, visitor } from './places/castle.ts';
import { marks } from './marks.ts';

type Point = readonly [x: number, y: number, z: number];

interface Shot {
  ms: number;
  text: string;
  /** The camera's position at the start. */
  from: Point;
  /** The camera's position at the end. */
  to: Point;
  /** The point at which the camera looks. */
  at: Point;
  /** The point at which the camera looks at the end. By default it doesn't change. */
  atEnd?: Point;
  /** Puts figures into the picture. */
  act?(): Promise<unknown> | void;
}

const FADE_MS = 350;
const HUNTER = 200102;
const HERO = { at: new Vector3(1.6, 0, 9), yaw: 200 };

const shots: readonly Shot[] = [
  { ms: 3600, text: '午夜，城堡的大门关上了。', from: [0, 2.4, 2], to: [0, 4.2, 9], at: [0, 3, 24] },
  { ms: 3400, text: '点亮水晶，解开封印……', from: [-36.2, 1.1, 16.6], to: [-37.2, 1.5, 15.6], at: [-38.4, 0.9, 13], act: wonder },
  { ms: 3800, text: '嘘，它来了。', from: [1.9, 0.8, 6.2], to: [1.2, 1, 7.2], at: [0, 1.3, 14], act: hunt },
];

/** Prepares the game's trailer. The script that records it runs the frames. */
export async function showFilmStage(): Promise<void> {
  const match = await castle();
  await loader.load(ConfigMgr.instance.getSkinRoleModelUrl(HUNTER));
  const { cameraScript, camera, view } = match.mapMgr;
  cameraScript.isFixedAni = true;
  view.visible = true;
  match.gameViewMgr.hideAll();
  const curtain = stage.addChild(makeCurtain());
  marks['film'] = 'ready';
  for (const shot of shots) {
    await shot.act?.();
    fly(camera!.owner.transform, shot);
    const caption = curtain.getChildByName('caption') as Label;
    caption.text = shot.text;
    lift(curtain, 0);
    await timeOnce(shot.ms - FADE_MS, shots);
    lift(curtain, 1);
    await timeOnce(FADE_MS, shots);
  }
  await endCard(curtain);
  marks['film'] = 'over';
}

async function pose(at: Vector3, yaw: number, clip: (typeof RoleAni)['stand']): Promise<void> {
  const hero = GameManager.instance.roleEntity!;
  hero.sp.transform.position = at;
  hero.sp.transform.rotationEuler = new Vector3(0, yaw, 0);
  hero.playAni(clip);
}

/** Moves a crystal to a place with good light. */
async function wonder(): Promise<void> {
  const crystal = GameManager.instance.machines.find(machine => machine.ismachine)!.sp!;
  crystal.transform.position = new Vector3(-38.4, 0, 13);
  await pose(new Vector3(-37.2, 0, 12.2), 300, RoleAni.stand);
}

/** The hunter walks down the carpet, while a hider stands behind a column. */
async function hunt(): Promise<void> {
  await pose(HERO.at, HERO.yaw, RoleAni.stand);
  const hunter = await visitor(HUNTER, new Vector3(-0.6, 0, 18), 180, 'walk');
  const walk = { z: 18 };
  tween.to(walk, { z: 10.5 }, 3800, { onUpdate: () => (hunter.transform.position = new Vector3(-0.6, 0, walk.z)) });
}

function fly(transform: { position: Vector3; lookAt(target: Vector3, up: Vector3): void }, { ms, from, to, at, atEnd = at }: Shot): void {
  const way = { share: 0 };
  const between = (a: Point, b: Point) => new Vector3(...a).lerp(new Vector3(...b), way.share);
  const step = () => {
    transform.position = between(from, to);
    transform.lookAt(between(at, atEnd), Utils3D.UpV3);
  };
  step();
  tween.to(way, { share: 1 }, ms, { ease: Ease.sineInOut, onUpdate: step });
}

function makeCurtain(): Box {
  const curtain = new Box();
  curtain.zOrder = 300_000;
  Object.assign(curtain, { left: 0, right: 0, top: 0, bottom: 0 });
  const black = new Box();
  Object.assign(black, { name: 'black', left: 0, right: 0, top: 0, bottom: 0, bgColor: '#000000' });
  const caption = new Label();
  Object.assign(caption, { name: 'caption', centerX: 0, bottom: 56, fontSize: 38, bold: true, color: BONE, stroke: 4, strokeColor: '#15101c' });
  curtain.addChild(black);
  curtain.addChild(caption);
  return curtain;
}

/** Fades the black curtain to this alpha. */
function lift(curtain: Box, dark: number): void {
  tween.to(curtain.getChildByName('black')!, { alpha: dark }, FADE_MS);
}

async function endCard(curtain: Box): Promise<void> {
  (curtain.getChildByName('caption') as Label).text = '藏好了吗？';
  const logo = new Image();
  Object.assign(logo, { skin: 'loading/logo_logo.png', centerX: 0, centerY: -50, alpha: 0 });
  curtain.addChild(logo);
  tween.to(logo, { alpha: 1 }, 600);
  await timeOnce(2600, shots);
}
