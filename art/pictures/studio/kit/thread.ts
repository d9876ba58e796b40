import { CatmullRomCurve3, Color, Mesh, MeshBasicMaterial, TubeGeometry, Vector3 } from 'three';
import { addThing, scene, type Place } from './stage.ts';

const THICK = 0.005;

/** Adds a thin thread through these positions. Its colour isn't changed by light. */
export function thread(places: readonly Place[], colour: Place, thick = THICK): void {
  const curve = new CatmullRomCurve3(places.map(place => new Vector3(...place)));
  const line = new Mesh(new TubeGeometry(curve, 24, thick, 5), new MeshBasicMaterial({ color: new Color(...colour) }));
  line.frustumCulled = false;
  scene.drawn.add(line);
  addThing({ destroy: () => line.removeFromParent() });
}
