"""The skeleton that all figures share. The directions of the bones at rest are always the same; only their lengths differ."""
from vec import *

DU = norm(a3(0.124, 0.004, -0.136))
DF = norm(a3(0.102, -0.016, -0.130))
DT = norm(a3(0.014, -0.008, -0.25))
DC = norm(a3(0.003, 0.016, -0.245))
HIDER = dict(
    hip=0.58,
    hipx=0.078,
    thigh=0.2505,
    calf=0.2455,
    foot=0.13,
    spine=(0.66, 0.78),
    neck=0.97,
    head=1.04,
    top=1.46,
    clav=0.03,
    sh=(0.112, 0.938),
    up=0.184,
    fore=0.1664,
    hand=0.075,
    fing=0.05,
)


def skeleton(q):
    B = {}
    z0 = q['hip'] + 0.02
    s0, s1 = q['spine']

    def b(n, h, t, p):
        B[n] = (np.asarray(h, float), np.asarray(t, float), p)

    b('Bip001', (0, 0, z0), (0, 0.0, z0 + 0.05), None)
    b('Bip001 Pelvis', (0, 0, z0), (0, 0, s0), 'Bip001')
    b('Bip001 Spine', (0, 0, s0), (0, 0, s1), 'Bip001 Pelvis')
    b('Bip001 Spine1', (0, 0, s1), (0, 0, q['neck']), 'Bip001 Spine')
    b('Bip001 Neck', (0, 0, q['neck']), (0, 0, q['head']), 'Bip001 Spine1')
    b('Bip001 Head', (0, 0, q['head']), (0, 0, q['top']), 'Bip001 Neck')
    for s, n in ((1, 'L'), (-1, 'R')):
        m = a3(s, 1, 1)
        k = 'Bip001 %s ' % n
        a0 = a3(q['sh'][0], 0, q['sh'][1])
        a1 = a0 + DU * q['up']
        a2 = a1 + DF * q['fore']
        a3_ = a2 + DF * q['hand']
        b(k + 'Clavicle', a3(q['clav'], 0, q['sh'][1]) * m, a0 * m, 'Bip001 Spine1')
        b(k + 'UpperArm', a0 * m, a1 * m, k + 'Clavicle')
        b(k + 'Forearm', a1 * m, a2 * m, k + 'UpperArm')
        b(k + 'Hand', a2 * m, a3_ * m, k + 'Forearm')
        b(k + 'Finger0', (a2 + DF * q['hand'] * 0.6) * m, (a2 + DF * (q['hand'] * 0.6 + q['fing'])) * m, k + 'Hand')
        b(k + 'Finger1', a3_ * m, (a3_ + DF * q['fing']) * m, k + 'Hand')
        l0 = a3(q['hipx'], 0, q['hip'])
        l1 = l0 + DT * q['thigh']
        l2 = l1 + DC * q['calf']
        b(k + 'Thigh', l0 * m, l1 * m, 'Bip001 Pelvis')
        b(k + 'Calf', l1 * m, l2 * m, k + 'Thigh')
        b(k + 'Foot', l2 * m, (l2 + a3(0, -q['foot'] * 0.7, -l2[2] * 0.6)) * m, k + 'Calf')
        b(k + 'Toe0', (l2 + a3(0, -q['foot'] * 0.7, -l2[2] * 0.6)) * m, (l2 + a3(0, -q['foot'] * 1.2, -l2[2] * 0.6)) * m, k + 'Foot')
    for n, h, t, p in q.get('extra', []):
        b(n, h, t, p)
    b('Slot_puppet_ef', (0, 0, z0 + 0.3), (0, 0, z0 + 0.4), 'Bip001')
    return B
