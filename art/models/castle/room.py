"""A room of the castle while it is being built.

Points are (x, z, y): the position seen from above, then the height. `build` converts them to Blender's axes. It also moves rooms
of the east wing, which are drawn as if they were in the west, to their own side.
"""
from contextlib import contextmanager
from dataclasses import dataclass, replace

import kit
from kit import *
from plan import AREAS, BLOCKS, OPENINGS, WALL, mirrored
from stone import arch, block

# The position of each picture in the texture of pictures: left, bottom, width, height.
PICTURES = dict(
    runner=(0, 0.5, 0.5, 0.5), rug=(0.5, 0.5, 0.25, 0.25), tapestry=(0.75, 0.5, 0.25, 0.5), map=(0.5, 0.75, 0.25, 0.25),
    books1=(0, 0.375, 0.5, 0.125), books2=(0, 0.25, 0.5, 0.125), bottles=(0, 0.125, 0.5, 0.125), jars=(0, 0, 0.5, 0.125),
    lady=(0.5, 0.25, 0.125, 0.25), bell=(0.625, 0.25, 0.125, 0.25), mothrug=(0.75, 0.25, 0.25, 0.25),
    twins=(0.5, 0, 1 / 6, 0.25), lord=(2 / 3, 0, 1 / 6, 0.25), mirror=(5 / 6, 0, 1 / 6, 0.25),
    family=(0.5, 0, 0.5, 0.25),  # three portraits side by side
)  # fmt: skip
# The position of each picture in the texture of glowing things: windows, the clock and the gate's seals.
LIGHTS = dict(
    rose=(0, 0.5, 0.5, 0.5), moon=(0.5, 0.5, 0.25, 0.5), lattice=(0.75, 0.625, 0.25, 0.375), amber=(0.75, 0.5, 0.125, 0.125), dark=(0.875, 0.5, 0.125, 0.125), saint=(0, 0, 0.25, 0.5), martyr=(0.25, 0, 0.25, 0.5),
    clock=(0.5, 0.25, 0.25, 0.25), embers=(0.75, 0.25, 0.25, 0.25), sealed=(0.5, 0, 0.25, 0.25), freed=(0.75, 0, 0.25, 0.25),
)  # fmt: skip
AIR = dict(shaft=(0, 0, 0.5, 1), web=(0.5, 0.5, 0.5, 0.5), mist=(0.5, 0, 0.5, 0.5))
ATLAS = dict(picture=PICTURES, light=LIGHTS, air=AIR)
INSET = 0.004  # margin, so that neighbours in an atlas don't bleed into each other
BEVEL = 0.035  # width of bevels; a box with narrower ones needs three times as many triangles, and the camera is too far away to show them

kit.TILE.update(picture=1, light=1, air=1, cobble=2.4, plank=1.9)
kit.AVG.update(picture='#6a3a3c', light='#203060', air='#000000', cobble='#5a5c74', plank='#8a7272')


@dataclass
class Hole:
    """A door or window in a wall: its middle along the wall, half its width, and the heights of the sill, the start of the arch and the top.
    A round window has its centre at the start of the arch.
    """

    middle: float
    half: float
    sill: float
    spring: float
    top: float
    round: bool = False
    moonlit: bool = False  # moonlight enters through it

    def curve(self, wider=0.0):
        """The upper edge from right to left, as (along, height)."""
        rise = self.top - self.spring
        points = arch(self.half + wider, rise + wider, 8 if self.round or self.half > 1.6 else 5) if rise > 0 else [(self.half + wider, wider), (-self.half - wider, wider)]
        return [(self.middle + x, self.spring + y) for x, y in points]

    def outline(self, wider=0.0):
        """The whole outline. Without a sill it is open at the bottom."""
        curve = self.curve(wider)
        if self.round:
            return curve + [(2 * self.middle - x, 2 * self.spring - y) for x, y in curve[1:]]
        return [(curve[0][0], self.sill), *curve, (curve[-1][0], self.sill)]

    def columns(self):
        """The lower and upper edge at each point of the upper curve, as (along, lower, upper)."""
        return [(x, 2 * self.spring - y if self.round else self.sill, y) for x, y in self.curve()]


class CastleRoom(kit.Room):
    def __init__(s, name, east=False):
        super().__init__()
        s.name, s.east = name, east
        s.moon, s.warm, s.fill = 1, 1.8, 2.3  # the brightness of moonlight, candlelight and ambient light, compared with the hall
        s.lift, s.dusk = 2.8, 0.155  # how much nearly black places are brightened, and how much of that is blue
        s.fills = []  # soft blue lamps below the ceiling: (x, z, y, width, watts, colour)
        s.glows = []  # coloured lamps: (position, watts, colour)
        s.sun = None  # direction of the moonlight, as (x, z, y)
        s.air = []  # cobwebs and mist: quads that are drawn additively
        s.beams = []  # moonlight in the air: quads that are drawn additively
        s.floor = 0.0  # height of the floor that the moonlight reaches
        s.cloth = '#a8303c'  # colour of cushions
        s.hearth = 60  # power of the lamp in the fireplace, in watts
        s.framed = []  # openings with a moulding: (line, face of the wall, hole)

    # ------------------------------------------------------------------ the plan, as this room is drawn
    def own(s, name):
        return name[:-2] + '_e' if s.east and name.endswith('_w') else name

    def _drawn(s, thing):
        return mirrored(thing) if s.east else thing

    def area(s, name):
        return s._drawn(AREAS[s.own(name)])

    def openings(s, name):
        return [s._drawn(o) for o in OPENINGS if s.own(name) in (o.a, o.b)]

    def blocks(s, name):
        return [replace(s._drawn(b), area=name) for b in BLOCKS if b.area == s.own(name)]

    # ------------------------------------------------------------------ placing
    @contextmanager
    def at(s, x, z, y=0.0, turn=0.0, size=1.0, flip=False):
        """Everything that is drawn inside this context is moved to a position and turned by `turn` degrees (0: its front faces −z)."""
        marks = len(s.P), len(s.flames), len(s.lights), len(s.glows)
        yield s
        M = T(x, z, y) @ R('Z', turn) @ S(size * (-1 if flip else 1), size, size)
        for part in s.P[marks[0] :]:
            part.xform(M)
            if flip:
                part.uv0 = [u[::-1] for u in part.uv0]
        move = lambda p: tuple((M @ np.array([*p, 1.0]))[:3])
        for part in s.P[marks[0] :]:
            if hasattr(part, 'lit_at'):
                part.lit_at = a3(*move(part.lit_at))
        s.flames[marks[1] :] = [move(p) for p in s.flames[marks[1] :]]
        s.lights[marks[2] :] = [(move(p), watts) for p, watts in s.lights[marks[2] :]]
        s.glows[marks[3] :] = [(move(p), *rest) for p, *rest in s.glows[marks[3] :]]

    # ------------------------------------------------------------------ basic shapes
    def box(s, c, size, mat='wood', bev=0.02, rot=0, tilt=0, **kw):
        kw.pop('seg', None)
        bevel = min(bev, min(size) * 0.3)
        part = block(size, bevel if bevel > BEVEL else 0)
        if tilt:
            part.xform(R('X', tilt))
        if rot:
            part.xform(R('Z', rot))
        part.xform(T(*c))
        return s.add(part, mat, **kw)

    def add(s, part, mat, **kw):
        """Adds a part. With `timber` it uses only one plank of the wood texture, so that beams and mouldings show no joints."""
        if mat == 'timber':
            mat = 'wood'
            kw['uv0'] = plank(part, kw.pop('grain', None), s.rng) if not kw.get('uv0') else squeezed(kw['uv0'], s.rng)
        return super().add(part, mat, **kw)

    def sheet(s, points, mat, see, **kw):
        """A surface through a grid of points [rows][columns]. `see` is a position from which its front is visible."""
        return s.grid(points, mat, see=see, **kw)

    def level(s, x, z, y, mat, up=True, **kw):
        points = [[(a, b, y) for a in x] for b in z]
        return s.grid(points, mat, see=(x[0], z[0], y + (9 if up else -9)), off=(0, 0), **kw)

    def card(s, corners, mat, name, see, **kw):
        """A picture of an atlas on a quad, given by its lower left, lower right, upper left and upper right corner."""
        left, low, w, h = ATLAS[mat][name]
        left, low, w, h = left + INSET, low + INSET, w - 2 * INSET, h - 2 * INSET
        if not s.east:  # the plan is mirrored once, and rooms of the east wing twice
            left, w = left + w, -w
        a, b, c, d = corners
        uv0 = [[(left, low), (left + w, low), (left + w, low + h), (left, low + h)]]
        part = s.grid([[a, b], [c, d]], mat, see=see, uv0=uv0, **kw)
        return part

    def disc(s, middle, radius, mat, name, way, steps=28):
        """A round picture on a wall that faces the direction `way` (x, z)."""
        left, low, w, h = ATLAS[mat][name]
        turns = np.linspace(0, 2 * pi, steps + 1)[:-1]
        across = np.array([-way[1], way[0], 0])
        edge = [np.array(middle) + across * radius * math.cos(t) + (0, 0, radius * math.sin(t)) for t in turns]
        mirror = 1 if s.east else -1
        round_ = [(left + w * (0.5 + 0.485 * mirror * math.cos(t)), low + h * (0.5 + 0.485 * math.sin(t))) for t in turns]
        part = Part('disc', edge, [tuple(range(steps))])
        if face_normal(part.V) @ (*way, 0) < 0:
            part.F, round_ = [part.F[0][::-1]], round_[::-1]
        part.uv = [[(0, 0)] * steps]
        return s.add(part, mat, uv0=[round_], ld=0.1)

    # ------------------------------------------------------------------ walls
    def wall(s, line, at, span, y, mat, side, holes=(), depth=0.0, **kw):
        """The face of a wall on a line of the plan, visible from its `side` (+1 or −1), with holes."""
        face = at + side * (WALL + depth)
        see = s._seen_from(line, face + side * 9, span, y)
        cuts = sorted(holes, key=lambda h: h.middle)
        free, start = [], span[0]
        for h in cuts:
            free.append((start, h.middle - h.half))
            start = h.middle + h.half
        free.append((start, span[1]))
        for a, b in free:
            if b - a > 1e-4:
                s._strip(line, face, [(a, y[0], y[1]), (b, y[0], y[1])], mat, see, cuts, **kw)
        for h in cuts:
            clip = lambda v: min(y[1], max(y[0], v))
            rim = h.columns()
            under = rim if h.round else [rim[0], rim[-1]]
            for strip in ([(x, y[0], clip(low)) for x, low, _ in under], [(x, clip(top), y[1]) for x, _, top in rim]):
                if any(b - a > 1e-4 for _, a, b in strip):
                    s._strip(line, face, strip, mat, see, cuts, **kw)

    @staticmethod
    def _seen_from(line, across, span, y):
        middle = (span[0] + span[1]) / 2
        return (across, middle, sum(y) / 2) if line == 'x' else (middle, across, sum(y) / 2)

    def _strip(s, line, face, stops, mat, see, cuts, **kw):
        point = (lambda a, h: (face, a, h)) if line == 'x' else (lambda a, h: (a, face, h))
        part = s.grid([[point(a, low) for a, low, _ in stops], [point(a, high) for a, _, high in stops]], mat, see=see, off=(0, 0), **kw)
        part.cut = line, face, cuts

    def reveal(s, line, at, hole, mat='plain', reach=(-WALL, WALL), **kw):
        """The inner faces of an opening, through the whole wall."""
        rim = hole.outline()
        point = (lambda a, d, h: (at + d, a, h)) if line == 'x' else (lambda a, d, h: (a, at + d, h))
        middle = point(hole.middle, 0, (hole.sill + hole.spring) / 2)
        s.grid([[point(a, d, h) for a, h in rim] for d in reach], mat, see=middle, **{'ld': 0.6, **kw})

    def frame(s, line, at, side, hole, width=0.24, thick=0.08, mat='plain', **kw):
        """A moulding around an opening, on one face of the wall."""
        face = at + side * WALL
        s.framed.append((line, face, hole))
        rim, outer = hole.outline(), hole.outline(width)
        point = (lambda a, d, h: (face + side * d, a, h)) if line == 'x' else (lambda a, d, h: (a, face + side * d, h))
        rows = [
            [point(a, 0, h) for a, h in rim],
            [point(a, thick, h) for a, h in rim],
            [point(a, thick, h) for a, h in outer],
            [point(a, 0, h) for a, h in outer],
        ]
        for one, two, look in ((0, 1, 'in'), (1, 2, 'front'), (2, 3, 'out')):
            see = point(hole.middle, 9 if look == 'front' else 0.02, (hole.sill + hole.spring) / 2)
            part = s.grid([rows[one], rows[two]], mat, see=see, **{'ld': 0.7, 'tint': '#a79db8', **kw})
            if look == 'out':
                part.F = [f[::-1] for f in part.F]
                part.uv = [u[::-1] for u in part.uv]
                part.uv0 = [u[::-1] for u in part.uv0]

    def moulding(s, line, at, span, y, side, profile, mat='timber', holes=(), **kw):
        """A skirting board, rail or cornice along a wall. The points of its profile are (out of the wall, up), from bottom to top."""
        face = at + side * WALL
        see = s._seen_from(line, face + side * 9, span, (y, y))
        point = (lambda a, d, h: (face + side * d, a, h)) if line == 'x' else (lambda a, d, h: (a, face + side * d, h))
        start, free = span[0], []
        for h in sorted(holes, key=lambda h: h.middle):
            if h.sill <= y + profile[-1][1] and y < h.top:
                free.append((start, h.middle - h.half - 0.2))
                start = h.middle + h.half + 0.2
        free.append((start, span[1]))
        for a, b in free:
            if b - a > 0.02:
                s.grid([[point(a, d, y + h), point(b, d, y + h)] for d, h in profile], mat, see=see, **{'ld': 0.5, 'angle': 30, **kw})


def face_normal(v):
    n = np.zeros(3)
    for j in range(1, len(v) - 1):
        n += np.cross(v[j] - v[0], v[j + 1] - v[0])
    return n


def plank(part, grain, rng):
    """Uv that keeps every face inside one plank of the wood texture, with the grain along its longest side."""
    tile, width = kit.TILE['wood'], 0.25
    middle = (rng.randint(4) + 0.5) * width
    slide = rng.rand()
    long = int(np.argmax(np.ptp(part.V, axis=0))) if grain is None else grain
    out = []
    for f in part.F:
        v = part.V[list(f)]
        axis = int(np.argmax(np.abs(face_normal(v))))
        rest = [i for i in range(3) if i != axis]
        along = long if long in rest else rest[-1]
        across = next(i for i in rest if i != along)
        low, high = part.V[:, across].min(), part.V[:, across].max()
        scale = min(1 / tile, width * 0.86 / max(high - low, 1e-6))
        out.append([(middle + (p[across] - (low + high) / 2) * scale, slide + p[along] / tile) for p in v])
    return out


def squeezed(uv0, rng):
    """Like `plank`, for sheets and curves that already have uv."""
    u = np.array([p[0] for f in uv0 for p in f])
    low, high = u.min(), u.max()
    scale = min(1, 0.25 * 0.86 / max(high - low, 1e-6))
    middle = (rng.randint(4) + 0.5) * 0.25
    return [[(middle + (a - (low + high) / 2) * scale, b) for a, b in f] for f in uv0]
