// Shows the castle from its scene record. `show('h=x,y,z,yaw')` places a hider with the game's camera behind it, and
// `show('cam=x,y,z,tx,ty,tz')` looks from one point to another.
import * as THREE from 'three';
import { GLTFLoader } from 'three/addons/loaders/GLTFLoader.js';

const FOLDER = '/public/scene/Conventional/';
const load = url => new GLTFLoader().loadAsync(FOLDER + url);
const texture = async url => {
  const t = await new THREE.TextureLoader().loadAsync(FOLDER + url);
  t.flipY = false;
  t.colorSpace = THREE.SRGBColorSpace;
  return t;
};

const renderer = new THREE.WebGLRenderer({ canvas: document.getElementById('canvas'), antialias: true, preserveDrawingBuffer: true });
renderer.setSize(1334, 750, false);
renderer.toneMapping = THREE.ACESFilmicToneMapping;
renderer.toneMappingExposure = 1.02;
renderer.info.autoReset = false;

const record = await (await fetch(FOLDER + 'castle01.json')).json();
const scene = new THREE.Scene();
scene.background = new THREE.Color(record.fog.color);
scene.fog = new THREE.Fog(record.fog.color, record.fog.near, record.fog.far);
const castle = (await load(record.glb)).scene;
scene.add(castle);

const pictures = new Map();
const picture = url => {
  if (!pictures.has(url)) pictures.set(url, texture(url));
  return pictures.get(url);
};
const made = new Map();
async function material(name) {
  const r = record.materials[name];
  const map = r?.map ? await picture(r.map) : null;
  if (map) { map.wrapS = map.wrapT = THREE.RepeatWrapping; map.anisotropy = 4; }
  if (r?.kind === 'baked') {
    const lightMap = await picture(r.lightMap);
    Object.assign(lightMap, { channel: 1, generateMipmaps: false, minFilter: THREE.LinearFilter });
    return new THREE.MeshBasicMaterial({ map, lightMap, lightMapIntensity: r.lightMapScale * Math.PI, vertexColors: true });
  }
  if (r?.kind === 'glow') {
    return new THREE.MeshBasicMaterial({ map, color: r.color ? new THREE.Color(...r.color) : 0xffffff, vertexColors: name === 'castle_moonbeam', transparent: true, depthWrite: false, side: THREE.DoubleSide, fog: false, toneMapped: false, blending: THREE.AdditiveBlending });
  }
  if (r?.kind === 'unlit') return new THREE.MeshBasicMaterial({ map, toneMapped: false });
  return new THREE.MeshLambertMaterial({ map, color: r?.color ?? 0xffffff, vertexColors: r?.kind === 'figure', emissive: r?.kind === 'water' ? 0x43d8bc : 0x302010 });
}
const meshes = [];
castle.traverse(o => o.isMesh && meshes.push(o));
for (const mesh of meshes) {
  const name = mesh.material.name;
  if (!made.has(name)) made.set(name, await material(name));
  mesh.material = made.get(name);
  if (name === 'hidden') mesh.visible = false;
}
const glows = record.nodes.filter(n => n.active === false).map(n => castle.getObjectByName(n.path.split('/').at(-1).replaceAll('.', ''))).filter(Boolean);
scene.add(new THREE.HemisphereLight(0x8899ff, 0x554433, 2));

// flames
const flames = record.nodes.find(n => n.path === 'flames').sprite;
const flame = new THREE.InstancedMesh(
  new THREE.PlaneGeometry(flames.width, flames.height),
  new THREE.MeshBasicMaterial({ map: await picture(flames.map), transparent: true, depthWrite: false, fog: false, toneMapped: false, blending: THREE.AdditiveBlending }),
  flames.at.length,
);
flame.frustumCulled = false;
scene.add(flame);

// figures
const grids = await (await fetch(FOLDER + record.probes)).json();
function cubes(p) {
  const inside = g => [0, 1, 2].every(i => g.box[0][i] <= p[i] && p[i] <= g.box[1][i]);
  const g = grids.find(inside) ?? grids[0];
  const fx = Math.min(g.nx - 1.001, Math.max(0, (p[0] - g.min[0]) / g.step)), fz = Math.min(g.nz - 1.001, Math.max(0, (p[2] - g.min[1]) / g.step));
  const x = fx | 0, z = fz | 0, u = fx - x, v = fz - z, sum = new Float32Array(18);
  for (let h = 0; h < 2; h++) for (const [a, b, w] of [[0, 0, (1 - u) * (1 - v)], [1, 0, u * (1 - v)], [0, 1, (1 - u) * v], [1, 1, u * v]]) {
    for (let i = 0; i < 18; i++) sum[i] += (g.data[((h * g.nz + z + b) * g.nx + x + a) * 18 + i] / 255) ** 2 * g.scale * w * 0.5;
  }
  return [0, 1, 2, 3, 4, 5].map(i => new THREE.Color(sum[i * 3], sum[i * 3 + 1], sum[i * 3 + 2]));
}
function figureMaterial(map, light) {
  const m = new THREE.MeshLambertMaterial({ map });
  m.onBeforeCompile = shader => {
    Object.assign(shader.uniforms, { uCube: { value: light }, uRim: { value: new THREE.Color(0.42, 0.6, 1.25) } });
    shader.fragmentShader = shader.fragmentShader.replace('uniform vec3 emissive;', 'uniform vec3 emissive; uniform vec3 uCube[6]; uniform vec3 uRim;').replace(
      'vec3 outgoingLight = reflectedLight.directDiffuse + reflectedLight.indirectDiffuse + totalEmissiveRadiance;',
      `vec3 nv=normalize(vNormal), n=inverseTransformDirection(nv,viewMatrix), q=n*n;
       vec3 irr=q.x*(n.x>0.?uCube[0]:uCube[1])+q.y*(n.y>0.?uCube[2]:uCube[3])+q.z*(n.z>0.?uCube[4]:uCube[5]);
       vec3 mean=(uCube[0]+uCube[1]+uCube[2]+uCube[3]+uCube[4]+uCube[5])/6.; irr=irr*1.2+mean*.25+vec3(.05,.055,.11); irr=1.75*irr/(irr+.80);
       float f=1.-max(0.,dot(nv,normalize(vViewPosition))); f=f*f*f*smoothstep(-.3,.6,n.y);
       vec3 outgoingLight=diffuseColor.rgb*irr+uRim*f*(.10+diffuseColor.rgb*1.1);`);
  };
  return m;
}
const model = await (await fetch(FOLDER + 'r_1001_1.json')).json();
const light = cubes([0, 0, 5]);
const hider = (await load(model.glb)).scene;
const skin = figureMaterial(await texture(Object.values(model.materials)[0].map), light);
hider.traverse(o => o.isMesh && Object.assign(o, { material: skin, frustumCulled: false }));
const pose = new THREE.AnimationMixer(hider);
pose.clipAction((await load(model.animator.clips)).animations.find(clip => clip.name === 'run')).play();
pose.setTime(0.12);
scene.add(hider);

const camera = new THREE.PerspectiveCamera(60, 1334 / 750, 0.1, 200);
const at = new THREE.Matrix4();

/** Draws one view. Returns the room in which the camera is, and what drawing it took. */
window.show = words => {
  const query = new URLSearchParams(words);
  const numbers = name => query.get(name).split(',').map(Number);
  hider.visible = query.has('h');
  if (hider.visible) {
    // the game's camera: 2.9 m behind, 1.7 m above, 10 degrees down
    const [x, y, z, turn] = numbers('h');
    hider.position.set(x, y, z);
    hider.rotation.y = (turn * Math.PI) / 180;
    cubes([x, y, z]).forEach((colour, i) => light[i].copy(colour));
    const yaw = hider.rotation.y + Math.PI, pitch = Math.PI / 18, r = 2.9;
    camera.position.set(x + Math.sin(yaw) * r * Math.cos(pitch), y + 1.7 + r * Math.sin(pitch), z + Math.cos(yaw) * r * Math.cos(pitch));
    camera.rotation.set(-pitch, yaw, 0, 'YXZ');
  } else {
    const [x, y, z, ...target] = numbers('cam');
    camera.position.set(x, y, z);
    camera.lookAt(...target);
  }
  for (const glow of glows) glow.visible = query.has('glow');
  flames.at.forEach((p, i) => flame.setMatrixAt(i, at.compose(new THREE.Vector3(...p), camera.quaternion, new THREE.Vector3().setScalar(0.9 + 0.2 * ((i * 0.618) % 1)))));
  flame.instanceMatrix.needsUpdate = true;

  // draws only the rooms that are visible from the camera's room
  const eye = camera.position.toArray();
  const here = record.rooms.find(r => r.boxes.some(([a, b]) => eye.every((v, i) => a[i] <= v && v <= b[i])));
  record.rooms.forEach((r, i) => (castle.getObjectByName(r.path).visible = !here || here.sees.includes(i)));
  renderer.info.reset();
  renderer.render(scene, camera);
  return `room ${here?.path}, ${renderer.info.render.calls} calls, ${renderer.info.render.triangles} triangles`;
};
