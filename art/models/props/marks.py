"""Marks on the floor: the footprints that guide new players, and the sign of a hide point."""
from glb import Glb
from record import target, write_record
from qm import *

SIZE = 128


def canvas():
    y, x = (np.mgrid[0:SIZE, 0:SIZE] + 0.5) / SIZE * 2 - 1  # row 0 is the bottom
    return x, y


def soft(d, width):
    """The brightness of a shape with the signed distance `d`: bright inside, with a faint halo around it."""
    return np.clip(sstep(width, -width, d) + 0.35 * np.exp(-np.clip(d, 0, None) / (width * 5)), 0, 1)


def sole(x, y):
    """The signed distance to the outline of a small boot with its toes up."""
    front = np.hypot(x / 0.170, (y - 0.16) / 0.270) - 1
    heel = np.hypot(x / 0.125, (y + 0.34) / 0.150) - 1
    return np.minimum(front * 0.17, heel * 0.12)


def footprints(x, y):
    tread = 0.75 + 0.25 * (np.sin(y * 60) > -0.5)
    left, right = sole(x + 0.30, y + 0.22), sole(x - 0.30, y - 0.22)
    return soft(np.minimum(left, right), 0.025) * tread * sstep(1, 0.85, np.hypot(x, y))


def closed_eye(x, y):
    ring = np.abs(np.hypot(x, y) - 0.74) - 0.035
    lid = np.abs(y + 0.10 - 0.55 * (x * x - 0.10)) - 0.035 + 4 * np.clip(np.abs(x) - 0.42, 0, 1)
    lashes = [seg2(x, y, u, -0.15 + 0.5 * u * u, u * 1.35, -0.36 + 0.6 * u * u) - 0.028 for u in (-0.34, -0.17, 0, 0.17, 0.34)]
    return soft(np.minimum.reduce([ring, lid, *lashes]), 0.02) * sstep(1, 0.9, np.hypot(x, y))


def picture(name, draw):
    save_img(target(name), np.repeat(np.clip(draw(*canvas()), 0, 1)[..., None], 3, 2))


picture('footprint.png', footprints)
picture('hidepoint.png', closed_eye)

# The game limits the opacity of this material to 0.2, so there are four layers. The toes point forward, as all models do.
LAYERS, HALF = 4, 0.26
corners = np.array([(-HALF, HALF, 0), (HALF, HALF, 0), (HALF, -HALF, 0), (-HALF, -HALF, 0)])
V = np.concatenate([corners + a3(0, 0, 0.002 * i) for i in range(LAYERS)])
glb = Glb()
glb.mesh(
    glb.node('footprint'),
    'footprint',
    V,
    [(4 * i, 4 * i + 3, 4 * i + 2, 4 * i + 1) for i in range(LAYERS)],
    [[(0, 0, 1)] * 4] * LAYERS,
    [[(1, 0), (1, 1), (0, 1), (0, 0)]] * LAYERS,
)
glb.write(target('footprint.glb'))
write_record(
    'footprint',
    dict(
        name='footprint',
        glb='footprint.glb',
        glbIsRoot=True,
        materials=dict(footprint=dict(kind='glow', map='footprint.png', color=[0.05, 0.90, 0.62], opacity=0.20784)),
    ),
)
write_record(
    '0_HidePoint',
    dict(
        name='0_HidePoint',
        nodes=[
            dict(
                path='mark', position=[0, 0.05, 0], sprite=dict(map='hidepoint.png', width=1.1, height=1.1, color=[0.10, 0.70, 0.55], facing='ground')
            )
        ],
    ),
)
