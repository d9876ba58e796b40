import { expect, it, vi } from 'vitest';
import { ImagePage } from '../assets/ImagePage.ts';
import { Texture } from '../assets/Texture.ts';
import type { Vector3 } from '../math/Vector3.ts';
import { stage } from '../stage/stage.ts';
import { Camera } from './Camera.ts';
import type { CameraView } from './CameraView.ts';
import { Node3D } from './Node3D.ts';
import { Scene3D } from './Scene3D.ts';
import { Sprite } from './Sprite.ts';

it.each([[1334, 750], [844, 340], [3440, 1300]])('a picture in front of the camera reaches both sides of a display of %i × %i', (width, height) => {
  stage.setDisplay(width, height);
  const camera = new Node3D();
  camera.addComponent(Camera);
  const picture = Object.assign(camera.addChild(new Node3D()).addComponent(Sprite), { picture: new Texture(new ImagePage(1, 1)), width: 2, height: 1, facing: 'fixed' as const });
  stage.addChild(new Scene3D()).addChild3D(camera);
  const add = vi.fn();
  picture.prepare({ quads: { batch: () => ({ add }) } } as unknown as CameraView);
  const [, right, above] = add.mock.lastCall as Vector3[];
  expect(right!.length() / above!.length()).toBeGreaterThanOrEqual(width / height - 0.01);
});
