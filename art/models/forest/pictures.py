"""The forest's textures: ground, bark, leaves, shingles, windows, the night sky, the moon and mist."""
import epitaphs
import greenery
from places import options, public
from tiles import *


def canvas(w, h):
    """Coordinates of all pixels: x to the right and y up, both from 0 to 1."""
    y, x = np.mgrid[0:h, 0:w]
    return (x + 0.5) / w, (y + 0.5) / h


def soft(x, y, far):
    """A mask that is 1 in the middle of the picture and 0 at its edge."""
    return np.clip((1 - np.maximum(np.abs(x - 0.5), np.abs(y - 0.5)) * 2) / far, 0, 1)


def meadow(n=512):
    """The ground: trodden moss, tufts of short grass and a few fallen leaves. It is grey, so that each place can colour it, and has little
    contrast, because single bright blades would look like noise from afar.
    """
    a, b = tn(n, 4, 3, 5), tn(n, 16, 4, 4)
    height, value = b * 8 + a * 8, 0.40 + 0.22 * a + 0.12 * b
    rng, (x, y) = np.random.RandomState(8), canvas(n, n)
    x, y = x * n, y * n

    def blade(cx, cy, turn, long, wide, light, bend=0.0):
        dx, dy = ((v - c + n / 2) % n - n / 2 for v, c in ((x, cx), (y, cy)))
        box = np.maximum(np.abs(dx), np.abs(dy)) < long + 3
        u = dx[box] * math.cos(turn) + dy[box] * math.sin(turn)
        v = dy[box] * math.cos(turn) - dx[box] * math.sin(turn) - bend * u * u / long
        leaf = sstep(0.9, -0.6, np.abs(v) - wide * np.sin(pi * np.clip(u / long, 0, 1) ** 0.7)) * (u > 0) * (u < long)
        value[box] = value[box] * (1 - leaf) + light * (0.75 + 0.35 * u / long) * leaf
        height[box] += leaf * 1.8

    for _ in range(260):
        cx, cy, light, way = rng.rand() * n, rng.rand() * n, rng.uniform(0.46, 0.55), rng.rand() * 2 * pi
        value *= 1 - 0.14 * np.exp(-(((x - cx + n / 2) % n - n / 2) ** 2 + ((y - cy + n / 2) % n - n / 2) ** 2) / 60)
        for turn in way + rng.uniform(-0.9, 0.9, rng.randint(3, 7)):
            blade(cx + rng.uniform(-5, 5), cy + rng.uniform(-5, 5), turn, rng.uniform(9, 24), 1.4, light, rng.uniform(-0.8, 0.8))
    for _ in range(34):
        blade(rng.rand() * n, rng.rand() * n, rng.rand() * 2 * pi, rng.uniform(11, 17), rng.uniform(3, 4.5), 0.60)
    grey = np.repeat(value[..., None], 3, 2) * a3(0.97, 1, 1)
    out('t_ground.jpg', np.clip(shade(height, grey, a3(0.2, 0.23, 0.27), a3(0.82, 0.86, 0.86), top=2.4) * 1.3, 0, 1))


def old_bark(n=512):
    """Bark with deep furrows that join and split again."""
    drift = tn(n, 5, 3, 4, ar=0.4)
    x, _ = canvas(n, n)
    furrow = np.abs(((x * 9 + drift * 2.6) % 1) - 0.5) * 2
    fine = np.abs(((x * 27 + drift * 6) % 1) - 0.5) * 2
    height = furrow**0.7 * 15 + fine * 3 + tn(n, 20, 6, 4, ar=0.3) * 6
    colour = hexc('#5c5a66') * (1 - furrow[..., None]) + hexc('#9a98a8') * furrow[..., None]
    out('t_bark.jpg', np.clip(shade(height, colour, hexc('#1c1a28'), hexc('#dcdcec'), top=3) * 1.12, 0, 1))


def hanging_leaves(n=512):
    """Strands of small leaves in grey, for treetops that hang down like hair."""
    rng, (x, y) = np.random.RandomState(6), canvas(n, n)
    x, y = x * n, y * n
    value, height = np.full((n, n), 0.30), np.zeros((n, n))
    for i in range(620):
        cx, cy, long = rng.rand() * n, (620 - i) / 620 * n, rng.uniform(34, 62)
        dx = (x - cx + n / 2) % n - n / 2
        dy = (cy - y + n / 2) % n - n / 2
        box = (np.abs(dx) < 13) & (dy > 0) & (dy < long)
        t = dy[box] / long
        bow = dx[box] + 5 * math.sin(i) * t * t
        wide = long * 0.15 * np.sin(np.clip(t * 0.92 + 0.08, 0, 1) * pi) ** 0.8
        leaf = sstep(1, 0.72, np.abs(bow) / np.maximum(wide, 0.5))
        light = (0.48 + 0.38 * t) * rng.uniform(0.8, 1.15) * (1 - 0.25 * (np.abs(bow) < 0.9))
        value[box] = value[box] * (1 - leaf) + light * leaf
        height[box] = height[box] * (1 - leaf) + leaf * (3 + t * 9)
    grey = np.repeat(value[..., None], 3, 2) * a3(0.95, 1, 1)
    out('t_hair.jpg', np.clip(shade(height, grey, a3(0.1, 0.13, 0.17), a3(0.95, 1, 1), top=2) * 1.2, 0, 1))


def shingles(n=512):
    """Wooden shingles, blue with age and green where they are wet."""
    rng, rows, columns = np.random.RandomState(2), 7, 6
    x, y = canvas(n, n)
    height, value, moss = np.zeros((n, n)), np.zeros((n, n)), np.zeros((n, n))
    for r in range(rows):
        drop = rng.uniform(-0.14, 0.14, columns)
        shift, tone = rng.rand(), rng.rand(columns)
        i = ((x + shift) * columns).astype(int) % columns
        u = (x + shift) * columns % 1
        t = ((r + 1 - y * rows) + rows / 2) % rows - rows / 2 + drop[i] + 0.1 * (np.abs(u - 0.5) * 2) ** 4
        here = (t > 0) & (t < 1.35)
        gap = sstep(0, 0.07, np.minimum(u, 1 - u))
        h = (3 + (1.35 - t) * 9) * gap
        over = here & (h > height)
        height, value = np.where(over, h, height), np.where(over, tone[i], value)
    moss = sstep(0.55, 0.7, tn(n, 5, 9, 5))[..., None]
    grain = tn(n, 36, 5, 3, ar=0.08)
    colour = (hexc('#465064') * (1 - value[..., None]) + hexc('#66606e') * value[..., None]) * (0.8 + 0.4 * grain)[..., None]
    out('t_shingle.jpg', shade(height + grain * 2, colour * (1 - 0.5 * moss) + hexc('#4e7060') * 0.5 * moss, hexc('#141826'), hexc('#b0b8c8'), top=4))


def windows(n=256):
    """A texture with a lit window on the left and plain white on the right."""
    x, y = canvas(n, n)
    u = np.where(x < 0.5, x * 2, 0.5)
    glow = np.exp(-(((u - 0.5) ** 2 + (y - 0.35) ** 2) * 9))
    pane = hexc('#ffb347') * (0.65 + 0.35 * y[..., None]) + hexc('#fff0b0') * 0.25 * glow[..., None]
    bars = (np.abs(u - 0.5) < 0.035) | (np.abs(y - 0.5) < 0.03)
    out('t_windows.jpg', np.where((x < 0.5)[..., None], np.where(bars[..., None], hexc('#3a1a14'), pane), 1), 90)


FOG = hexc('#2c5a74')  # also the colour of the sky at the horizon


def night_sky(w=2048, h=512):
    """The night sky from 8° below the horizon to 60° above it, with two rows of firs. The moon belongs in its middle."""
    x, y = canvas(w, h)
    rise, away = y * 68 - 8, np.abs(x - 0.5) * 360
    low, high = np.clip(rise / 24, 0, 1)[..., None], np.clip((rise - 18) / 40, 0, 1)[..., None]
    sky = (FOG * (1 - low) + hexc('#1c3d63') * low) * (1 - high) + hexc('#0d1a3c') * high
    drift = tn(w, 6, 2, 5)[:h]
    sky = sky + (np.clip(drift - 0.5, 0, 1) * 2.4 * np.exp(-(((rise - 17) / 9) ** 2)))[..., None] * hexc('#7fb0c8') * 0.55
    sky = sky + np.exp(-((away / 38) ** 2) - ((rise - 9) / 16) ** 2)[..., None] * hexc('#6fa8c4') * 0.42
    rng = np.random.RandomState(4)
    stars = np.zeros((h, w))
    for _ in range(560):
        stars[h - 1 - int(rng.rand() ** 1.3 * 330), rng.randint(w)] = rng.uniform(0.6, 2.6) ** 2
    sky = sky + (blur2(stars, 0.7) * sstep(8, 20, rise))[..., None]
    for foot, tall, colour, gap in ((3.0, 3.6, '#24506c', 13), (1.0, 3.4, '#1b405a', 17)):
        tops = np.full(w, foot) + 0.8 * np.sin(np.arange(w) / w * 2 * pi * 5 + foot)
        for middle in np.arange(0, w, gap) + rng.uniform(-5, 5, len(np.arange(0, w, gap))):
            far = np.abs((np.arange(w) - middle + w / 2) % w - w / 2)
            tops = np.maximum(tops, foot + rng.uniform(0.4, 1) * tall * np.clip(1 - far / rng.uniform(7, 13), 0, 1) ** 1.3)
        mask = np.clip((tops[None] - rise) / 0.25, 0, 1)[..., None]
        thin = np.clip((rise + 2) / (foot + 2), 0, 1)[..., None] * 0.8
        sky = sky * (1 - mask) + (FOG * (1 - thin) + hexc(colour) * thin) * mask
    out('t_sky.jpg', np.clip(sky, 0, 1), 86)


def full_moon(n=512):
    """The full moon, with dark plains, and craters that are lit from the upper left."""
    x, y = canvas(n, n)
    u, v = x * 2 - 1, 1 - y * 2
    r, disc = np.hypot(u, v), 0.46
    torn = tn(n, 9, 31, 5) - 0.5
    sea = np.zeros((n, n))
    for cx, cy, wide in ((-0.16, -0.12, 0.17), (0.03, -0.17, 0.13), (-0.20, 0.10, 0.13), (0.15, -0.03, 0.09), (0.24, -0.16, 0.07), (-0.02, 0.05, 0.07)):
        sea = np.maximum(sea, sstep(0.05, -0.05, np.hypot(u - cx, v - cy) - wide + 0.5 * torn))
    light = 1 - 0.20 * sea * (1 + torn) + 0.16 * torn - 0.16 * np.clip(r / disc, 0, 1) ** 4
    rng = np.random.RandomState(12)
    craters = [(0.10, 0.27, 0.045), (-0.10, 0.30, 0.026), (0.28, 0.10, 0.030), (-0.33, -0.05, 0.024), (0.06, 0.13, 0.024)]
    for cx, cy, wide in craters + [(*rng.uniform(-0.4, 0.4, 2), rng.uniform(0.006, 0.016)) for _ in range(22)]:
        far, to_sun = np.hypot(u - cx, v - cy) / wide, ((u - cx) * -0.6 + (v - cy) * -0.8) / wide
        light += (0.10 + 0.10 * (wide > 0.02)) * np.exp(-(((far - 1 + 0.5 * torn) / 0.28) ** 2)) * np.clip(-to_sun, -0.75, 1) - 0.05 * sstep(1.1, 0.7, far)
        light += 0.05 * np.exp(-((far / 3.2) ** 2)) * (wide > 0.02)
    colour = hexc('#f4f1e2') * (1 - 0.5 * sea[..., None]) + hexc('#dfe6ee') * 0.5 * sea[..., None]
    out('t_moon.jpg', np.clip(colour * light[..., None], 0, 1), 90)


def fog_bank(n=256):
    x, y = canvas(n, n)
    light = np.exp(-((x * 2 - 1) ** 2 * 5 + (y * 2 - 1) ** 2 * 6)) * soft(x, y, 1 / 3) * (0.55 + 0.6 * tn(n, 9, 3, 2))
    out('t_fogbank.jpg', np.repeat(np.clip(light, 0, 1)[..., None], 3, 2), 88)


def glowing(drawn):
    """The colours of luminous paint, with its glow."""
    return drawn[..., None] * hexc('#d8fff4') + (blur2(drawn, 5) * 0.9 + blur2(drawn, 13) * 0.9)[..., None] * hexc('#2cd0b0')


def stone_signs(n=256):
    """Signs for the standing stones and the altar. They are the ones on the graves, each in a circle."""
    fields = []
    for k, (sign, middle, size) in enumerate(((epitaphs.moon, 0.745, 0.27), (epitaphs.tree, 0.785, 0.28), (epitaphs.candle, 0.79, 0.29), (epitaphs.moon, 0.745, 0.34))):
        x, y = canvas(n, n)
        u, v = x * 2 - 1, y * 2 - 1
        r, turn = np.hypot(u, v), np.arctan2(v, u)
        sway = 0.012 * np.sin(3 * turn + k) + 0.008 * np.sin(7 * turn)
        drawn = np.maximum(sign(u * size, middle + v * size) * (r < 0.72), sstep(0.030, 0.014, np.abs(r - 0.80 - sway)))
        if k == 3:  # the altar's has hours
            drawn = np.maximum(drawn, sstep(0.030, 0.014, np.abs((turn * 6 / pi + 0.5) % 1 - 0.5) * r * pi / 6) * (np.abs(r - 0.71) < 0.045))
        fields.append(drawn * (0.7 + 0.5 * tn(n, 6, k, 3)))
    return np.concatenate(fields, 1)


def ring_of_signs(w=1024, h=128):
    """Signs in luminous paint. The lowest quarter is a band for a ring: tally marks in groups of five, waning moons and eyes, between two
    hand-drawn lines. Above it are the signs of the stones.
    """
    x, y = canvas(w, h)
    x, y = x * w, y * h
    sway = 2.5 * np.sin(x / w * 2 * pi * 3) + 1.5 * np.sin(x / w * 2 * pi * 7 + 1)
    line = lambda far, wide: np.clip(wide - np.abs(far) + 0.5, 0, 1)
    drawn = np.maximum(line(y - 20 - sway, 2.2 + 0.8 * np.sin(x / w * 2 * pi * 5)), line(y - 108 - sway, 2.6 + 0.8 * np.sin(x / w * 2 * pi * 4)))
    drawn = np.maximum(drawn, 0.6 * line(y - 30 - sway, 0.9))

    def stroke(x0, y0, x1, y1, wide=2.0):
        long = math.hypot(x1 - x0, y1 - y0)
        dx, dy = (x - x0 + w / 2) % w - w / 2, y - y0
        t = np.clip((dx * (x1 - x0) + dy * (y1 - y0)) / long**2, 0, 1)
        return line(np.hypot(dx - t * (x1 - x0), dy - t * (y1 - y0)), wide * (1.15 - 0.6 * t))

    rng = np.random.RandomState(3)
    for i in range(12):
        middle = (i + 0.5) / 12 * w
        dx, dy = (x - middle + w / 2) % w - w / 2, y - 67
        r = np.hypot(dx, dy)
        if i % 3 == 0:  # a moon, which gets thinner each time
            drawn = np.maximum(drawn, np.clip(20 - r + 0.5, 0, 1) * np.clip(np.hypot(dx - 6 - i, dy - 3) - 17 + 0.5, 0, 1))
        elif i % 3 == 1:
            for k in range(4):
                drawn = np.maximum(drawn, stroke(middle - 21 + 14 * k + rng.uniform(-2, 2), 90 + rng.uniform(-4, 4), middle - 20 + 14 * k, 46 + rng.uniform(-4, 4)))
            drawn = np.maximum(drawn, stroke(middle - 30, 80, middle + 30, 54))
        else:  # an eye
            lid = 17 * np.cos(np.clip(dx / 30, -1, 1) * pi / 2)
            drawn = np.maximum(drawn, np.where(np.abs(dx) < 31, line(np.abs(dy) - lid, 2.0), 0))
            drawn = np.maximum(drawn, np.clip(6.5 - r, 0, 1))
    worn = 0.6 + 0.55 * np.tile(tn(h, 8, 4, 3), (1, w // h))
    band = glowing(drawn * worn) * soft(np.full_like(x, 0.5), y / h, 0.16)[..., None]
    gap = np.zeros((h // 2, w, 3))
    out('t_ring.jpg', np.clip(np.concatenate([band, gap, glowing(stone_signs(w // 4)), gap]), 0, 1), 84)


def growing_things():
    greenery.plants(public(*FOLDER, 't_leaves.png'))


def gravestones():
    epitaphs.paint()


PAINTERS = (growing_things, gravestones, ring_of_signs, meadow, old_bark, hanging_leaves, shingles, windows, night_sky, full_moon, fog_bank)

if __name__ == '__main__':
    chosen = options()  # with --meadow it paints only that texture
    for paint in PAINTERS:
        if not chosen or paint.__name__ in chosen:
            paint()
