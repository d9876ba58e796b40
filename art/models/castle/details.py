"""Parts that rooms are furnished with: columns, balustrades, steps, carpets, windows, lamps, pictures."""
from kit import *
from plan import WALL, clear_span
from room import Hole
from stone import arch

# Sections of the great window's picture that other windows show: left, bottom, width, height.
SKY = (0.27, 0.0, 0.55, 0.55)  # the section with the moon, for windows that are 1.5 times as high as wide, like the picture
SLIT = (0.03, 0.25, 0.14, 0.6)
WAX = '#8088a0'  # bluish, because it's only visible in candlelight
BRASS, GOLD, STONE, IRON = '#b9873e', '#d8a850', '#a79db8', '#5d5570'
SKIRTING = [(0.06, 0), (0.06, 0.16), (0.02, 0.22), (0, 0.22)]
CORNICE = [(0, 0), (0.05, 0.02), (0.16, 0.16), (0.16, 0.24), (0, 0.26)]
BEHIND = 0.02  # a pane is this much larger than its window, so that there's no gap at its edge
DADO = [(0, 0), (0.05, 0.01), (0.07, 0.05), (0.05, 0.09), (0, 0.09)]


def between(a, b, t):
    return tuple(p + (q - p) * t for p, q in zip(a, b))


def square(angle):
    """A cross-section for `sweep`: a square with one flat side at the bottom."""
    return math.sqrt(2) * math.cos(angle + pi / 4), math.sqrt(2) * math.sin(angle + pi / 4)


def shaded(low, high, dark=0.6):
    """A function that makes a part darker toward the floor."""
    return lambda V: dark + (1 - dark) * sstep(low, high, V[:, 2])


# ---------------------------------------------------------------------- stone
def pillar(room, x, z, tall, radius=0.32, mat='plain', tint='#aaa2bd', floor=0.0):
    r = radius
    base, head = floor + 0.42, floor + tall
    profile = [(r * 1.5, base - 0.1), (r * 1.5, base), (r * 1.2, base + 0.08), (r, base + 0.2), (r * 0.95, head - 0.62), (r * 1.2, head - 0.56),
               (r * 1.2, head - 0.48), (r, head - 0.42), (r * 1.15, head - 0.25), (r * 1.7, head - 0.06), (r * 1.7, head)]  # fmt: skip
    clover = lambda an, t, q, h: (q * (1 + 0.1 * np.cos(4 * an)) * np.cos(an), q * (1 + 0.1 * np.cos(4 * an)) * np.sin(an), h + 0 * an)
    room.lathe((x, z, 0), profile, mat, 8, clover, tint=tint, grad=shaded(floor, floor + 1.6, 0.62), angle=70, cap1=False)
    room.box((x, z, floor + 0.16), (r * 3.3, r * 3.3, 0.32), mat, 0.05, drop='-z', tint='#8d86a3', grad=shaded(floor, floor + 0.4, 0.5))
    room.box((x, z, head + 0.08), (r * 3.7, r * 3.7, 0.16), mat, 0.03, tint=tint, ld=0.6)


def rib(room, start, end, rise, size=(0.12, 0.16), mat='plain', tint='#9d93ad', steps=5, **kw):
    """An arched rib between two points of equal height."""
    half = math.hypot(end[0] - start[0], end[1] - start[1]) / 2
    middle = between(start, end, 0.5)
    way = ((end[0] - start[0]) / (2 * half), (end[1] - start[1]) / (2 * half))
    path = [(middle[0] + way[0] * x, middle[1] + way[1] * x, start[2] + y) for x, y in arch(half, rise, steps)]
    room.sweep(path, np.full((len(path), 2), size), mat, 4, (way[1], -way[0], 0), tint=tint, ld=0.4, **kw)


def beam(room, start, end, wide=0.3, tall=0.36, tint='#b09aa0', **kw):
    """A timber beam from one point to another, level or slanted."""
    a, b = np.array(start, float), np.array(end, float)
    long = np.linalg.norm(b - a)
    with room.at(*between(start, end, 0.5), turn=math.degrees(math.atan2(b[1] - a[1], b[0] - a[0]))):
        part = room.box((0, 0, 0), (long, wide, tall), 'timber', 0.03, grain=0, tint=tint, **{'ld': 0.35, **kw})
        part.xform(R('Y', -math.degrees(math.asin((b[2] - a[2]) / long))))


def pier(room, x, z, size, floor, top, tint='#9d93ad'):
    """A pier of hewn stone that covers the end of a wall where it's visible from the side."""
    room.box((x, z, (floor + top) / 2), (*size, top - floor), 'plain', 0.03, drop='-z+z', tint=tint, grad=shaded(floor, floor + 1.4, 0.6), ld=0.6)


def cover(room, x, z, y, mat='plain', tint='#9d93ad'):
    """Closes a narrow gap in a floor. It takes the baked light of its surroundings."""
    for a, b in zip(np.linspace(*z, cuts(z)), np.linspace(*z, cuts(z))[1:]):
        for c, d in zip(np.linspace(*x, cuts(x)), np.linspace(*x, cuts(x))[1:]):
            room.level((c, d), (a, b), y, mat, tint=tint).borrow = True


def cuts(span, metres=1.2):
    """The number of points that cut a span into equal pieces, none longer than `metres`."""
    return 1 + math.ceil((span[1] - span[0]) / metres)


# ---------------------------------------------------------------------- wood
def balustrade(room, start, end, gap=0.56, tall=0.9, mat='timber', tint='#e0c4b0', posts=(True, True)):
    """A balustrade between two points on the floor or on a slope."""
    a, b = np.array(start, float), np.array(end, float)
    up = np.array([0, 0, 1.0])
    long = np.linalg.norm((b - a)[:2])
    for h, size in ((tall - 0.04, (0.07, 0.045)), (0.07, (0.06, 0.04))):
        room.sweep([a + up * h, b + up * h], np.full((2, 2), size), mat, 4, prof=square, tint=tint, ld=0.5)
    count = max(1, round(long / gap))
    for i in range(count):
        p = a + (b - a) * (i + 0.5) / count
        room.lathe(p, [(0.022, 0.1), (0.05, 0.32), (0.022, 0.55), (0.035, tall - 0.07)], mat, 4, cap1=False, ld=0.35, tint=tint)
    for p, on in ((a, posts[0]), (b, posts[1])):
        if on:
            room.box(p + up * (tall / 2 + 0.06), (0.16, 0.16, tall + 0.12), mat, 0.02, drop='-z', tint=tint, ld=0.6)


def steps(room, line, start, end, across, low, high, mat='wood', **kw):
    """A flight of steps between two positions along a line of the plan. Treads and risers are one folded sheet."""
    count = max(2, round((high - low) / 0.19))
    rise, run = (high - low) / count, (end - start) / count
    path = []
    for i in range(count):
        path += [(start + i * run, low + i * rise), (start + i * run, low + (i + 1) * rise)]
    path.append((end, high))
    point = (lambda s, a, h: (s, a, h)) if line == 'x' else (lambda s, a, h: (a, s, h))
    see = point(start - run * 3, sum(across) / 2, high + 5)
    rows = [[point(s, a, h) for a in across] for s, h in path]
    room.grid(rows, mat, see=see, angle=20, grain=1 if line == 'x' else 0, **{'ld': 1.4, 'tint': '#ffffff', **kw})
    return count


def runner(room, path, wide=2.3, lift=0.02):
    """A red carpet along points (x, z, y). Its pattern repeats every 2.4 m."""
    path = np.asarray(path, float)
    far = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(path, axis=0), axis=1))])
    stops = sorted({*far, *np.arange(2.4, far[-1], 2.4)})
    points = np.stack([np.interp(stops, far, path[:, i]) for i in range(3)], 1)
    way = points[-1, :2] - points[0, :2]  # seen from above, all these carpets are straight
    way = way / np.linalg.norm(way)
    side = np.array([-way[1], way[0], 0]) * wide / 2
    left, low, w, h = 0.003, 0.503, 0.494, 0.494
    for i in range(len(stops) - 1):
        a, b = stops[i] / 2.4, stops[i + 1] / 2.4
        start = math.floor(a + 1e-6)
        v0, v1 = low + h * (a - start), low + h * (b - start)
        p, q = points[i] + (0, 0, lift), points[i + 1] + (0, 0, lift)
        room.grid(
            [[p - side, p + side], [q - side, q + side]], 'picture', see=(p + q) / 2 - (*way, -9), ld=1.2,
            uv0=[[(left, v0), (left + w, v0), (left + w, v1), (left, v1)]],
        )  # fmt: skip


def rug(room, x, z, wide, deep, y=0.0, name='rug', turn=0, tint='#ffffff'):
    with room.at(x, z, y + 0.02, turn):
        a, b = wide / 2, deep / 2
        room.card([(-a, -b, 0), (a, -b, 0), (-a, b, 0), (a, b, 0)], 'picture', name, (0, 0, 9), tint=tint, ld=1.1)


# ---------------------------------------------------------------------- walls
def window(room, line, at, side, hole, glass='lattice', deep=0.25, sill=True, frame=True, tint=STONE):
    """A window with the night behind it: glowing glass, a deep reveal and a frame. `Room.wall` cuts the hole itself."""
    recess(room, line, at, side, hole, deep, sill, frame, tint)
    low = 2 * hole.spring - hole.top if hole.round else hole.sill
    more = hole.half + BEHIND
    pane(room, line, at - side * deep, side, (hole.middle - more, hole.middle + more), (low - BEHIND, hole.top + BEHIND), glass, hole.moonlit)


def recess(room, line, at, side, hole, deep, sill=True, frame=True, tint=STONE):
    """A window without its glass."""
    room.reveal(line, at, hole, reach=(side * WALL, -side * deep), tint=tint)
    point = (lambda a, h, d: (at + side * d, a, h)) if line == 'x' else (lambda a, h, d: (a, at + side * d, h))
    a, b = hole.middle - hole.half, hole.middle + hole.half
    if not hole.round:
        ledge = [[point(q, hole.sill, d) for q in (a, b)] for d in (-deep, WALL)]
        room.grid(ledge, 'plain', see=point(hole.middle, hole.sill + 9, 0), tint=tint, ld=0.6)
    if frame:
        room.frame(line, at, side, hole, 0.16, 0.06, tint=tint)
    if sill:
        size = (0.16, b - a + 0.3, 0.1) if line == 'x' else (b - a + 0.3, 0.16, 0.1)
        board = room.box(point(hole.middle, hole.sill - 0.05, WALL + 0.08), size, 'plain', 0.025, tint=tint, ld=0.6)
        board.slip = np.subtract(point(0, 0.002, -0.03), point(0, 0, 0))  # moved behind the edge, because otherwise the wall would flicker through


def pane(room, line, at, side, along, y, glass, moonlit=False):
    """A flat pane of glass. Moonlight only enters if it's `moonlit`: one beam gives a room contrast, many make it grey."""
    point = (lambda a, h: (at, a, h)) if line == 'x' else (lambda a, h: (a, at, h))
    see = (at + side * 9, sum(along) / 2, y[0]) if line == 'x' else (sum(along) / 2, at + side * 9, y[0])
    a, b = along if (line == 'x') != (side > 0) else along[::-1]
    part = room.card([point(a, y[0]), point(b, y[0]), point(a, y[1]), point(b, y[1])], 'light', glass, see, ld=0.1)
    part.glass = glass if moonlit else 'shut'
    wide, tall = along[1] - along[0], y[1] - y[0]
    part.sky = ((*SKY[:3], SKY[3] * tall / wide / 1.5) if wide > 1 else SLIT) if glass == 'moon' else None


def tracery(room, line, at, hole, bar=0.13, tint='#8c84a2'):
    """Stone bars that divide a window into three lancets below a ring. They are thick, so that their shadows reach far into the room."""
    point = (lambda a, h: (at, a, h)) if line == 'x' else (lambda a, h: (a, at, h))
    up = (1, 0, 0) if line == 'x' else (0, -1, 0)

    def draw(path, r):
        room.sweep([point(hole.middle + a, h) for a, h in path], np.full((len(path), 2), (r, r * 1.3)), 'plain', 4, up, tint=tint, ld=0.6)

    tall, third = hole.top - hole.sill, hole.half * 2 / 3
    spring, centre, ring = hole.sill + 0.445 * tall, hole.sill + 0.737 * tall, 0.44 * hole.half
    for a in (-third / 2, third / 2):
        draw([(a, hole.sill), (a, spring + 0.1 * tall)], bar)
    for a in (-third, 0, third):
        draw([(a + x, spring + y) for x, y in arch(third / 2, third * 0.66, 4)], bar * 0.75)
    for h in (0.16, 0.327):
        draw([(-hole.half, hole.sill + h * tall), (hole.half, hole.sill + h * tall)], bar * 0.4)
    draw([(ring * math.cos(t), centre + ring * math.sin(t)) for t in np.linspace(0, 2 * pi, 21)], bar)
    for k in range(6):
        t = k * pi / 3 + pi / 6
        draw([(0, centre), (ring * math.cos(t), centre + ring * math.sin(t))], bar * 0.45)


def picture(room, line, at, side, middle, y, wide, tall, name, lean=0, tint='#b98a45'):
    """A framed painting on a wall."""
    face = at + side * (WALL + 0.03)
    turn = (90 if side > 0 else -90) if line == 'x' else (180 if side > 0 else 0)
    place = (face, middle, y) if line == 'x' else (middle, face, y)
    with room.at(*place, turn=turn):
        a, b = wide / 2, tall / 2
        parts = [room.card([(-a, 0, -b), (a, 0, -b), (-a, 0, b), (a, 0, b)], 'picture', name, (0, -9, 0), ld=0.8)]
        for x, h, w, t in ((0, b, wide + 0.16, 0.1), (0, -b, wide + 0.16, 0.1), (-a, 0, 0.1, tall), (a, 0, 0.1, tall)):
            parts.append(room.box((x, -0.02, h), (w, 0.07, t), 'plain', 0, tint=tint, ld=0.5, drop='+y'))
        for part in parts:
            part.xform(R('Y', lean))


def banner(room, x, z, y, turn, wide=0.8, tall=1.9):
    """A banner that hangs down from `y`. Its front faces the direction `turn` (0: −z)."""
    with room.at(x, z, y, turn):
        u = np.linspace(-wide / 2, wide / 2, 5)
        rows, uv = [], []
        levels = [0, 0.33, 0.66, 0.86, 1]
        for t in levels:
            hem = 0.16 * (1 - np.abs(u) / (wide / 2)) if t == 1 else 0 * u
            rows.append([(a, -0.03 - 0.05 * math.sin(a * 9 + t * 2) * t, -tall * t - h) for a, h in zip(u, hem)])
        left, low, w, h = 0.754, 0.504, 0.242, 0.492
        for i in range(len(levels) - 1):
            for j in range(4):
                uv.append([(left + w * (j + p) / 4, low + h * (1 - (levels[i + q]))) for p, q in ((0, 0), (1, 0), (1, 1), (0, 1))])
        room.grid(rows, 'picture', see=(0, -9, -tall / 2), uv0=uv, angle=180, ld=0.7)
        room.sweep([(-wide / 2 - 0.08, -0.03, 0.02), (wide / 2 + 0.08, -0.03, 0.02)], np.full(2, 0.025), 'plain', 5, tint=BRASS, ld=0.3)


# ---------------------------------------------------------------------- lamps
def sconce(room, line, at, side, middle, y, watts=12):
    """One candle on a wall."""
    face = at + side * WALL
    place = (face, middle, y) if line == 'x' else (middle, face, y)
    out = (side, 0) if line == 'x' else (0, side)
    x, z = place[0] + out[0] * 0.2, place[1] + out[1] * 0.2
    room.sweep([(place[0], place[1], y - 0.08), (x, z, y - 0.1), (x, z, y)], np.full(3, 0.018), 'plain', 4, (out[1], out[0], 0.01), tint='#8a5f30', ld=0.3)
    cup = room.lathe((x, z, y), [(0.02, -0.06), (0.08, 0.02), (0.085, 0.05)], 'plain', 7, tint=BRASS, ld=0.4)
    cup.relit = True  # its own underside is dark, where brass would look black
    candle(room, (x, z, y + 0.05), 0.17, 0.026, watts)
    at = lambda far, up: (place[0] + out[0] * far, place[1] + out[1] * far, y + up)
    path = [at(0.07, -0.13), at(0.06, -0.19), at(0.13, -0.215), at(0.19, -0.15), at(0.2, -0.05)]
    below = lambda V: np.interp(V[:, 2] - y, [-0.25, -0.12], [0.45, 1])
    scroll = room.sweep(path, np.array([0.006, 0.016, 0.017, 0.013, 0.018]), 'plain', 4, (out[1], out[0], 0.01), tint=GOLD, grad=below)
    for part in (scroll, shield(room, place, out)):
        part.borrow, part.lit_at = True, a3(*at(0.15, 0.15))  # in front of any picture frame next to it


def shield(room, place, out):
    """A brass plate behind a candle, pointed at the top and bottom, with a bright centre and a dark rim."""

    def beaten(angle, t, r, far):
        across = -0.085 * r * np.sin(angle)
        return across * -out[1] + far * out[0], across * out[0] + far * out[1], 0.19 * r * np.cos(angle) * (0.72 + 0.28 * np.abs(np.cos(angle))) - 0.06

    return room.lathe(place, [(1, 0.004), (0.76, 0.026), (0.01, 0.045)], 'plain', 8, beaten, tint=GOLD, cap1=False, grad=lambda V: np.repeat([0.42, 0.8, 1.15], 8))


def candle(room, place, tall=0.16, thick=0.026, watts=0.0, lift=0.1):
    x, z, y = place
    room.lathe(
        place,
        [(thick * 1.15, 0), (thick, tall), (0.004, tall - 0.01)],
        'plain',
        5,
        tint='#f0d6a0',
        ld=0.4,
        cap1=False,
        grad=lambda V: 0.75 + 0.9 * sstep(y + tall * 0.3, y + tall, V[:, 2]),
    )
    room.flames.append((x, z, y + tall + 0.035))
    if watts:
        room.lights.append(((x, z, y + tall + lift), watts))


def candles(room, x, z, y, count=4, spread=0.16, watts=9):
    """A group of candles in melted wax. Their lamp is a little higher than the flames, so that near walls aren't overexposed."""
    rng = room.rng
    for i in range(count):
        a, r = i * 2.4 + rng.rand(), spread * (0.25 + 0.75 * rng.rand())
        candle(room, (x + r * math.cos(a), z + r * math.sin(a), y), rng.uniform(0.08, 0.24), rng.uniform(0.024, 0.036), watts if i == 0 else 0, 0.38)
    pool = room.lathe((x, z, y), [(spread * 1.5, 0.003), (spread * 1.3, 0.018), (spread * 0.5, 0.022)], 'plain', 9, tint=WAX, ld=0.5)
    far = np.hypot(pool.V[:, 0] - x, pool.V[:, 1] - z) / spread
    pool.tint = pool.tint * np.interp(far, [0.5, 1.3, 1.5], [1, 0.8, 0.45])[:, None]
    # Wax that has run down and hardened.
    lobes = lambda an, t, r, h: (r * np.cos(an) * flow(an), r * np.sin(an) * flow(an), h + 0 * an)
    flow = lambda an: 1.3 + 0.16 * np.sin(3 * an + x) + 0.45 * np.cos((an - 2 * z) / 2) ** 16 + 0.35 * np.cos((an - 2 * z - 2.2) / 2) ** 24
    rim = lambda V: np.interp(V[:, 2] - y, [0.002, 0.023], [0.5, 1.1])
    room.lathe((x, z, y), [(spread * 1.22, 0.002), (spread * 1.1, 0.023)], 'plain', 14, lobes, tint=WAX, grad=rim).borrow = pool


def chandelier(room, x, z, y, top, radius=0.85, arms=6, watts=46):
    ring = [(x + radius * math.cos(t), z + radius * math.sin(t), y) for t in np.linspace(0, 2 * pi, 2 * arms + 1)]
    room.sweep(ring, np.full((len(ring), 2), (0.035, 0.05)), 'plain', 4, tint='#a87a3a', ld=0.3)
    for k in range(arms):
        t = 2 * pi * k / arms
        edge = (x + radius * math.cos(t), z + radius * math.sin(t), y)
        room.sweep([edge, (x, z, y + radius * 1.1)], np.full(2, 0.014), 'plain', 3, tint='#8a5f30', ld=0.2)
        candle(room, (edge[0], edge[1], y + 0.05), 0.16, 0.028)
    room.sweep([(x, z, y + radius * 1.05), (x, z, top)], np.full(2, 0.02), 'plain', 4, (0, 1, 0), tint='#6d5a66', ld=0.2)
    room.lights += [((x, z, y + 0.25), watts), ((x, z, y - 0.25), watts * 0.4)]


def candelabrum(room, x, z, y, tall=1.35, watts=20):
    """A candelabrum with three candles, for the floor or a piece of furniture."""
    room.lathe((x, z, y), [(0.16, 0), (0.06, 0.06), (0.025, 0.12), (0.04, tall * 0.5), (0.022, tall * 0.55), (0.03, tall)], 'plain', 7, tint=BRASS, ld=0.4)
    arm = [(x + a, z, y + tall - 0.12 + 0.1 * abs(a) / 0.2) for a in (-0.2, 0, 0.2)]
    room.sweep(arm, np.full(3, 0.015), 'plain', 4, tint=BRASS, ld=0.3)
    for a, h in ((-0.2, 0), (0, 0.04), (0.2, 0)):
        candle(room, (x + a, z, y + tall + h), 0.17, 0.024, watts if a == 0 else 0)


def lantern(room, x, z, y, top=None, watts=24):
    """A lantern with six panes of amber glass in an iron cage."""
    corner = lambda k, r: (x + r * math.cos(k * pi / 3), z + r * math.sin(k * pi / 3))
    room.lathe((x, z, y), [(0.10, 0), (0.145, 0.02), (0.145, 0.045), (0.12, 0.05)], 'plain', 6, tint=IRON, ld=0.3, angle=20, cap0=True)
    room.lathe((x, z, y), [(0.15, 0.285), (0.16, 0.30), (0.06, 0.40), (0.03, 0.43)], 'plain', 6, tint=IRON, ld=0.3, angle=20, cap0=True)
    for k in range(6):
        (a, b), (c, d) = corner(k, 0.125), corner(k + 1, 0.125)
        room.card([(a, b, y + 0.05), (c, d, y + 0.05), (a, b, y + 0.29), (c, d, y + 0.29)], 'light', 'amber', (4 * a - 3 * x + c - x, 4 * b - 3 * z + d - z, y), ld=0.1)
        a, b = corner(k, 0.132)
        room.sweep([(a, b, y + 0.04), (a, b, y + 0.29)], np.full(2, 0.011), 'plain', 3, (0, 1, 0), tint=IRON, ld=0.2)
    if top:
        room.sweep([(x, z, y + 0.42), (x, z, top)], np.full(2, 0.012), 'plain', 3, (0, 1, 0), tint=IRON, ld=0.2)
    room.flames.append((x, z, y + 0.16))
    room.lights.append(((x, z, y - 0.1), watts))


# ---------------------------------------------------------------------- air
def web(room, corner, a, b):
    """A cobweb between two edges that start in a corner."""
    c, a, b = (np.array(v, float) for v in (corner, a, b))
    room.air.append(('web', [c, c + a, c + b, c + a + b], 1))


def shaft(room, hole_corners, way, strength=0.3):
    """A beam of moonlight in the air, from two upper corners of a window in the direction `way`."""
    a, b = (np.array(p, float) for p in hole_corners)
    way = np.array(way, float)
    wider = (b - a) * 0.15
    room.beams.append(('shaft', [a + way - wider, b + way + wider, a, b], strength))


def moonbeam(room, line, at, side, hole, reach=1.0):
    """The light in the air behind a moonlit window: sheets along the beam, horizontal and vertical."""
    point = (lambda a, h: (at + side * 0.3, a, h)) if line == 'x' else (lambda a, h: (a, at + side * 0.3, h))
    way = np.array(room.sun, float)
    way *= reach * (hole.spring - room.floor) / -way[2]
    middle, w = hole.middle, hole.half
    high = hole.spring + 0.4 * (hole.top - hole.spring)
    for a in (-0.45, 0.45):
        shaft(room, (point(middle + (a - 0.4) * w, high), point(middle + (a + 0.4) * w, high)), way, 0.7)
    for a in (-0.6, 0, 0.6):
        shaft(room, (point(middle + a * w, hole.top - 0.2), point(middle + a * w, hole.sill + 0.2)), way, 0.7)


def ground_mist(room, places, y=0.0):
    """Thin sheets of mist above the floor, each given as (x, z, width)."""
    for k, (x, z, wide) in enumerate(places):
        a, b, h = wide / 2, wide * 0.36, y + 0.14 + 0.09 * (k % 3)
        room.air.append(('mist', [(x - a, z - b, h), (x + a, z - b, h), (x - a, z + b, h), (x + a, z + b, h)], 1))


def door_hole(opening, floor=0.0, tall=4.3):
    """The arched hole for a door of the plan."""
    low, high = clear_span(opening)
    half = (high - low) / 2
    rise = min(half, 2.0)
    return Hole((low + high) / 2, half, floor, floor + tall - rise, floor + tall)
