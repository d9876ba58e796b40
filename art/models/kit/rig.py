"""Calculates the skin weights and writes the finished figure: its skeleton and mesh to one glb, and its clips to another."""
import os

from afar import add_far_mesh
from clipfile import *
from gait import *


def skin(F, B):
    """Joints and weights of every vertex: the four strongest bones, rounded as in the file."""
    index = {b: i for i, b in enumerate(B)}
    F.joints, F.weights = np.zeros((len(F.V), 4), int), np.zeros((len(F.V), 4))
    at = 0
    for p in F.parts:
        names = list(p.W)
        assert all(b in B for b in names), (p.name, [b for b in names if b not in B])
        w = np.stack([np.broadcast_to(p.W[b], len(p.V)) for b in names], 1).clip(0)
        assert (w.sum(1) > 1e-3).all(), '%s has vertices without a bone' % p.name
        strong = np.argsort(-w, 1)[:, :4]
        w = np.take_along_axis(w, strong, 1)
        rows = slice(at, at + len(p.V))
        F.joints[rows, : strong.shape[1]] = np.array([index[b] for b in names])[strong]
        F.weights[rows, : strong.shape[1]] = w / w.sum(1, keepdims=True)
        at += len(p.V)
    F.joints[F.weights < 1e-3] = 0


def finish(F, OUT, B, rig, sizes=None):
    """Writes the figure's glb. Below the node `rig` are first the skeleton and then the mesh. The material has the model's name."""
    glb = Glb()
    root = glb.node(rig)
    node = bone_nodes(glb, B, root)
    for b, size in (sizes or {}).items():
        glb.nodes[node[b]]['scale'] = [size] * 3
    body = glb.node(F.name + '_body', root)
    uv = [np.asarray(u) for u in F.U]
    vertices, triangles = glb.mesh(body, F.name, F.V, F.F, F.LN, uv, joints=F.joints, weights=F.weights)
    binds = np.tile(np.eye(4), (len(B), 1, 1))
    binds[:, :3, 3] = -y_up(np.array([B[b][0] for b in B]))
    glb.skin(body, [node[b] for b in B], binds)
    add_far_mesh(glb, body, F)
    path = os.path.join(OUT, F.name + '.glb')
    glb.write(path)
    print('%s: %d triangles, %d vertices, %d KB' % (F.name, triangles, vertices, os.path.getsize(path) // 1024))
