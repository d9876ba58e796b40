"""The castle's textures: carpets, books and portraits, and everything that glows: windows, the clock, the gate's seals."""

from tiles import *

from room import AIR, LIGHTS, PICTURES


def canvas(w, h):
    """Coordinates of all pixels: x to the right and y up, both from 0 to 1."""
    y, x = np.mgrid[0:h, 0:w]
    return (x + 0.5) / w, (y + 0.5) / h


def lay(picture, colour, mask):
    """Paints a colour where the mask is 1."""
    return picture * (1 - mask[..., None]) + (hexc(colour) if isinstance(colour, str) else colour) * mask[..., None]


def inside(distance, soft=0.004):
    return sstep(soft, -soft, distance)


def flat(colour, x):
    return np.tile(hexc(colour), (*x.shape, 1))


def line(x, y, a, b, wide):
    return inside(seg2(x, y, *a, *b) - wide)


def aged(picture, seed, strength=0.35):
    n = picture.shape[0]
    noise = tn(max(n, picture.shape[1]), 6, seed, 5)[:n, : picture.shape[1]]
    return picture * (1 - strength / 2 + strength * noise)[..., None]


# ---------------------------------------------------------------------- signs: the lily is the wallpaper's alone
def star(u, v):
    """A ring with eight points, for carpets."""
    ray = lambda x, y, long: (np.abs(x) ** 0.6 + np.abs(y) ** 0.6 + 1e-9) ** (1 / 0.6) - long
    points = np.minimum(ray(u, v, 0.37), ray((u + v) * 0.707, (u - v) * 0.707, 0.27))
    r = np.hypot(u, v)
    return np.minimum(np.maximum(np.minimum(points, r - 0.12), 0.05 - r), np.abs(r - 0.43) - 0.011)


def chalice(u, v):
    """The family's emblem, for banners: the grail below its drop, with five small lights."""
    at = lambda heights, widths: np.abs(u) - np.interp(v, heights, widths, left=-0.2, right=-0.2)
    cup = at(
        [-0.42, -0.39, -0.35, -0.28, -0.2, -0.18, -0.13, -0.11, -0.05, 0.0, 0.08, 0.18, 0.2],
        [0.19, 0.19, 0.08, 0.035, 0.03, 0.065, 0.065, 0.03, 0.05, 0.14, 0.20, 0.235, 0.235],
    )
    drop = at([0.25, 0.28, 0.32, 0.36, 0.42], [0, 0.045, 0.05, 0.03, 0])
    lights = np.min([np.hypot(u - 0.36 * math.cos(t), v - 0.16 - 0.36 * math.sin(t)) - 0.022 for t in np.linspace(0.12, pi - 0.12, 5)], 0)
    return np.minimum(np.minimum(cup, drop), lights)


def eye(u, v):
    """An eye in the same ring as the emblem."""
    lids = np.hypot(u, np.abs(v) + 0.19) - 0.39
    ball = np.maximum(np.hypot(u, v) - 0.14, 0.035 - np.hypot(u, 0.4 * v))
    lashes = np.min([seg2(u, np.abs(v), x, 0.225 - 0.5 * x * x, 1.35 * x, 0.33 - 0.7 * x * x) for x in (-0.2, -0.1, 0, 0.1, 0.2)], 0) - 0.012
    return np.minimum.reduce([np.abs(lids) - 0.014, ball, lashes, np.abs(np.hypot(u, v) - 0.43) - 0.011])


def moth(u, v):
    """A moth, which appears on many things in the castle."""
    x = np.abs(u)
    drop = lambda a, b, long, wide, turn: np.hypot(((x - a) * math.cos(turn) + (v - b) * math.sin(turn)) / long, ((v - b) * math.cos(turn) - (x - a) * math.sin(turn)) / wide) - 1
    wings = np.minimum(drop(0.2, 0.09, 0.22, 0.12, 0.45), drop(0.13, -0.14, 0.15, 0.09, -0.75)) * 0.1
    spots = 0.035 - np.minimum(np.hypot(x - 0.25, v - 0.11), np.hypot(x - 0.15, v + 0.16) + 0.012)
    body = seg2(x, v, 0, 0.12, 0, -0.2) - 0.03
    feelers = np.abs(np.hypot(x - 0.12, v - 0.15) - 0.12) - 0.008 + 9 * ((v < 0.17) | (x > 0.12))
    return np.minimum.reduce([np.maximum(wings, spots), body, feelers])


def by_turns(u, v):
    """Two signs that take turns in each tile of a carpet."""
    return np.where(np.arange(len(u))[:, None] < len(u) // 2, star(u, v), eye(u, v))


# ---------------------------------------------------------------------- things on walls and floors
def fissures(n, seed, *_):
    """A few long cracks that run straight through all slabs, each with a branch."""
    rng, y_x = np.random.RandomState(seed), np.mgrid[0:n, 0:n].astype(float)
    out_ = np.zeros((n, n))

    def run(place, way, steps, wide):
        for k in range(steps):
            way += rng.uniform(-0.45, 0.45)
            long = n * rng.uniform(0.03, 0.07)
            tip = place + long * np.array([math.sin(way), math.cos(way)])
            rel = [(axis - at + n / 2) % n - n / 2 for axis, at in zip(y_x, place)]  # the tile continues at its opposite edge
            thick = wide * (1 - k / steps)
            out_[:] = np.maximum(out_, sstep(thick + 0.9, thick, seg2(rel[1], rel[0], 0, 0, tip[1] - place[1], tip[0] - place[0])))
            if k == steps // 2 and steps > 4:
                run(tip, way + rng.choice([-0.8, 0.8]), 3, thick)
            place = tip

    for _ in range(5):
        run(rng.rand(2) * n, rng.rand() * 2 * pi, 6, 1.1)
    return out_


def rug(w, h):
    x, y = canvas(w, h)
    u, v = x - 0.5, y - 0.5
    edge = np.maximum(np.abs(u), np.abs(v))
    p = flat('#27475a', x)
    p = lay(p, '#8e1c30', inside(edge - 0.40))
    p = lay(p, '#c98a3e', inside(np.abs(edge - 0.40) - 0.008) + 0 * u)
    p = lay(p, '#d8a24c', inside(np.abs(edge - 0.462) - 0.006))
    p = lay(p, '#e0b070', 0.85 * inside(star(u / 0.66, v / 0.66)))
    r = np.hypot(u, v)
    p = lay(p, '#d8a24c', inside(np.abs(r - 0.33) - 0.006))
    fringe = (np.abs(v) > 0.488) * (np.sin(x * w * 1.3) > 0)
    return aged(lay(p, '#d8c49a', fringe * 1.0), 3)


def mothrug(w, h):
    """A carpet with moths. It is grey, so that each room can colour it."""
    x, y = canvas(w, h)
    u, v = x - 0.5, y - 0.5
    edge, r, a = np.maximum(np.abs(u), np.abs(v)), np.hypot(u, v), np.arctan2(v, u)
    p = flat('#86829c', x)
    p = lay(p, '#b6b2ca', inside(edge - 0.41))
    p = lay(p, '#fff0c8', inside(np.abs(edge - 0.41) - 0.008) + inside(np.abs(edge - 0.465) - 0.006))
    p = lay(p, '#6c6886', inside(r - 0.34 - 0.02 * np.cos(a * 16)))
    wings = moth(u / 0.72, v / 0.72)
    p = lay(p, '#ffecc0', 0.95 * inside(wings))
    p = lay(p, '#6c6886', 0.75 * inside(np.abs(wings + 0.022) - 0.005))
    for s, t in ((-1, -1), (-1, 1), (1, -1), (1, 1)):
        p = lay(p, '#ffecc0', 0.8 * inside(star((u - 0.335 * s) / 0.15, (v - 0.335 * t) / 0.15), 0.02))
    fringe = (np.abs(v) > 0.488) * (np.sin(x * w * 1.3) > 0)
    return aged(lay(p, '#e8e0d0', fringe * 1.0), 7)


def wallpaper(n=512):
    """A damask wallpaper with thin gold stripes. It is grey, so that each room can colour it."""
    x, y = canvas(n, n)
    u, v = (x * 2) % 1 - 0.5, ((y * 2 + 0.5 * (np.floor(x * 2) % 2)) % 1) - 0.5
    figure = inside(motif(u, v) + (tn(n, 9, 3, 4) - 0.5) * 0.02, 0.009)
    p = lay(flat('#8c8a9a', x), '#d8d4e0', 0.8 * figure)
    p = lay(p, '#f0d098', 0.7 * (np.abs(u) > 0.472))
    p = p * (0.76 + 0.46 * tn(n, 3, 44, 5))[..., None]
    p = lay(p, '#585468', 0.4 * sstep(0.60, 0.74, tn(n, 14, 8, 3, ar=0.12)))
    return shade(figure * 2.2 + tn(n, 20, 9, 4) * 2, p, hexc('#3c3850'), hexc('#f4ecf4'), top=3, edge=0.8)


def tapestry(w, h):
    x, y = canvas(w, h)
    u, v = x - 0.5, (y - 0.5) * h / w
    p = flat('#8e1c30', x)
    edge = np.minimum(0.5 - np.abs(u), h / w / 2 - np.abs(v))
    p = lay(p, '#d8a24c', inside(np.abs(edge - 0.06) - 0.012, 0.01))
    p = lay(p, '#e0a850', 0.9 * inside(chalice(u / 0.92, (v - 0.1) / 0.92), 0.012))
    for k in (-0.62, 0.78):
        p = lay(p, '#e0a850', 0.9 * inside(star(u / 0.36, (v - k) / 0.36), 0.02))
    return aged(p, 5, 0.5)


def chart(w, h):
    x, y = canvas(w, h)
    p = flat('#c9b184', x)
    land = tn(w, 3, 12, 5)
    p = lay(p, '#9c8a5c', sstep(0.52, 0.53, land))
    p = lay(p, '#5a3f2c', inside(np.abs(land - 0.525) - 0.008, 0.004))
    for k in range(1, 6):
        p = lay(p, '#7d6244', 0.4 * (inside(np.abs(x - k / 6) - 0.002) + inside(np.abs(y - k / 6) - 0.002)).clip(0, 1))
    p = lay(p, '#a03a3a', line(x, y, (0.2, 0.3), (0.7, 0.62), 0.005) + inside(np.hypot(x - 0.7, y - 0.62) - 0.02))
    return aged(p, 9, 0.5) * (1 - 0.5 * sstep(0.42, 0.52, np.maximum(np.abs(x - 0.5), np.abs(y - 0.5))))[..., None]


def books(seed):
    def paint(w, h):
        x, y = canvas(w, h)
        rng = np.random.RandomState(seed)
        p = flat('#2c2232', x)
        at = 0.004
        colours = ['#7a2630', '#2f5a5e', '#8a6a36', '#463a6a', '#5a6e48', '#6a4030', '#a08a68', '#33405e']
        while at < 0.985:
            wide, tall = rng.uniform(0.018, 0.044), rng.uniform(0.68, 0.93)
            if rng.rand() < 0.07:
                at += rng.uniform(0.02, 0.05)
                continue
            lean = rng.uniform(-0.02, 0.02) * (rng.rand() < 0.2)
            u = (x - at - lean * y) / wide
            book = (u > 0.04) * (u < 0.96) * (y > 0.05) * (y < tall)
            colour = hexc(colours[rng.randint(len(colours))]) * rng.uniform(0.75, 1.15)
            round_ = 0.62 + 0.75 * np.sin(np.clip(u, 0, 1) * pi) ** 0.8 * (0.75 + 0.25 * y / tall)
            p = np.where(book[..., None], colour * round_[..., None], p)
            for k in (0.14, 0.8, 0.86) if rng.rand() < 0.6 else (0.5,):
                p = lay(p, '#d0a050', 0.75 * book * inside(np.abs(y - tall * k) - 0.012, 0.006))
            at += wide
        p = lay(p, '#5a3a30', inside(y - 0.035, 0.01))
        return p * (0.55 + 0.5 * sstep(1.0, 0.6, y))[..., None]

    return paint


def vessels(seed, colours, neck):
    """A row of bottles or jars on a shelf."""

    def paint(w, h):
        x, y = canvas(w, h)
        rng = np.random.RandomState(seed)
        p = flat('#2c2238', x)
        at = 0.02
        while at < 0.95:
            wide, tall = rng.uniform(0.028, 0.042), rng.uniform(0.6, 0.88)
            u = (x - at - wide / 2) / (wide / 2)
            body = np.where(y < tall * 0.62, 1.0, np.where(y < tall * 0.74, 1 - (1 - neck) * sstep(tall * 0.62, tall * 0.74, y), neck))
            mask = (np.abs(u) < body) * (y > 0.05) * (y < tall)
            colour = hexc(colours[rng.randint(len(colours))]) * rng.uniform(0.8, 1.2)
            light = 0.55 + 0.5 * np.sqrt(np.clip(1 - (u / np.maximum(body, 0.1)) ** 2, 0, 1)) + 0.9 * np.exp(-(((u + 0.45) / 0.12) ** 2)) * (y < tall * 0.6)
            p = np.where(mask[..., None], colour * light[..., None], p)
            if rng.rand() < 0.5:
                p = lay(p, '#c8b48a', 0.8 * mask * (np.abs(y - tall * 0.3) < 0.09))
            at += wide * rng.uniform(1.05, 1.5)
        p = lay(p, '#5a3a30', inside(y - 0.035, 0.01))
        return np.clip(p, 0, 1)

    return paint


def ancestor(who):
    """A portrait of one of the game's hunters, from its head picture, in the style of an old oil painting. Its frame is higher than wide."""

    def paint(w, h):
        head = picture_of('headIconiii', 'r_%s.webp' % who)
        n = len(head)
        y, x = np.mgrid[0:h, 0:w]
        sway = [(tn(h, 7, who % 97 + k, 2)[:, :w] - 0.5) * 6 for k in (0, 1)]  # a hand's uneven outlines
        p = between(head, y / h * (n - 1) + sway[0], (0.11 + 0.78 * x / w) * (n - 1) + sway[1])
        p = 0.72 * p + 0.28 * p.mean(2, keepdims=True)
        p = p * a3(1.04, 0.88, 0.68) * (0.82 + 0.36 * tn(h, 5, who % 89, 4)[:, :w])[..., None]
        x, y = canvas(w, h)
        dark = sstep(0.30, 0.62, np.hypot(x - 0.5, y - 0.52))
        return p * (1 - 0.7 * dark)[..., None]

    return paint


def between(picture, y, x):
    """Reads a picture between its texels."""
    h, w = picture.shape[:2]
    y, x = y.clip(0, h - 1.001), x.clip(0, w - 1.001)
    i, j = y.astype(int), x.astype(int)
    v, u = (y - i)[..., None], (x - j)[..., None]
    return (picture[i, j] * (1 - u) + picture[i, j + 1] * u) * (1 - v) + (picture[i + 1, j] * (1 - u) + picture[i + 1, j + 1] * u) * v


def picture_of(*path):
    """Loads one of the game's 2D pictures."""
    page = bpy.data.images.load(public(*path), check_existing=True)
    w, h = page.size
    pixels = np.zeros(w * h * page.channels, np.float32)
    page.pixels.foreach_get(pixels)
    return pixels.reshape(h, w, -1)[..., :3].astype(float)


# ---------------------------------------------------------------------- what shines
def night(x, y, moon=(0.62, 0.68), size=0.13, aspect=2.0):
    p = flat('#16245c', x)
    p = lay(p, '#4a6cb8', sstep(1.0, 0.2, y) * 0.9)
    p = lay(p, '#8fb4ea', sstep(0.35, 0.0, y) * 0.6)
    r = np.hypot(x - moon[0], (y - moon[1]) * aspect)
    p = lay(p, '#bcd6ff', 0.8 * np.exp(-((r / size / 1.9) ** 2)))
    p = lay(p, '#f4f8ff', inside(r - size, 0.006))
    for a, b, c in ((-0.4, 0.2, 0.25), (0.3, -0.3, 0.3), (0.1, 0.5, 0.14), (-0.3, -0.45, 0.16)):
        p = lay(p, '#c2d4f0', 0.8 * inside(np.hypot(x - moon[0] - a * size, (y - moon[1]) * aspect - b * size) - c * size, 0.006))
    return p


def branches(p, x, y, foot, angle, long, wide, rng, aspect=2.0):
    if long < 0.03:
        return p
    dx, dy = math.cos(angle) * long, math.sin(angle) * long
    u, v = x - foot[0], (y - foot[1]) * aspect
    along = np.clip((u * dx + v * dy) / long**2, 0, 1)
    p = lay(p, '#101a40', inside(np.hypot(u - along * dx, v - along * dy) - wide * (1 - 0.34 * along), 0.003))
    tip = (foot[0] + dx, foot[1] + dy / aspect)
    for turn in (-0.45, 0.5):
        p = branches(p, x, y, tip, angle + turn + rng.uniform(-0.2, 0.2), long * rng.uniform(0.66, 0.78), wide * 0.66, rng, aspect)
    return p


def leaded(p, x, y, cells, aspect, wide=0.01, slant=True):
    """Small panes with dark lead between them, each a little different."""
    u, v = x * cells, y * cells * aspect
    if slant:
        u, v = u + v * 0.6, u - v * 0.6
    tone = _cell(u, v, 3)
    p = p * (0.78 + 0.42 * tone)[..., None]
    edge = np.minimum(np.minimum(u % 1, 1 - u % 1), np.minimum(v % 1, 1 - v % 1))
    return lay(p, '#10142e', inside(edge - wide * cells, 0.02))


def _cell(u, v, seed):
    n = np.sin(np.floor(u) * 127.1 + np.floor(v) * 311.7 + seed * 17.3) * 43758.5453
    return n - np.floor(n)


def woods(p, x, y, foot, firs, near, far):
    """A row of firs, each with its own height and tiers of hanging branches. They stand in mist, which has the colour `far`."""
    trees = np.zeros(x.shape)
    for k, (tall, lean) in enumerate(np.random.RandomState(firs).uniform((0.06, -0.35), (0.17, 0.35), (firs + 2, 2))):
        down = (foot + tall - y) / tall  # 0 at the tip
        wide = 0.30 * tall * down * (0.62 + 0.38 * ((down * 5) % 1))
        trees = np.maximum(trees, inside(np.abs(x - (k + lean) / firs) - wide, 0.0016) * (down > 0))
    mist = sstep(foot + 0.07, foot - 0.05, y)[..., None]
    return lay(p, hexc(near) * (1 - mist) + hexc(far) * mist, trees)


def great(w=768, h=1152, aspect=1.5):
    """The night outside a window that is `aspect` times as high as wide. The hall's great window has a picture of its own, because 7 m of it
    are visible behind the hunter as he enters. The moon is low, so that it's right behind his head.
    """
    x, y = canvas(w, h)
    stops = [(0, '#4a66b0'), (0.2, '#2f4a94'), (0.45, '#1b2f6c'), (0.75, '#111e46'), (1, '#0b1430')]
    p = np.stack([np.interp(y, [s for s, _ in stops], [hexc(c)[k] for _, c in stops]) for k in range(3)], -1)
    for a, b in np.random.RandomState(5).rand(60, 2) * (1, 0.55) + (0, 0.45):
        p = lay(p, '#c4d4f8', 0.8 * inside(np.hypot(x - a, (y - b) * aspect) - 0.0016, 0.0016))
    r = np.hypot(x - 0.545, (y - 0.265) * aspect)
    p = lay(p, '#7c9ce0', 0.7 * np.exp(-((r / 0.22) ** 2)))
    p = lay(p, '#d4def4', inside(r - 0.125, 0.002))
    seas = sstep(0.46, 0.60, tn(h, 9, 31, 4)[:, :w])
    p = lay(p, '#8296c8', 0.8 * seas * inside(r - 0.120, 0.006))
    cloud = sstep(0.45, 0.72, tn(h, 8, 24, 5, ar=0.25).T[:, :w]) * sstep(0.24, 0.32, y) * sstep(0.9, 0.5, y)
    p = lay(p, '#5a78c0', 0.6 * cloud)
    p = woods(p, x, y, 0.10, 23, '#2c4688', '#4a68b4')
    p = woods(p, x, y, 0.0, 13, '#142250', '#2a4284')
    for foot, angle, long, wide, seed in (((0.10, 0.0), 1.3, 0.36, 0.024, 4), ((0.93, 0.0), 1.85, 0.30, 0.02, 8)):
        p = branches(p, x, y, foot, angle, long, wide, np.random.RandomState(seed), aspect)
    for k in range(1, 12):
        p = lay(p, '#0e1738', inside(np.abs(y - k / 12) - 0.0011, 0.001))
    for k in range(1, 9):
        p = lay(p, '#0e1738', inside(np.abs(x - k / 9) - 0.0016, 0.0015))
    return p


def lattice(w, h):
    x, y = canvas(w, h)
    # Clouds that are lit from the side, and stars. It has no moon, which is only visible where it lights a room.
    p = night(x, y, (1.9, 0.9), 0.13) * 0.92
    cloud = sstep(0.35, 0.75, tn(max(w, h), 3, 12, 4, ar=0.4)[:h, :w]) * sstep(0.2, 0.6, y)
    p = lay(p, '#86a8e0', 0.45 * cloud)
    for a, b in np.random.RandomState(3).rand(14, 2) * (1, 0.5) + (0, 0.48):
        p = lay(p, '#eaf2ff', inside(np.hypot(x - a, (y - b) * h / w) - 0.009, 0.01))
    return leaded(p, x, y, 6, h / w, 0.006)


def saint(w, h, robe='#2a9c8a', cloak='#8e1c30'):
    """A saint with a light in the hands, in stained glass."""
    x, y = canvas(w, h)
    Y = y * h / w
    u = x - 0.5
    p = leaded(flat('#2c4ca0', x), x, y, 5, h / w, 0.006)
    p = lay(p, cloak, inside(np.abs(u) - (0.34 - 0.16 * (Y - 0.1) / 1.1), 0.01) * (Y > 0.12) * (Y < 1.24))
    p = lay(p, robe, inside(np.abs(u) - (0.2 - 0.06 * Y), 0.01) * (Y > 0.12) * (Y < 1.16))
    p = lay(p, '#f0d890', inside(np.abs(np.hypot(u, Y - 1.42) - 0.21) - 0.025, 0.008))
    p = lay(p, '#e8c8a8', inside(np.hypot(u / 0.85, Y - 1.4) - 0.13, 0.008))
    p = lay(p, '#3a2430', inside(np.hypot(u / 0.9, Y - 1.47) - 0.125, 0.008) * (Y > 1.46))
    p = lay(p, '#fff4c8', np.exp(-((np.hypot(u, Y - 0.86) / 0.09) ** 2)))
    p = lay(p, '#e8c8a8', inside(np.hypot(np.abs(u) - 0.07, Y - 0.8) - 0.045, 0.008))
    lead = inside(np.abs(np.abs(u) - 0.1) - 0.005) * (Y < 1.16) * (Y > 0.12)
    for k in (0.12, 0.45, 0.78, 1.2):
        lead = lead + inside(np.abs(Y - k) - 0.008)
    border = np.minimum(0.5 - np.abs(u), np.minimum(Y, h / w - Y))
    p = lay(p, '#d8503c', inside(border - 0.06, 0.005) * (_cell(x * 10, Y * 10, 1) > 0.45))
    p = lay(p, '#10142e', np.clip(lead, 0, 1))
    return lay(p, '#10142e', inside(np.abs(border - 0.065) - 0.008) + inside(border - 0.012))


def lady(w, h):
    return saint(w, h, '#d0a040', '#3a56b0')


def rose(w, h):
    """A rose window: twelve petals around a moon, in blue, violet and teal, with stone between them."""
    x, y = canvas(w, h)
    u, v = x - 0.5, y - 0.5
    r, a = np.hypot(u, v), np.arctan2(v, u)
    p = flat('#0c1230', x)
    petal = (a / (2 * pi) * 12) % 1 - 0.5
    tone = _cell(a / (2 * pi) * 12 + 12, 0 * a, 5)
    blue = hexc('#3f6ad0') * (1 - tone[..., None]) + hexc('#7a56c8') * tone[..., None]
    width = 0.43 * np.sin(np.clip((r - 0.12) / 0.2, 0, 1) * pi * 0.62 + 0.35) ** 0.6
    glass = inside(np.abs(petal) - width, 0.03) * (r > 0.135) * (r < 0.335)
    p = lay(p, blue * (0.75 + 0.9 * sstep(0.34, 0.12, r))[..., None], glass)
    outer = (a / (2 * pi) * 12 + 0.5) % 1 - 0.5
    arc = r * 2 * pi / 12
    bead = inside(np.hypot(outer * arc, r - 0.395) - 0.046, 0.005)
    p = lay(p, '#43d8bc', bead)
    p = lay(p, '#b8fff0', inside(np.hypot(outer * arc, r - 0.395) - 0.02, 0.012))
    small = inside(np.hypot(petal * arc, r - 0.43) - 0.026, 0.005)
    p = lay(p, '#e0708a', small)
    p = lay(p, '#dcecff', inside(r - 0.105, 0.005))
    p = lay(p, '#a8c4ee', inside(np.hypot(u + 0.03, v - 0.02) - 0.03, 0.01) + inside(np.hypot(u - 0.04, v + 0.03) - 0.02, 0.01))
    spoke = inside(np.abs(petal) * arc - 0.004) * (r > 0.12) * (r < 0.34)
    ring = inside(np.abs(r - 0.35) - 0.009) + inside(np.abs(r - 0.12) - 0.01) + inside(np.abs(r - 0.465) - 0.02)
    return lay(p, '#0c1230', np.clip(spoke * 0.6 + ring, 0, 1))


def clock(w, h):
    x, y = canvas(w, h)
    u, v = x - 0.5, y - 0.5
    r, a = np.hypot(u, v), np.arctan2(u, v)
    p = lay(flat('#3a2010', x), '#ffcf7a', inside(r - 0.46, 0.01))
    p = lay(p, '#fff0c0', np.exp(-((r / 0.26) ** 2)) * 0.8)
    hour = np.abs(((a / (2 * pi) * 12 + 0.5) % 1) - 0.5) * r * 2 * pi / 12
    p = lay(p, '#3a1c18', inside(hour - 0.012) * (r > 0.33) * (r < 0.42) + inside(np.abs(r - 0.44) - 0.008) + inside(np.abs(r - 0.31) - 0.004))
    for angle, long, wide in ((math.radians(-6), 0.29, 0.012), (math.radians(-33), 0.2, 0.018)):
        p = lay(p, '#2a1014', line(u, v, (0, 0), (math.sin(angle) * long, math.cos(angle) * long), wide))
    return lay(p, '#2a1014', inside(r - 0.035))


def seal(bright, deep):
    def paint(w, h):
        x, y = canvas(w, h)
        u, v = x - 0.5, y - 0.5
        r, a = np.hypot(u, v), np.arctan2(v, u)
        p = flat(deep, x) * 0.5
        glow = np.exp(-((r / 0.3) ** 2))
        p = lay(p, deep, glow)
        petals = np.minimum.reduce([np.abs(np.hypot(u - 0.175 * math.cos(t), v - 0.175 * math.sin(t)) - 0.17) for t in np.arange(8) * pi / 4])
        lock = np.minimum(np.hypot(u, v - 0.03) - 0.042, np.maximum(np.abs(u) - 0.014 - 0.12 * np.clip(-v, 0, 1), np.abs(v + 0.04) - 0.055))
        lines = (
            inside(petals - 0.007) * (r < 0.345) * (r > 0.1)
            + inside(np.abs(r - 0.35) - 0.012)
            + inside(np.abs(r - 0.46) - 0.014)
            + inside(np.abs(r - 0.1) - 0.008)
            + inside(lock)
        )
        runes = inside(np.abs(((a / (2 * pi) * 20) % 1) - 0.5) * r * 0.31 - 0.006) * (np.abs(r - 0.395) < 0.022 + 0.012 * np.sin(a * 7))
        ink = np.clip(lines + runes, 0, 1)
        halo = np.clip(blur2(ink, w / 50) * 1.6, 0, 1)
        p = lay(p, bright, halo * 0.7)
        return lay(p, '#ffffff', ink * 0.55) * 0.5 + lay(p, bright, ink) * 0.5

    return paint


def embers(w, h):
    """A fire on two logs. The inner flames are brighter."""
    x, y = canvas(w, h)
    rng = np.random.RandomState(12)
    sway = (tn(w, 6, 7, 3)[:h] - 0.5) * 0.10
    p = lay(flat('#12080c', x), '#5a1a0c', np.exp(-(((x - 0.5) / 0.34) ** 2) - (((y - 0.2) / 0.36) ** 2)) * 0.9)
    tongues = [(0.5 + 0.36 * (k / 4 - 1), rng.uniform(0.42, 0.62) if k % 2 else rng.uniform(0.66, 0.9)) for k in range(9)]
    for colour, share in (('#c23a10', 1.0), ('#f07a1c', 0.78), ('#ffc048', 0.54), ('#fff2b8', 0.3)):
        for middle, tall in tongues:
            tall *= 1.1 - 1.1 * abs(middle - 0.5)
            t = np.clip((y - 0.1) / (tall * share), 0, 1)
            wide = 0.085 * share**0.5 * np.sin(pi * (0.12 + 0.88 * t) ** 0.7) * (1 - 0.3 * t)
            p = lay(p, colour, inside(np.abs(x - middle - sway * (0.4 + 2 * t)) - wide, 0.018) * (t < 1) * (y > 0.08))
    for (a, b), (c, d) in (((0.16, 0.10), (0.80, 0.20)), ((0.24, 0.19), (0.86, 0.08))):
        far = seg2(x, y, a, b, c, d)
        up = np.clip((y - (b + (d - b) * (x - a) / (c - a))) / 0.06, -1, 1)
        bark = hexc('#3a1a10') * (0.7 + 0.5 * tn(w, 20, 5, 3, ar=0.2)[:h])[..., None] + hexc('#e8601c') * (sstep(0.1, -1, up) * 0.5)[..., None]
        p = lay(p, bark, inside(far - 0.055, 0.01))
    return p


def amber(w, h):
    """A lantern's pane with the flame behind it."""
    x, y = canvas(w, h)
    p = lay(flat('#a8560e', x), '#ffb03c', np.exp(-(((x - 0.5) / 0.42) ** 2) - (((y - 0.4) / 0.5) ** 2)))
    return lay(p, '#fff4c4', np.exp(-(((x - 0.5) / 0.13) ** 2) - (((y - 0.38) / 0.24) ** 2)))


# ---------------------------------------------------------------------- light in the air, black where there is none
def shaft(w, h):
    x, y = canvas(w, h)
    edge = np.sin(pi * x) ** 1.4 * (0.72 + 0.28 * np.sin(x * 21 + np.sin(x * 9) * 2))
    light = edge * y**2 * np.minimum(1, (1 - y) * 9)
    return light[..., None] * a3(0.30, 0.42, 0.85) * 0.42


def web(w, h):
    x, y = canvas(w, h)
    r, a = np.hypot(x, y), np.arctan2(y, x) / (pi / 2)
    spokes = np.array([0, 0.13, 0.27, 0.43, 0.60, 0.78, 0.9, 1.0])
    d = np.min([np.abs(a - q) * r * 1.5 for q in spokes], 0)
    k = np.clip(np.searchsorted(spokes, a.clip(0, 0.9999), 'right') - 1, 0, len(spokes) - 2)
    t = (a - spokes[k]) / (spokes[k + 1] - spokes[k])
    sag = 1 + 0.16 * 4 * t * (1 - t)
    d = np.minimum(d, np.min([np.abs(r * sag - q) for q in (0.16, 0.27, 0.38, 0.50, 0.62, 0.76, 0.90)], 0))
    light = sstep(0.008, 0.002, d) * sstep(1.0, 0.86, r) * (0.5 + 0.5 * tn(w, 6, 3, 3))
    return light[..., None] * a3(0.20, 0.22, 0.36)


def mist(w, h):
    x, y = canvas(w, h)
    r = np.hypot(x - 0.5, y - 0.5) * 2
    light = sstep(1, 0.1, r) * (0.55 + 0.9 * (tn(w, 3, 4, 4) - 0.5))
    return np.clip(light, 0, 1)[..., None] * a3(0.10, 0.13, 0.27)


def flame(n=256):
    """A candle flame in the centre of its halo."""
    x, y = canvas(n, n)
    u, v = (x - 0.5) * 1.05, (y - 0.5) * 1.05
    r = np.hypot(u, v)
    halo = np.exp(-((r / 0.05) ** 2)) * 0.55 + np.exp(-((r / 0.17) ** 2)) * 0.20 + np.exp(-((r / 0.30) ** 2)) * 0.07
    picture = (halo * sstep(0.52, 0.34, r))[..., None] * a3(1.0, 0.52, 0.20)
    t = np.clip((v + 0.06) / 0.17, 0, 1)
    wide = 0.030 * np.sin(pi * t**0.62) * (1 - 0.35 * t)
    body = sstep(1, 0.35, np.abs(u) / np.maximum(wide, 1e-4)) * (t > 0) * (t < 1)
    core = a3(1, 0.93, 0.66) * sstep(0.0, 0.25, t)[..., None] + a3(0.35, 0.25, 0.5) * sstep(0.25, 0.0, t)[..., None]
    return np.clip(picture + blur2(body, 0.7)[..., None] * core, 0, 1)


def mote(n=32):
    x, y = canvas(n, n)
    return sstep(1, 0, np.hypot(x - 0.5, y - 0.5) * 2)[..., None] ** 2 * np.ones(3)


PAINTERS = dict(
    runner=lambda w, h: carpet_image(w, by_turns), rug=rug, mothrug=mothrug, tapestry=tapestry, map=chart, books1=books(3), books2=books(11),
    bottles=vessels(5, ['#2f6a4a', '#3a4a2a', '#6a2a30', '#274a5a'], 0.34), jars=vessels(9, ['#a86a3a', '#8a8aa0', '#b89a60', '#6a7a5a'], 0.8),
    lady=ancestor(2002), twins=ancestor(2005), lord=ancestor(2001), bell=ancestor(2010), mirror=ancestor(2011),
    moon=lambda w, h: great(w, h, 1.32), lattice=lattice, saint=saint, martyr=lady, rose=rose, clock=clock, embers=embers, amber=amber, dark=lambda w, h: flat('#000000', np.zeros((h, w))),
    sealed=seal('#ff4a4a', '#8e1020'), freed=seal('#8cffe4', '#0f8f7c'), shaft=shaft, web=web, mist=mist,
)  # fmt: skip


def atlas(name, places, size, quality=86):
    picture = np.zeros((size, size, 3))
    for key in PAINTERS.keys() & places:
        left, low, w, h = places[key]
        x, y, right, top = (round(v * size) for v in (left, low, left + w, low + h))
        picture[y:top, x:right] = np.clip(PAINTERS[key](right - x, top - y), 0, 1)
    out(name, picture, quality)


def paint():
    atlas('t_picture.jpg', PICTURES, 1024)
    atlas('t_light.jpg', LIGHTS, 1024, 84)
    out('t_night.jpg', great(), 84)
    atlas('t_air.jpg', AIR, 512, 88)
    out('t_flame.jpg', flame(), 90)
    out('t_mote.jpg', mote(), 90)
    out('t_paper.jpg', wallpaper())
    floor(cracked=fissures)
    for tile in (wall, plain, cobble):
        tile()
    # It must contain some blue: brown without blue is black at night.
    wood(cols=('#98746e', '#aa8276', '#82626a'), sh='#3c2c48', hi='#f4cca4')
    wood(name='t_plank.jpg', planks=5, cols=('#8a7478', '#9c8482', '#756068'), sh='#2c2038', hi='#d8bcae')


if __name__ == '__main__':
    paint()
