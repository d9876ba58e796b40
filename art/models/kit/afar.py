"""Adds a second mesh to each figure for greater distances. It has a fifth of the triangles, and the same texture and bones."""
import bpy
from mathutils import kdtree

from vec import *

LEAST = 0.06  # pieces that are smaller are left out, in metres


def add_far_mesh(glb, node, figure, triangles=1800):
    """Adds the second mesh to the node of the figure's body."""
    V, F, N, U, nearest = lighter(figure, triangles)
    return glb.mesh(node, figure.name, V, F, N, U, joints=figure.joints[nearest], weights=figure.weights[nearest], far=True)


def lighter(figure, triangles):
    """Simplifies a figure. Returns points, faces, normals and uv of the corners, and for each point the nearest one of the figure."""
    tiny = [hasattr(part, 'bake_at') or np.ptp(part.V, axis=0).max() < LEAST for part in figure.parts]
    keep = [i for i in range(len(figure.F)) if not tiny[figure.pid[i]]]
    used = np.unique(np.concatenate([figure.F[i] for i in keep]))
    thinned = thin_out(figure.V[used], [np.searchsorted(used, figure.F[i]) for i in keep], [figure.U[i] for i in keep], triangles)
    V = np.array([v.co[:] for v in thinned.vertices])
    tree = kdtree.KDTree(len(used))
    for i, v in enumerate(figure.V[used]):
        tree.insert(v, i)
    tree.balance()
    nearest = used[[tree.find(v)[1] for v in V]]
    # Mostly the normals of the new surface: those of the old one cause white spots where faces have turned.
    N = norm(0.35 * vertex_normals(figure)[nearest] + np.array([v.normal[:] for v in thinned.vertices]))
    F = [tuple(p.vertices) for p in thinned.polygons]
    uv = thinned.uv_layers[0].data
    return V, F, [N[list(f)] for f in F], [np.array([uv[i].uv[:] for i in p.loop_indices]) for p in thinned.polygons], nearest


def thin_out(V, F, U, triangles):
    mesh = bpy.data.meshes.new('far')
    mesh.from_pydata(V.tolist(), [], [f.tolist() for f in F])
    mesh.uv_layers.new(name='uv').data.foreach_set('uv', np.concatenate([np.asarray(u).ravel() for u in U]))
    thing = bpy.data.objects.new('far', mesh)
    bpy.context.scene.collection.objects.link(thing)
    modifier = thing.modifiers.new('thin', 'DECIMATE')
    modifier.ratio = triangles / sum(len(f) - 2 for f in F)
    modifier.use_collapse_triangulate = True
    return thing.evaluated_get(bpy.context.evaluated_depsgraph_get()).to_mesh()


def vertex_normals(figure):
    N = np.zeros_like(figure.V)
    for face, normals in zip(figure.F, figure.LN):
        N[list(face)] += normals
    return norm(N)
