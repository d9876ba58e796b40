// Light on a shape: height from the distance to the border, light from the height, colour from the light.
import { hex, ramp } from './colour.js';
import { noise } from './noise.js';
import { SS, canvas } from './shape.js';
import { mask, sdf, blur } from './field.js';
const put = (w, h, fn) => {
  const c = canvas(w, h),
    g = c.getContext('2d'),
    im = g.createImageData(w, h);
  fn(im.data);
  g.putImageData(im, 0, 0);
  return c;
};
const sm = (a, b, x) => {
  x = Math.min(1, Math.max(0, (x - a) / (b - a)));
  return x * x * (3 - 2 * x);
};

/* ---------- materials: what turns light into colour ---------- */
export const MAT = {};
export const material = (name, o) =>
  (MAT[name] = {
    base: 0.5,
    kd: 0.55,
    spec: 0.2,
    gloss: 18,
    grain: 0.05,
    grainCell: 8,
    steps: 5,
    step: 0.45,
    rim: 0,
    rimColor: '#7fe9d0',
    wear: 0,
    ao: 0.12,
    aoR: 3,
    grad: 0.1,
    hatch: 0,
    stain: 0.08,
    ...o,
  });

/** Shade one shape in relief and return it as a canvas of SS size. */
export const field = (win, L) => {
  const M = mask(win, L.shape, { rough: L.rough ?? 0.5, roughCell: L.roughCell, seed: L.seed || 0 });
  M.D = sdf(M);
  return M;
};
export function relief(win, L, M = field(win, L)) {
  const mt = typeof L.mat === 'string' ? MAT[L.mat] : L.mat,
    { m, w, h, D } = M,
    n = w * h;
  const bev = L.bevel ?? 4,
    dep = L.depth ?? 1,
    prof = L.profile || 'round';
  let Z = new Float32Array(n);
  for (let i = 0; i < n; i++) {
    const t = Math.min(1, Math.max(0, D[i] / bev));
    let z = 0;
    if (prof === 'round') z = Math.sqrt(1 - (1 - t) * (1 - t));
    else if (prof === 'chisel') z = t;
    else if (prof === 'ridge') z = Math.sin(Math.min(1, t) * Math.PI) * 0.9 + (t >= 1 ? 0 : 0);
    else if (prof === 'inset') z = -t;
    else if (prof === 'cove') z = t * t;
    else if (prof === 'step') z = sm(0, 0.35, t) * 0.55 + sm(0.6, 1, t) * 0.45;
    Z[i] = z * bev * dep;
  }
  if (L.cut) {
    const E = mask(win, L.cut, { rough: 0.25 }).m,
      B = blur(E, w, h, 0.5),
      k = L.cutDepth ?? 1.2;
    for (let i = 0; i < n; i++) Z[i] -= B[i] * k;
  } // engraved lines
  Z = blur(Z, w, h, L.soft ?? 0.6);
  const R = ramp(L.ramp || mt.ramp),
    sd = (L.seed || 0) + win[0] * SS + win[1] * 977,
    g1 = noise(mt.grainCell * SS, 3, 31),
    g2 = noise(128, 4, 47),
    g3 = noise(4, 2, 5),
    scr = noise(64, 2, 61);
  const nl = a => {
      const l = Math.hypot(...a);
      return a.map(x => x / l);
    },
    K = nl([-0.5, -0.78, 0.62]),
    V = nl([-0.5, -0.78, 1.62]),
    C = nl([0.72, 0.62, 0.3]),
    rc = hex(L.rimColor || mt.rimColor);
  const flat = K[2],
    base = (L.tone ?? 0) + mt.base,
    steps = mt.steps,
    gr = L.grad ?? mt.grad,
    hatch = L.hatch ?? mt.hatch,
    spec = L.spec ?? mt.spec,
    rim = L.rim ?? mt.rim,
    wear = L.wear ?? mt.wear,
    bump = mt.bump || 0,
    bcell = noise((mt.bumpCell || 12) * SS, 3, 77);
  let y0 = h,
    y1 = 0;
  for (let y = 0; y < h; y += 4)
    for (let x = 0; x < w; x += 4)
      if (m[y * w + x] > 0.5) {
        if (y < y0) y0 = y;
        if (y > y1) y1 = y;
      }
  if (bump) for (let y = 0; y < h; y++) for (let x = 0; x < w; x++) Z[y * w + x] += bcell(x + sd, y + sd * 3) * bump;
  return put(w, h, px => {
    for (let y = 0; y < h; y++)
      for (let x = 0; x < w; x++) {
        const i = y * w + x,
          a = m[i];
        if (a < 0.004) continue;
        const xl = x ? i - 1 : i,
          xr = x < w - 1 ? i + 1 : i,
          yu = y ? i - w : i,
          yd = y < h - 1 ? i + w : i;
        let nx = (-(Z[xr] - Z[xl]) * SS) / 2,
          ny = (-(Z[yd] - Z[yu]) * SS) / 2,
          nz = 1;
        const l = 1 / Math.hypot(nx, ny, nz);
        nx *= l;
        ny *= l;
        nz *= l;
        const dif = nx * K[0] + ny * K[1] + nz * K[2],
          sp = Math.pow(Math.max(0, nx * V[0] + ny * V[1] + nz * V[2]), mt.gloss) - Math.pow(V[2], mt.gloss),
          rm = Math.max(0, nx * C[0] + ny * C[1] + nz * C[2] - C[2]);
        let v = base + (dif - flat) * mt.kd + gr * (0.5 - (y - y0) / (y1 - y0 + 1)) * 2 - mt.ao * Math.exp(-Math.max(0, D[i]) / mt.aoR);
        v += (g2(x + sd, y + sd) * 0.6 + g2(x * 0.37 + sd * 3, y * 0.37 + 90) * 0.7) * mt.stain + g1(x + sd * 5, y) * mt.grain;
        if (wear && D[i] < bev * 1.3) {
          const e = g1(x, y + sd * 7) + scr(x * 2, y * 2) * 0.6;
          v += wear * sm(0.25, 0.7, e) * (1 - D[i] / (bev * 1.3));
        }
        const q = v * steps + g3(x, y) * 0.1 + g1(x + 77, y) * 0.22,
          f = Math.floor(q),
          st = (f + sm(0.32, 0.68, q - f)) / steps;
        v += (st - v) * mt.step; // gouache steps
        if (hatch) {
          const u = (((x * 0.82 + y * 0.57 + g2(x, y) * 9) / SS) % 4.2) / 4.2,
            th = (L.hatchAt ?? 0.42) - v;
          if (th > 0) v -= hatch * sm(0.0, 0.22, th) * sm(0.5 - th * 1.2, 0.62 - th * 1.2, Math.abs(u - 0.5) * 2 > 0 ? 1 - Math.abs(u - 0.5) * 2 : 0);
        }
        v += spec * Math.max(0, sp);
        const k = Math.min(1023, Math.max(0, (v * 1023) | 0)) * 3,
          o = i * 4,
          r = rim * rm * 1.6;
        px[o] = R[k] + rc[0] * r;
        px[o + 1] = R[k + 1] + rc[1] * r;
        px[o + 2] = R[k + 2] + rc[2] * r;
        px[o + 3] = a * 255;
      }
  });
}
/** Quill outline round a shape: uneven, heavier on the side away from the light. */
export function outline(win, L, M = field(win, L)) {
  const { w, h, D } = M,
    c = hex(L.inkColor || '#0b0d13'),
    b = L.ink ?? 2.4,
    nz = noise(40, 3, 91),
    fn = noise(10, 2, 19),
    sd = L.seed || 0,
    hv = L.heavy ?? 0.5;
  return put(w, h, px => {
    for (let y = 1; y < h - 1; y++)
      for (let x = 1; x < w - 1; x++) {
        const i = y * w + x,
          d = -D[i];
        if (d > b * 2.2 + 2) continue;
        let gx = D[i - 1] - D[i + 1],
          gy = D[i - w] - D[i + w];
        const l = Math.hypot(gx, gy) || 1;
        const dir = (gx * 0.55 + gy * 0.83) / l;
        const wd = b * (1 + hv * dir * 0.8 + 0.26 * nz(x + sd, y) + 0.1 * fn(x, y + sd));
        const a = Math.min(1, Math.max(0, (wd - d) * SS * 0.8 + 0.5));
        if (a <= 0) continue;
        const o = i * 4;
        px[o] = c[0];
        px[o + 1] = c[1];
        px[o + 2] = c[2];
        px[o + 3] = a * 255;
      }
  });
}
