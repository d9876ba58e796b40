"""凡妮莎, the singer: a rose gown with a large bow, long waves of hair, and the horn of a gramophone."""
from haircuts import *
from studio import *
from things import *

GOLD, SHINE, SHADE = '#dba45a', '#ffe6a8', '#a56c3a'


def hairdo():
    """Hair that is combed back from the face, with waves hanging down on both sides."""
    hair = Hair(GOLD, SHINE, dark=SHADE)
    for top, middle, end, width in (
        ((6, 86, 1.09), (58, 52, 1.14), (86, -14, 1.12), 0.054),
        ((180, 82, 1.10), (96, 54, 1.15), (96, -20, 1.15), 0.060),
        ((180, 56, 1.10), (126, 38, 1.16), (108, -26, 1.16), 0.060),
        ((180, 30, 1.09), (142, 14, 1.15), (118, -32, 1.15), 0.058),
        ((180, 4, 1.07), (150, -10, 1.12), (128, -40, 1.12), 0.056),
        ((180, -22, 1.03), (156, -34, 1.08), (140, -52, 1.06), 0.050),
    ):
        hair.both([top, middle, end], width, flat=0.44, tip=0.7, root=0.8, parted=True)
    hair.parting = lambda c: line(c.P[:, 0], 0.002) * (c.P[:, 1] > -0.02)
    hair.layer = 1
    for az, tip, el, w in (
        (-78, -80, -46, 0.036),
        (-60, -70, -16, 0.044),
        (-38, -58, 4, 0.048),
        (-14, -38, 12, 0.046),
        (8, 26, 15, 0.040),
        (30, 52, 6, 0.048),
        (52, 68, -12, 0.046),
        (76, 80, -46, 0.036),
    ):
        hair.add([(-8 + az * 0.25, 78, 1.08), (az * 0.7, 56, 1.15), (az, 32, 1.18), (tip, el, 1.08)], w, flat=0.46)
    return hair.part('hair', 2300, cropped_cap(0.222, 0.95), under=skull(), k=0.010)


def wave():
    """A long curl from the side of the head down to the waist."""
    hair = Hair(GOLD, SHINE, 'D_L', SHADE)
    for phase, w in ((0.0, 0.048), (2.1, 0.046), (4.2, 0.044)):
        t = np.linspace(0, 1, 7)
        turn = phase + t * 5.4
        r = 0.030 * np.sin(pi * (0.15 + 0.75 * t))
        hair.add(
            np.stack([0.176 + 0.060 * np.sin(t * 2.6) + r * np.cos(turn), 0.045 - 0.035 * t + r * np.sin(turn), 1.14 - 0.46 * t], 1),
            w,
            free=True,
            flat=0.85,
            tip=0.16,
            root=0.7,
            rows=16,
        )
    return pair(hair.part('wave', 520, k=0.012))


GOWN = [
    (0.250, 0.190),
    (0.264, 0.186),
    (0.266, 0.202),
    (0.250, 0.27),
    (0.228, 0.36),
    (0.200, 0.47),
    (0.168, 0.57),
    (0.138, 0.665),
    (0.126, 0.72),
    (0.136, 0.79),
    (0.140, 0.85),
    (0.128, 0.905),
    (0.100, 0.935),
]


def gown(colour, deep, lace):
    """A gown with three tiers, each with a lace hem, and a bodice that is laced at the front."""

    def tiers(c):
        Z, turn = c.P[:, 2], np.arctan2(c.P[:, 1], c.P[:, 0])
        scallop = 0.010 * np.abs(np.sin(turn * 9))
        return np.max([sstep(0.024, 0.020, np.abs(Z - z - scallop - 0.008)) for z in (0.205, 0.350, 0.495)], 0)

    shade = lambda c: np.max([0.8 * sstep(0.045, 0.0, z - c.P[:, 2]) * (c.P[:, 2] < z) for z in (0.345, 0.490)], 0)
    lacing = (
        lambda c: (c.P[:, 1] < 0)
        * (np.abs(c.P[:, 0]) < 0.034)
        * np.maximum(line((c.P[:, 2] + np.abs(c.P[:, 0]) * 0.9) % 0.036 - 0.018, 0.0026), line(np.abs(c.P[:, 0]) - 0.032, 0.003))
        * (c.P[:, 2] > 0.70)
    )
    return marked(cloth(colour, 12, 0.09), (deep, shade), (lace, tiers), (lace, lacing))


def necklace(colour):
    a = np.linspace(0, 2 * pi, 25)
    path = np.stack([0.082 * np.sin(a), 0.004 - 0.088 * np.cos(a), 0.955 - 0.022 * np.cos(a)], 1)
    return [
        ring(
            path,
            0.0085,
            0.0085,
            marked(cloth(colour), ('#9a7a90', lambda c: 0.6 * line((c.t * 26) % 1 - 0.5, 0.14))),
            SPINE1,
            name='pearls',
        )
    ]


def figure(flag, deep, lace):
    rose, hair = cloth(flag, 12, 0.09), hairdo()
    face, ear = head(
        Look(PALE, ('#123f3c', '#4fd0b4'), '#a8743a', brows=(3, -4), brow_width=0.8, mouth='smile', lashes=1.25, jaw=0.97, lips='#d4405a', shape='heart', eyes=(1.0, 1.0, 0.1))
    )
    parts = [hide_under(face, hair)] + pair(ear) + [hair] + wave()
    parts += blossom((0.168, -0.070, 1.400), (0.75, -0.45, 0.5), rose, cloth(deep), 'Bip001 Head', 0.80, 7, 2, cloth('#5f8f58'), 0.016)
    parts += legs(cloth('#f3dccf'), 0.9, below=0.28) + shoes(cloth(deep, 12, 0.08))
    parts += coat(gown(flag, deep, lace), cloth('#8a3a5c'), GOWN, 0.9, 32)
    parts += (
        [bare_shoulders(skin(PALE))]
        + puffs(rose)
        + bare_arms(marked(skin(PALE), (lace, lambda c: sstep(0.70, 0.72, (c.P - ELBOW) @ FOREARM / np.linalg.norm(WRIST - ELBOW)))))
        + cuffs(cloth(lace), 0.037, 0.016, 0.011, 0.72)
        + hands(cloth(lace, 10, 0.05))
    )
    parts += necklace('#fff4e6')
    parts += bow(on_coat(90, 0.665, 0.012, GOWN), (0, 1, 0), cloth(deep, 12, 0.08), PELVIS, 1.75, tails=0.23)
    brass = metal()
    return parts + horn(
        (0.075, 0.150, 0.700),
        (-0.020, 0.345, 0.885),
        brass,
        marked(cloth('#b5475f'), (BRASS, lambda c: sstep(0.55, 0.6, np.abs(np.sin(c.s * pi * 8))) * 0.5)),
        size=1.0,
    )


SKINS = dict(r_1006_1=dict(flag='#e07a98', deep='#b83e64', lace='#fff0e4'))

if __name__ == '__main__':
    make_skins(SKINS, figure)
