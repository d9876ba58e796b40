"""Paints the texture of all plants: locks of leaves, a fir's branch, grass, fern and reeds. It is grey, so that each place can colour
it. Each plant hangs from the upper edge of its field.
"""
import struct
import zlib

from vec import *

SIZE = 1024
FIELDS = dict(  # left, top, width, height in texels
    lock0=(0, 0, 256, 512), lock1=(256, 0, 256, 512), lock2=(512, 0, 256, 512), bough=(768, 0, 256, 512),
    grass0=(0, 512, 384, 256), grass1=(384, 512, 384, 256), frond=(768, 512, 256, 512), reeds=(0, 768, 256, 256), weed=(256, 768, 512, 256),
)  # fmt: skip
INSET = 2
FREE = 22  # free texels behind the tips; without them, the roots in the next field would be visible from afar


def field(name, mirrored=False):
    """The left, lower, right and upper edge of a field in the texture, as uv."""
    x, y, w, h = FIELDS[name]
    left, right = (x + INSET) / SIZE, (x + w - INSET) / SIZE
    return (right if mirrored else left), 1 - (y + h - FREE) / SIZE, (left if mirrored else right), 1 - (y + INSET) / SIZE


class Field:
    """A picture of overlapping leaves. Each leaf darkens the ones below it a little."""

    def __init__(s, w, h, seed):
        s.w, s.h, s.rng = w, h, np.random.RandomState(seed)
        s.light, s.there = np.full((h, w), 0.3), np.zeros((h, w))

    def leaf(s, x, y, turn, long, wide, light, bend=0.0, tip=0.7, rib=0.16, dark=0.45):
        """Draws a leaf. `turn` is its direction: 0 hangs down, positive turns right. `tip` tells where it is widest: the smaller, the nearer
        to its root.
        """
        reach = long + wide + 4
        x0, x1, y0, y1 = (int(np.clip(v, 0, m)) for v, m in ((x - reach, s.w), (x + reach, s.w), (y - reach, s.h), (y + reach, s.h)))
        if x1 <= x0 or y1 <= y0:
            return
        Y, X = np.mgrid[y0:y1, x0:x1] + 0.5
        dx, dy, su, cu = X - x, Y - y, math.sin(turn), math.cos(turn)
        u = dx * su + dy * cu
        v = dx * cu - dy * su - bend * u * u / long
        t = np.clip(u / long, 0, 1)
        rim = np.abs(v) - wide * np.sin(pi * t**tip) ** 0.85
        inside = (u > 0) & (u < long)
        cover = np.clip(0.5 - rim, 0, 1) * inside
        shadow = np.clip(1 - (rim + 1) / 5, 0, 1) * (u > -2) * (u < long + 3) * dark
        tone = light * (0.62 + 0.5 * t) * (1 + 0.13 * np.sign(v)) * (1 + rib * np.exp(-((v / 0.9) ** 2)))
        part = (slice(y0, y1), slice(x0, x1))
        s.light[part] = s.light[part] * (1 - shadow) * (1 - cover) + tone * cover
        s.there[part] = np.maximum(s.there[part], cover)


def lock(seed, w=256, h=512):
    """A lock of leaves: strands that spread toward their ends. They have different lengths and end before the field does; otherwise all
    treetops would end in one straight line.
    """
    f = Field(w, h, seed)
    rng = f.rng
    strands = []
    for i in range(9):
        x = w * (0.5 + 0.37 * ((i + 0.5) / 9 * 2 - 1)) + rng.uniform(-6, 6)
        out = (x / w - 0.5) * 2
        strands.append((x, out, (h - FREE - 8) * (1, 0.62, 0.84, 0.52, 0.93)[(2 * i + seed) % 5] * rng.uniform(0.94, 1) * (1 - 0.2 * out * out)))
    for layer, (count, light) in enumerate(((1.0, 0.34), (0.9, 0.50), (0.7, 0.70))):
        for x, out, long in strands:
            steps = int(long / 15 * count)
            for k in range(steps):
                t = (k + rng.rand()) / steps
                y = t * (long - 34) - 8
                px = x + out * 26 * math.sin(t * 2.2) + 5 * math.sin(t * 7 + x) + rng.uniform(-9, 9) * (1 - 0.5 * t)
                side = (-1, 1)[k % 2]
                turn = side * rng.uniform(0.25, 0.95) * (1 - 0.45 * t) + 0.15 * out
                size = rng.uniform(0.8, 1.2) * (1 - 0.28 * t)
                f.leaf(px, y, turn, 44 * size, 8.5 * size, light * rng.uniform(0.8, 1.18) * (0.78 + 0.34 * t), rng.uniform(-0.15, 0.15))
    for x, out, long in strands:  # the leaves at the ends of the strands
        for turn in (-0.35, 0.3, 0):
            f.leaf(x + out * 22, long - 42, turn + 0.1 * out, 40, 7, 0.72 * rng.uniform(0.85, 1.1))
    return f


def bough(seed=5, w=256, h=512):
    """A fir's branches with needles, from its top to the lower edge."""
    f = Field(w, h, seed)
    rng = f.rng

    def spray(x, y, turn, long, light):
        ux, uy = math.sin(turn), math.cos(turn)
        for k in range(13):
            t = k / 12
            for side in (-1, 1):
                f.leaf(x + ux * long * t, y + uy * long * t, turn + side * (0.85 - 0.45 * t), 21 * (1 - 0.45 * t), 1.7, light * (0.65 + 0.55 * t) * rng.uniform(0.85, 1.15), tip=0.9, rib=0, dark=0.16)
        f.leaf(x, y, turn, long + 8, 1.8, light * 0.7, rib=0, dark=0.1)

    for layer in range(3):
        for row in range(13):
            t = row / 12
            y, half = t * (h - 118 - FREE) - 6, 0.06 + 0.52 * t
            for i in range(int(2 + 5 * t) + layer % 2):
                across = ((i + 0.5 + rng.uniform(-0.25, 0.25)) / (int(2 + 5 * t) + layer % 2) * 2 - 1)
                spray(w * (0.5 + across * half * 0.92), y + rng.uniform(-14, 14) + 12 * layer, across * 0.55 + rng.uniform(-0.2, 0.2), rng.uniform(62, 88), (0.32, 0.46, 0.66)[layer] * rng.uniform(0.85, 1.1))
    return f


def grass(seed, w=384, h=256):
    """A tuft of grass that grows from the middle of the upper edge. Long blades bend to the side."""
    f = Field(w, h, seed)
    rng = f.rng
    for light, count in ((0.36, 22), (0.54, 20), (0.80, 15)):
        for i in range(count):
            across = (i + rng.uniform(0.1, 0.9)) / count * 2 - 1
            long = h * rng.uniform(0.4, 0.93) * (1 - 0.35 * across * across)
            turn = across * 0.34 + rng.uniform(-0.16, 0.16)
            f.leaf(w / 2 + across * 92, -10, turn, long, 6.4, light * rng.uniform(0.82, 1.2), turn * rng.uniform(0.2, 1.3), tip=0.46, rib=0.14, dark=0.2)
    return f


def frond(seed=3, w=256, h=512):
    """A fern's leaf."""
    f = Field(w, h, seed)
    long = h - FREE - 6
    for layer, light in enumerate((0.40, 0.72)):
        for k in range(25):
            t = (k + 0.5 + 0.4 * layer) / 26
            for side in (-1, 1):
                size = 112 * math.sin(pi * min(1, t * 0.86 + 0.12)) ** 0.8
                f.leaf(w / 2, long * t - 6, side * (1.22 - 0.45 * t), size, 9.5 - 3 * t, light * (0.72 + 0.4 * t) * f.rng.uniform(0.9, 1.1), -side * 0.12, tip=0.55)
    f.leaf(w / 2, -4, 0, long, 3.4, 0.5, tip=0.4, dark=0.1)
    return f


def reeds(seed=9, w=256, h=256):
    f = Field(w, h, seed)
    rng = f.rng
    for light, count in ((0.32, 9), (0.5, 9), (0.72, 7)):
        for i in range(count):
            across = (i + rng.uniform(0.2, 0.8)) / count * 2 - 1
            f.leaf(w / 2 + across * 66, -8, across * 0.13 + rng.uniform(-0.05, 0.05), h * rng.uniform(0.5, 0.92) * (1 - 0.25 * abs(across)), 4.4, light * rng.uniform(0.85, 1.15), across * 0.10, tip=0.4, dark=0.25)
    for across in (-0.42, 0.06, 0.5):  # bulrushes
        x, y = w / 2 + across * 92, h * (0.62 + 0.1 * math.sin(across * 9))
        f.leaf(w / 2 + across * 70, -4, across * 0.16, y + 40, 1.8, 0.62, dark=0.1, tip=0.3)
        f.leaf(x, y - 8, across * 0.16, 48, 6.2, 0.36, tip=0.75, rib=0.5)
    return f


def weed(seed=12, w=512, h=256):
    """A weed with broad leaves close to the ground."""
    f = Field(w, h, seed)
    rng = f.rng
    for light, count in ((0.34, 13), (0.52, 12), (0.74, 10)):
        for i in range(count):
            across = (i + rng.uniform(0.2, 0.8)) / count * 2 - 1
            f.leaf(w / 2 + across * 90, -8, across * 1.0, h * rng.uniform(0.55, 0.92) * (1 - 0.2 * abs(across)), 15, light * rng.uniform(0.85, 1.15), across * 0.25, tip=0.62, rib=0.3)
    return f


def plants(path):
    light, there = np.full((SIZE, SIZE), 0.42), np.zeros((SIZE, SIZE))
    painted = dict(lock0=lock(1), lock1=lock(2), lock2=lock(3), bough=bough(), grass0=grass(4), grass1=grass(7), frond=frond(), reeds=reeds(), weed=weed())
    for name, f in painted.items():
        x, y, w, h = FIELDS[name]
        there[y : y + h, x : x + w] = f.there
        light[y : y + h, x : x + w] = np.where(f.there > 0.02, f.light, f.light[f.there > 0.5].mean())
    tones = lambda a, steps: (np.round(np.clip(a, 0, 1) * steps) * (255 / steps)).astype(np.uint8)
    pixels = np.stack([tones(light * 1.15, 51), tones(there, 15)], -1)
    write_grey(path, pixels)


def write_grey(path, pixels):
    """Writes a PNG with grey and alpha. Transparent pixels keep their grey, so that leaves have no dark edge from afar."""
    h, w = pixels.shape[:2]
    rows = pixels.reshape(h, -1).astype(np.int16)
    up = (rows - np.vstack([np.zeros((1, rows.shape[1]), np.int16), rows[:-1]])).astype(np.uint8)
    data = zlib.compress(np.hstack([np.full((h, 1), 2, np.uint8), up]).tobytes(), 9)
    chunk = lambda kind, body: struct.pack('>I', len(body)) + kind + body + struct.pack('>I', zlib.crc32(kind + body))
    with open(path, 'wb') as file:
        file.write(b'\x89PNG\r\n\x1a\n' + chunk(b'IHDR', struct.pack('>IIBBBBB', w, h, 8, 4, 0, 0, 0)) + chunk(b'IDAT', data) + chunk(b'IEND', b''))
