"""The monsters' skeleton: the common bones, and additional ones for claws, jaw, ears and loose parts.

All monsters have all of these bones, even if they don't use them, so that one file of clips fits everyone.
"""
from skeleton import *

BOSS = dict(
    hip=1.20,
    hipx=0.095,
    thigh=0.56,
    calf=0.53,
    foot=0.22,
    spine=(1.34, 1.55),
    neck=1.86,
    head=1.97,
    top=2.34,
    clav=0.04,
    sh=(0.185, 1.79),
    up=0.50,
    fore=0.50,
    hand=0.13,
    fing=0.22,
)
# The stilt walker has longer legs in the same proportions, so that feet still reach the floor in shared clips, and a short trunk.
TALL = dict(
    BOSS, hip=1.47, hipx=0.100, thigh=0.686, calf=0.649, spine=(1.57, 1.70), neck=1.925, head=2.00, top=2.36, sh=(0.165, 1.865), up=0.47, fore=0.48
)
HINGE = a3(0, 0.01, 2.115)  # the hinge of a boss's jaw

# The axes of the left hand: along the fingers, toward the index finger, out of the back of the hand.
ALONG = DF
AHEAD = norm(a3(0, -1, 0) - DF * (a3(0, -1, 0) @ DF))
BACK = np.cross(AHEAD, DF)

LAST_LINKS = ('Finger0', 'Finger11', 'Finger11', 'Finger21', 'Finger21')  # the bones that move the fingertips, from thumb to little finger
FOLLOW = ('D_L', 'D_L2', 'D_R', 'D_R2', 'D_Back', 'D_Back2')  # bones that swing: coat tails, hair or veil
FLAMES = ('D_Top', 'D_Flame0', 'D_Flame1', 'D_Flame2', 'D_Flame3', 'D_Flame4')  # flames, which burn upward in all poses


def fingers(q):
    """Root, direction and length of the left hand's fingers, from thumb to little finger, before they are scaled with q."""
    wrist = a3(q['sh'][0], 0, q['sh'][1]) + DU * q['up'] + DF * q['fore']
    k = q['hand'] / 0.13
    rows = [
        (0.05, 0.042, 0.19, 0.62),
        (0.115, 0.036, 0.27, 0.16),
        (0.118, 0.012, 0.31, 0.04),
        (0.115, -0.013, 0.29, -0.06),
        (0.108, -0.036, 0.24, -0.17),
    ]
    return [(wrist + (ALONG * along + AHEAD * aside) * k, norm(ALONG + AHEAD * spread), length * k) for along, aside, length, spread in rows]


def monster_bones(q=BOSS, extra=()):
    """Returns all bones. For `q` see `skeleton`. Loose bones of the head are scaled with the head."""
    k = (q['top'] - q['head']) / (BOSS['top'] - BOSS['head'])
    head = lambda p: (np.asarray(p, float) - a3(0, 0, BOSS['head'])) * k + a3(0, 0, q['head'])
    s = q['hip'] / BOSS['hip']
    more = [
        ('Bip001 Jaw', head(HINGE), head(HINGE + a3(0, -0.12, -0.09)), 'Bip001 Head'),
        ('Bip001 L Ear', head((0.10, 0.02, 2.17)), head((0.22, 0.03, 2.26)), 'Bip001 Head'),
        ('Bip001 R Ear', head((-0.10, 0.02, 2.17)), head((-0.22, 0.03, 2.26)), 'Bip001 Head'),
        ('D_Back', head((0, 0.10, 2.14)), head((0, 0.20, 1.92)), 'Bip001 Head'),
        ('D_Back2', head((0, 0.20, 1.92)), head((0, 0.27, 1.62)), 'D_Back'),
        ('D_Top', head((0, 0, 2.34)), head((0, 0, 2.60)), 'Bip001 Head'),
        ('Slot_fire', head((0, 0, 2.55)), head((0, 0, 2.60)), 'Bip001 Head'),
    ]
    for side, m in (('L', a3(1, 1, 1)), ('R', a3(-1, 1, 1))):
        more += [
            ('D_%s' % side, a3(0.11, 0.10, 1.22) * s * m, a3(0.15, 0.17, 0.80) * s * m, 'Bip001 Pelvis'),
            ('D_%s2' % side, a3(0.15, 0.17, 0.80) * s * m, a3(0.19, 0.24, 0.36) * s * m, 'D_%s' % side),
        ]
        hand = 'Bip001 %s ' % side
        roots = fingers(q)
        middle = lambda i, j, t: sum(roots[f][0] + roots[f][1] * roots[f][2] * t for f in (i, j)) / 2
        more += [
            (hand + 'Finger11', middle(1, 2, 0.45) * m, middle(1, 2, 0.8) * m, hand + 'Finger1'),
            (hand + 'Finger2', middle(3, 4, 0) * m, middle(3, 4, 0.45) * m, hand + 'Hand'),
            (hand + 'Finger21', middle(3, 4, 0.45) * m, middle(3, 4, 0.8) * m, hand + 'Finger2'),
        ]
    for i, (root, way, length) in enumerate(fingers(q)):
        tip = root + way * length * candle_length(i)
        more.append(('D_Flame%d' % i, tip, tip + way * 0.1, 'Bip001 L ' + LAST_LINKS[i]))
    return skeleton(dict(q, extra=more + list(extra)))


def candle_length(i):
    """The length of the candle on a finger: they have burnt down unevenly."""
    return (0.80, 0.98, 1.02, 0.74, 0.90)[i]
