"""Legs, trousers, boots and shoes."""
from wear import *


def in_boot(path, top):
    """How much of a leg's width is left inside a boot, so that nothing sticks out through the shaft."""
    return np.interp(path[:, 2], [top - 0.01, top + 0.03], [0.68, 1])


def legs(brush, width=1.0, to=0.07, below=1.0, boot=0.0):
    """Both legs or trousers. `boot` is the height at which the boot's shaft ends. `below` keeps only what is lower, for long skirts: a
    hidden knee can't stick out through the cloth.
    """
    path = spline([(0.078, 0, 0.62), (0.086, -0.005, 0.46), (0.092, -0.008, 0.33), (0.095, 0.004, 0.2), (0.095, 0.008, to)], 11)
    t = np.linspace(0, 1, 11)
    radii = width * np.interp(t, [0, 0.3, 0.55, 0.7, 1], [0.072, 0.062, 0.052, 0.052, 0.046]) * in_boot(path, boot)
    seen = path[:, 2] < below
    leg = sweep('leg', path[seen], radii[seen], 8, (0, -1, 0), cap0=not seen.all(), dens=0.8)
    knee, ankle = sstep(0.39, 0.27, leg.V[:, 2]), sstep(0.14, 0.07, leg.V[:, 2])  # the end stays in the shoe
    return pair(wear(leg, brush).weights({'Bip001 L Thigh': 1 - knee, 'Bip001 L Calf': knee - ankle, 'Bip001 L Foot': ankle}))


def trousers(brush, hem=0.10, width=1.0, flare=1.0, boot=0.0):
    path = spline([(0.078, 0, 0.62), (0.086, -0.005, 0.46), (0.092, -0.008, 0.33), (0.095, 0.004, 0.2), (0.095, 0.008, hem)], 12)
    t = np.linspace(0, 1, 12)
    r = width * np.interp(t, [0, 0.3, 0.55, 0.75, 1], [0.078, 0.070, 0.062, 0.060, 0.060 * flare]) + 0.003 * np.sin(t * 31) * (t > 0.3)
    r = r * in_boot(path, boot)
    leg = sweep('trouser', path, r, 9, (0, -1, 0), cap1=True, dens=0.8)
    k = sstep(0.39, 0.27, leg.V[:, 2])
    return pair(wear(leg, brush).weights({'Bip001 L Thigh': 1 - k, 'Bip001 L Calf': k}))


def hips(brush, width=1.0):
    """The upper part of trousers and shorts."""
    s = Sdf().ell((0, 0.0, 0.585), (0.137 * width, 0.118 * width, 0.085))
    s.cap((0.072, 0, 0.56), (0.083, -0.004, 0.45), 0.072 * width, 0.050 * width, k=0.05, mirror=True)
    p = s.part('hips', (-0.2, -0.16, 0.34), (0.2, 0.16, 0.70), 0.008, 320, sym=True)
    X, _, Z = p.V.T
    thigh = sstep(0.62, 0.50, Z)
    left = thigh * sstep(-0.04, 0.04, X)
    return wear(p, airy(brush), dens=0.7).weights({'Bip001 L Thigh': left, 'Bip001 R Thigh': thigh - left, PELVIS: 1 - thigh})


def foot_weights(part):
    y, z = part.V[:, 1], part.V[:, 2]
    calf = sstep(0.07, 0.14, z + 0.3 * np.maximum(0, y))
    toe = sstep(-0.06, -0.11, y) * (1 - calf)
    return part.weights({'Bip001 L Calf': calf, 'Bip001 L Foot': (1 - calf) * (1 - toe), 'Bip001 L Toe0': (1 - calf) * toe})


def boots(brush, top=0.225, width=0.064, tris=350, toe=1.0):
    b = Sdf()
    b.ell((0.098, -0.055, 0.052), (0.062, 0.105 * toe, 0.054))
    b.ell((0.102, -0.115 * toe, 0.048), (0.058, 0.062, 0.046), k=0.03)
    b.ell((0.096, 0.035, 0.05), (0.05, 0.052, 0.052), k=0.03)
    b.cap((0.095, 0.012, 0.09), (0.094, 0.008, top), 0.054, width, k=0.04)
    b.box((0, 0, -0.05), (1, 1, 0.05), rd=0, k=0.008, op=-1)
    boot = b.part('boot', (0.02, -0.21, -0.01), (0.185, 0.11, top + 0.035), 0.006, tris)
    return pair(foot_weights(wear(boot, brush, dens=0.9)))


def shoes(brush, tris=300):
    """Low shoes that leave the ankle free."""
    b = Sdf()
    b.ell((0.097, -0.050, 0.044), (0.056, 0.098, 0.046))
    b.ell((0.100, -0.110, 0.040), (0.050, 0.056, 0.038), k=0.03)
    b.ell((0.096, 0.035, 0.05), (0.047, 0.048, 0.058), k=0.03)
    b.box((0, 0, -0.05), (1, 1, 0.05), rd=0, k=0.008, op=-1)
    shoe = b.part('shoe', (0.02, -0.2, -0.01), (0.18, 0.11, 0.13), 0.006, tris)
    return pair(foot_weights(wear(shoe, brush, dens=0.9)))


def boot_laces(brush, lace, sole='#2a1a20', seam='#d7a266', heights=(0.10, 0.13, 0.16, 0.19)):
    """Sole, welt and crossed laces, painted onto a boot."""

    def paint(c):
        X, Y, Z = c.P.T
        r = mix(brush(c), hexc(sole), sstep(0.024, 0.019, Z))
        r = mix(r, hexc(seam), 0.7 * line(Z - 0.029, 0.002) * (np.sin(np.arctan2(Y + 0.03, np.abs(X) - 0.1) * 60) > -0.3))
        x = np.abs(X) - 0.097
        for z in heights if lace else ():
            crossed = np.maximum(line(Z - z - 0.45 * x, 0.0036), line(Z - z + 0.45 * x, 0.0036))
            r = mix(r, hexc(lace), 0.9 * crossed * (np.abs(x) < 0.026) * (Y < -0.02))
        return r

    return paint


def boot_cuffs(brush, z=0.232, r=0.066, thick=0.016):
    a = np.linspace(0, 2 * pi, 15)
    path = np.stack([0.094 + r * np.cos(a), 0.008 + r * np.sin(a), z + 0.004 * np.sin(3 * a)], 1)
    return pair(ring(path, thick, thick, brush, 'Bip001 L Calf', name='bootcuff', dens=0.8))
