"""Poses of monsters: the channels of `acting`, and additional ones for jaw, ears and single fingers. Flames always burn upward."""
import acting
from acting import *
from bones import BOSS, FLAMES, FOLLOW
from clipfile import Clips

acting.CHANNELS.update(
    face=(0, 0, 0),  # jaw open · ears spread · both ears turned
    fingersL=(0, 0, 0),  # in addition to the hand's curl: index and middle · ring and little finger · thumb
    fingersR=(0, 0, 0),
)
acting.LAG.update(face=0.03, fingersL=0.11, fingersR=0.12)

CARRIES = 'D_Flame0'  # this bone may hold an umbrella instead of a flame, so it leans less

# Bent forward, one foot in front, the left hand raised in front of the face, the right one hanging at the knee.
STANCE = pose(
    root=(0, -0.03, -0.055),
    lean=(6, 0, 0),
    back=(36, 0, 0),
    gaze=(6, 9, 0),
    handL=(0.46, 0.50, 1.62),
    armL=(0, 20),
    palmL=(0, 20, 4),
    handR=(0.44, 0.26, 0.98),
    armR=(0, 40),
    palmR=(0, -6, 14),
    footL=(0.02, 0.13, 0),
    soleL=(0, 10, 0),
    footR=(0.03, -0.14, 0),
    soleR=(0, 16, 0),
)


def stance(**channels):
    """A pose that differs from the common stance in the given channels."""
    return pose(STANCE, **channels)


def lerp_pose(a, b, t):
    return {c: lerp(a[c], b[c], t) for c in a}


class MonsterPoser(Poser):
    """Scales poses for smaller monsters, because all are written for a boss."""

    def __init__(s, B):
        super().__init__(B)
        s.scale = B['Bip001 L Thigh'][0][2] / BOSS['hip']

    def fingers(s, Q, n, curl):
        """Bends the fingers. `curl`: degrees for all, or for index and middle, ring and little finger, thumb."""
        k, m = 'Bip001 %s ' % n, SIDE[n]
        F = AF[m]
        front, rear, thumb = curl if isinstance(curl, tuple) else (curl, curl, curl * 0.6)
        for finger, c in (('Finger1', front), ('Finger11', front * 0.9), ('Finger2', rear), ('Finger21', rear * 0.9), ('Finger0', thumb)):
            Q[k + finger] = F.T @ E(0, m * c) @ F

    def place(s, p):
        """Converts a pose to the format of `solve`."""
        size = lambda c: p[c] * s.scale
        placed = act(s, dict(p, **{c: size(c) for c in ('root', 'handL', 'handR', 'footL', 'footR')}))
        jaw, spread, turn = p['face']
        placed['Q']['Bip001 Jaw'] = E(jaw)
        for n, m in SIDE.items():
            placed['Q']['Bip001 %s Ear' % n] = E(0, m * spread, m * turn)
            curl = p['palm' + n][2]
            placed['hands'][n]['curl'] = tuple(curl * k + f for k, f in zip((1, 1.15, 0.6), p['fingers' + n]))
        return placed


class MonsterClips(Clips):
    """Clips with flames that burn upward and trail behind moving things."""

    lying = ('D_Back', 'D_Back2')  # so that a veil doesn't fly over the shoulder

    def __init__(s, B):
        super().__init__(B, FOLLOW)
        s.ps = MonsterPoser(B)

    def act(s, name, ms, keys, extra=lambda p, t: p, loop=False, lag=1.0, **kw):
        """Adds a clip from poses with their times in seconds. `extra(pose, seconds)` adds movements such as breathing."""
        move = Move(keys, ms / 1000 if loop else None, lag)
        s.add(
            name,
            ms,
            lambda phase, ps: ps.place(extra(move.at(phase * ms / 1000), phase * ms / 1000)),
            loop=loop,
            **dict(dict(stiff=40, damp=5), **kw)
        )

    def walk(s, gait):
        s.add('walk', 1333, gait, wind=3, stiff=36, damp=5)

    def strike(s, blow, **options):
        s.act('attack1', 1300, blow, lag=0.35, **options)

    def springs(s, frames, dt, loop, wind, stiff=90, damp=9, grav=2.2):
        super().springs(frames, dt, loop, wind, stiff, damp, grav)
        for number, bone in enumerate(FLAMES):
            s.burn(frames, bone, number, dt, loop, wind)

    def burn(s, frames, bone, number, dt, loop, wind):
        """Moves a flame: it points up, flickers, and trails behind its wick."""
        head, tip, parent = s.B[bone]
        rest, count = norm(tip - head), len(frames)
        wick = [X[parent] + D[parent] @ (head - s.B[parent][0]) for _, D, X in frames]
        trail = np.zeros(3)
        rounds = (0.31, 0.43) if loop else (0.302, 0.43)
        whole = lambda share: round(count * share) / count if loop else share  # a whole number of cycles, so that loops join
        for _ in range(2 if loop else 1):
            for i, (Q, D, X) in enumerate(frames):
                before, after = (wick[(i + d) % count if loop else min(max(i + d, 0), count - 1)] for d in (-1, 1))
                trail = lerp(trail, (after - before) / (2 * dt) - a3(0, 0.45 * wind, 0), 0.35)
                flicker = 0.10 * a3(*(math.sin(2 * pi * i * whole(r) + number * 2.1) for r in rounds), 0)
                way = norm(a3(0, 0, 1) + (flicker - trail * 0.55) * (0.22 if bone == CARRIES else 1))
                if bone == 'D_Top':  # this bone carries several flames, so they lean only a little
                    way = norm(D[parent] @ rest * 1.2 + way)
                Q[bone] = D[parent].T @ minrot(D[parent] @ rest, way) @ D[parent]
