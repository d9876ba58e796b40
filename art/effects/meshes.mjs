const TURN = 2 * Math.PI;

/** A strip of `count` pieces. `edge(t)` returns the two corners across the strip at the share `t` of its length. */
function strip(count, edge, uv = t => [[0, t], [1, t]]) {
  const corners = [];
  const triangles = [];
  for (let i = 0; i <= count; i++) {
    const t = i / count;
    edge(t).forEach((place, side) => corners.push({ place, uv: uv(t)[side] }));
    if (i < count) triangles.push([i * 2, i * 2 + 1, i * 2 + 2], [i * 2 + 1, i * 2 + 3, i * 2 + 2]);
  }
  return { corners, triangles };
}

/** Joins several meshes, so that they need only one draw call. */
function joined(name, parts) {
  const corners = [];
  const triangles = [];
  for (const part of parts) {
    triangles.push(...part.triangles.map(triangle => triangle.map(corner => corner + corners.length)));
    corners.push(...part.corners);
  }
  return [{ name, material: name, corners, triangles }];
}

/**
 * The rope of light between a hunter's hand and a towed figure: three strands that wind round each other, 2.2 metres
 * long.
 */
export function rope() {
  const strands = [0, 1, 2].map(i => {
    const turn = (i / 3) * TURN;
    return strip(
      28,
      t => {
        const angle = turn + t * TURN * 2;
        const thick = 0.055 * Math.sin(Math.PI * t) ** 0.5 + 0.012;
        return [-1, 1].map(side => [Math.cos(angle) * thick + side * 0.045 * Math.sin(angle), Math.sin(angle) * thick - side * 0.045 * Math.cos(angle), t * 2.2]);
      },
      t => [[0, t * 1.5 + i / 3], [1, t * 1.5 + i / 3]],
    );
  });
  return joined('strands', strands);
}

/** The trace of claws: three bands that stand upright on an arc in front, so that they're visible from every side. */
export function slash() {
  const reach = TURN * 0.13;
  const claws = [[2.35, 0.3, 0.42], [2.5, 0.38, 0], [2.35, 0.28, -0.4]].map(([radius, width, height], i) => {
    return strip(
      24,
      t => {
        const angle = (0.5 - t) * 2 * reach * (1 - i * 0.08);
        const thin = Math.sin(Math.PI * Math.min(1, t * 1.02)) ** 0.7;
        return [-1, 1].map(side => {
          const r = radius + side * width * thin * 0.5;
          return [Math.sin(angle) * r, height + side * width * thin, Math.cos(angle) * r];
        });
      },
      t => [[0, t], [1, t]],
    );
  });
  return joined('claws', claws);
}

/**
 * Two loops of a chain that cross in front of a figure and behind it, with a radius of 1. Each link lies across the
 * next.
 */
export function chain() {
  const corners = [];
  const triangles = [];
  const [links, along, sides] = [16, 8, 3];
  for (const lean of [-0.3, 0.3])
    for (let link = 0; link < links; link++) {
      const turn = ((link + (lean > 0 ? 0.5 : 0)) / links) * TURN;
      const [out, way] = [[Math.cos(turn), 0, Math.sin(turn)], [-Math.sin(turn), 0, Math.cos(turn)]];
      const across = link % 2 ? out : [0, 1, 0];
      const first = corners.length;
      for (let i = 0; i < along; i++) {
        const angle = (i / along) * TURN;
        for (let j = 0; j < sides; j++) {
          const round = (j / sides) * TURN;
          const thick = 0.036 * Math.cos(round);
          const depth = link % 2 ? [0, 1, 0] : out;
          const place = [0, 1, 2].map(axis => out[axis] + way[axis] * Math.cos(angle) * (0.26 + thick) + across[axis] * Math.sin(angle) * (0.12 + thick) + depth[axis] * 0.036 * Math.sin(round));
          place[1] += lean * Math.sin(turn);
          const shine = 0.42 + 0.38 * Math.sin(round + angle) + (i % 4 === 1 ? 0.35 : 0);
          corners.push({ place, uv: [0.5, 0.5], normal: out, color: [0.5 * shine, 0.68 * shine, shine, 1] });
          const [next, side] = [((i + 1) % along) * sides, (j + 1) % sides];
          const [a, b, c, d] = [i * sides + j, i * sides + side, next + j, next + side].map(corner => first + corner);
          triangles.push([a, b, c], [b, d, c]);
        }
      }
    }
  return [{ name: 'chain', material: 'chain', corners, triangles }];
}

/** A crooked throwing stick, 1.5 metres long. It lies flat and spins about its middle. */
export function stick() {
  const corners = [];
  const triangles = [];
  const [rings, sides] = [18, 7];
  for (let i = 0; i <= rings; i++) {
    const t = i / rings;
    const bend = 0.42 * Math.abs(t - 0.5) ** 1.3 * 2;
    const thick = (0.045 + 0.03 * Math.sin(t * Math.PI) + 0.008 * Math.sin(i * 2.1)) * (i === 0 || i === rings ? 0.25 : 1);
    const isCord = Math.abs(t - 0.5) < 0.1 || Math.abs(t - 0.2) < 0.035 || Math.abs(t - 0.8) < 0.035;
    for (let j = 0; j < sides; j++) {
      const angle = (j / sides) * TURN;
      const shade = 0.55 + 0.45 * Math.sin(angle);
      const base = isCord ? [0.75, 0.05, 0.07] : [0.86, 0.76, 0.6];
      corners.push({
        place: [(t - 0.5) * 1.5, Math.sin(angle) * thick, bend - 0.2 + Math.cos(angle) * thick * 1.3],
        uv: [0.5, 0.5],
        normal: [0, Math.sin(angle), Math.cos(angle)],
        color: [...base.map(part => part * shade), 1],
      });
      if (i < rings) {
        const [a, b] = [i * sides + j, i * sides + ((j + 1) % sides)];
        triangles.push([a, b, a + sides], [b, b + sides, a + sides]);
      }
    }
  }
  return [{ name: 'stick', material: 'stick', corners, triangles }];
}
