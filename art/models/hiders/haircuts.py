"""Haircuts that several hiders share."""
from hair import *


def cropped_cap(top=0.196, nape=0.97):
    """A shape that fills the space between the locks of short hair."""
    cap = Sdf().ell((0, 0.022, 1.285), (0.197, 0.194, top))
    return cap.ell((0, -0.22, 1.17), (0.19, 0.17, 0.15), k=0.03, op=-1).box((0, 0, nape), (0.4, 0.4, 0.12), k=0.05, op=-1)


def fringe(hair, rows, part=0, top=76, width=None):
    """A fringe. Its rows are (azimuth, azimuth and height of the tip, width)."""
    hair.layer += 1
    for az, tip, el, w in rows:
        hair.add(
            [
                (lerp(part, az, 0.35), top, 1.08),
                (lerp(part, az, 0.68), 55, 1.14),
                (az, 31, 1.16),
                (lerp(az, tip, 0.6), lerp(30, el, 0.6), 1.14),
                (tip, el, 1.07),
            ],
            w,
            flat=0.45,
        )


def bob(hair, el=-50, width=0.056, flick=1.02, seed=1, az0=96):
    """Straight hair around the back and the sides, down to `el`."""
    rng = np.random.RandomState(seed)
    for az in np.linspace(180, az0, 5):
        for k in (1, -1) if az < 179 else (1,):
            j = rng.uniform(-4, 4)
            hair.add(
                [
                    (k * az, 78, 1.06),
                    (k * (az + j * 0.3), 42, 1.14),
                    (k * (az + j), 4, 1.14),
                    (k * (az + j), -28, 1.11),
                    (k * (az + j), el + rng.uniform(-3, 3), flick),
                ],
                width * rng.uniform(0.92, 1.08),
                flat=0.42,
            )
