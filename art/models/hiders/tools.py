"""Tools: a cog, a wrench, a snowshoe and a rocket."""
from dress import *


def gear(at, colour, bone=SPINE1, r=0.085, teeth=9, tilt=0):
    """A cog that faces backward."""
    n = teeth * 4
    a = np.arange(n) / n * 2 * pi
    edge = r * np.where((np.arange(n) % 4) < 2, 1.0, 0.80)
    rows = [(0.30 * r, 0.010), (0.30 * r, 0.016), (edge * 0.97, 0.016), (edge, 0.008), (edge, -0.008), (0.2 * r, -0.010)]
    P = np.array([np.stack([q * np.cos(a), np.full(n, y), q * np.sin(a)], 1) for q, y in rows])
    part = grid('gear', P, angle=40)
    part.xform(T(*at) @ R('X', tilt))
    return wear(part, metal(colour), bone)


def wrench(at, tilt, colour, bone=SPINE1, size=1.0):
    """A wrench with one open end and one ring."""
    g = Sdf()
    g.box((0, 0, 0), (0.022, 0.012, 0.155), rd=0.010)
    g.ell((0, 0, 0.175), (0.062, 0.016, 0.058), k=0.014)
    g.box((0, 0, 0.215), (0.024, 0.05, 0.050), rd=0.004, k=0.004, op=-1)
    g.ell((0, 0, -0.168), (0.046, 0.016, 0.046), k=0.014)
    g.ell((0, 0, -0.168), (0.022, 0.05, 0.022), k=0.004, op=-1)
    part = g.part('wrench', (-0.08, -0.04, -0.23), (0.08, 0.04, 0.25), 0.0065, 300)
    return wear(part.xform(T(*at) @ R('Y', tilt) @ S(size)), metal(colour), bone)


def snowshoe(at, tilt, frame_colour, web, bone=SPINE1, size=1.0):
    """A snowshoe: a bent frame with webbing, flat against the back."""
    a = np.linspace(0, 2 * pi, 17)
    x, z = 0.070 * np.sin(a) * (1 - 0.28 * np.cos(a + pi) * -1), 0.185 * -np.cos(a)
    loop = np.stack([x, 0 * a, z], 1)
    rim = ring(loop, 0.0105, 0.0105, cloth(frame_colour), bone, None, 6, 'snowshoe')
    n = 16
    P = np.stack([loop[:n] * 0.2, loop[:n] * 0.98])
    net = grid('net', P, cap0=True)
    back = grid('net', P, cap0=True, flip=True)
    M = T(*at) @ R('Y', tilt) @ S(size)
    inverse = np.linalg.inv(M)
    colours = tones(web), tones('#8d6a5e')

    def paint(c):
        q = c.P @ inverse[:3, :3].T + inverse[:3, 3]
        u, v = (q[:, 0] + q[:, 2]) / 0.034, (q[:, 0] - q[:, 2]) / 0.034
        thread = np.maximum(line((u % 1) - 0.5, 0.13), line((v % 1) - 0.5, 0.13))
        return mix(
            base(c, *colours[1], 8, 0.05), base(c, *colours[0], 8, 0.05), np.clip(thread + line(np.abs(q[:, 2]) - 0.055, 0.010), 0, 1)
        )

    return [wear(p.xform(M), b, bone) for p, b in ((rim, rim.brush), (net, paint), (back, paint))]


def rocket(at, tilt, colours, bone=SPINE1, size=1.0):
    """A firework rocket on its stick."""
    body, tip, stripe = colours
    rows = np.array([(0.020, -0.078), (0.034, -0.080), (0.034, 0.060), (0.050, 0.062), (0.030, 0.105), (0.004, 0.150)]) * size
    tube = lathe('rocket', rows, 10, cap0=True, cap1=True)
    tube.angle = 50
    stick = sweep(
        'rocketstick', np.array([(0.026, 0, -0.24), (0.030, 0, -0.02)]) * size, np.full(2, 0.0065), 4, (0, 1, 0), cap0=True, dens=0.5
    )
    M = T(*at) @ R('Y', tilt)
    inverse = np.linalg.inv(M)

    def own(c):
        return (c.P @ inverse[:3, :3].T + inverse[:3, 3]) / size

    spiral = lambda c: (np.sin(own(c)[:, 2] * 95 + np.arctan2(own(c)[:, 1], own(c)[:, 0])) > 0.25) * (own(c)[:, 2] < 0.060)
    return [
        wear(tube.xform(M), marked(cloth(body, 14, 0.08), (stripe, spiral), (tip, lambda c: sstep(0.060, 0.063, own(c)[:, 2]))), bone),
        wear(stick.xform(M), wood(), bone),
    ]
