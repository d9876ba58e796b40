"""Additions to the clips: faces that change their expression, and long skirts that hang like cloth."""
from body import LOOSE, MASKS, SHRUNK
from clipfile import *

AFRAID, HIT, GLAD = MASKS.values()

# For each clip, the masks and the seconds at which they appear. Clips that aren't listed show the calm face.
MOODS = dict(
    run=[(0, AFRAID)],
    slip=[(0, AFRAID)],
    stand_slip=[(0, AFRAID)],
    squat=[(0, AFRAID)],
    hide=[(0, AFRAID)],
    wardrobe_in=[(0, AFRAID)],
    wardrobe_single_in=[(0, AFRAID)],
    wardrobe_out=[(0, AFRAID), (2.3, GLAD)],
    surprised=[(0, None), (0.11, AFRAID)],
    hit1=[(0, HIT), (0.85, AFRAID)],
    hit2=[(0, HIT), (0.62, AFRAID)],
    catched=[(0, HIT), (0.3, AFRAID)],
    fall=[(0, HIT), (0.8, AFRAID)],
    walk_crawl=[(0, AFRAID)],
    absorb=[(0, HIT)],
    stun=[(0, HIT)],
    relax=[(0, None), (0.3, GLAD), (1.9, None)],
    xinshou_pose2=[(0, None), (0.3, GLAD), (1.8, None)],
)
CHANGE = 0.004  # duration of the change between two faces, in seconds


class MoodyClips(Clips):
    lying = ('D_Cape', 'D_Cape2')
    longer = dict(D_L=2.3, D_R=2.3)
    moods = MOODS

    def __init__(s, B):
        super().__init__(B, LOOSE)
        s.hems = {}

    def add(s, name, ms, fn, **options):
        frames = super().add(name, ms, fn, **options)
        hems = [hang(s.B, D, X) for _, D, X in frames]
        s.info[-1][2]['D_Hem'] = np.array([quaternion(turn) for turn, _, _ in hems])
        s.hems[name] = y_up(np.array([at for _, at, _ in hems])), np.array([size for _, _, size in hems])
        return frames

    def again(s, name, as_name):
        super().again(name, as_name)
        s.hems[name] = s.hems[as_name]

    def more(s, keys, clip, node, name):
        times = next(info[1] for info in s.info if info[0] == name)
        for path, values, error in zip(('translation', 'scale'), s.hems[name], (0.004, 0.02)):
            keep = thin(values, error)
            keys.track(clip, node['D_Hem'], path, times[keep], values[keep].astype('<f4'))
        row = s.moods.get(name, ())
        for mask in {mask for _, mask in row if mask}:
            s.wear(keys, clip, node[mask], [(at, 1.0 if worn == mask else SHRUNK) for at, worn in row])

    def wear(s, keys, clip, node, sizes):
        rows = sizes[:1]
        for at, size in sizes[1:]:
            rows += [(at - CHANGE, rows[-1][1]), (at, size)]
        times, values = np.array(rows).T
        keys.track(clip, node, 'scale', times, np.tile(values[:, None], (1, 3)).astype('<f4'))


def hang(B, D, X, length=0.44, free=0.12):
    """The movement of a long skirt: rotation, position and scale of its bone below the pelvis. It hangs down, follows the middle of both
    knees, and is pulled up where the hips are low.
    """
    pelvis, P = 'Bip001 Pelvis', D['Bip001 Pelvis']
    side = P @ a3(1, 0, 0)
    plumb = E(0, 0, math.degrees(math.atan2(side[1], side[0])))
    between = lambda points: np.mean([points('Bip001 L Calf'), points('Bip001 R Calf')], 0) - points(pelvis)
    gone = between(lambda b: X[b]) - plumb @ between(lambda b: B[b][0])
    at = X[pelvis] + P @ (B['D_Hem'][0] - B[pelvis][0]) + 0.75 * gone * a3(1, 1, 0)
    size = float(np.clip((at[2] - free) / length, 0.3, 1))
    wide = 1 + 0.35 * (1 - size)
    return P.T @ plumb, P.T @ (at - X[pelvis]), a3(wide, size, wide)
