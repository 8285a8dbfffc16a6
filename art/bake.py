"""Occlusion for the corners of a kit: how much of the sky above a point is open within reach."""
import math
import numpy as np
from mathutils import Vector
from mathutils.bvhtree import BVHTree

REACH, RAYS = .65, 48
UNLIT = ("glow", "glass", "halo")


def _dome():
    """Directions above Z, denser towards it, so that their plain average is already weighted by the cosine."""
    i = np.arange(RAYS) + .5
    r, a = np.sqrt(i / RAYS), i * math.pi * (3 - math.sqrt(5))
    return np.stack([r * np.cos(a), r * np.sin(a), np.sqrt(1 - r * r)], 1)


DOME = _dome()


def occlusion(flat, floor=None, ceiling=None, broad=False):
    """1 = open. `floor` and `ceiling` are heights of endless planes that block as well.  `broad` pieces have faces
    much larger than the reach: there a dark corner would spread over the whole face, so it counts for less."""
    # Rounded, because the last bits differ from run to run and a ray along a seam would notice.
    at, normal, sizes = np.round(flat["at"] + 1.3e-8, 6), np.round(flat["normal"] + 1.3e-8, 6), flat["sizes"]
    ends = np.cumsum(sizes)
    tree = BVHTree.FromPolygons(at.tolist(), [range(e - n, e) for n, e in zip(sizes, ends)])
    value, buried = np.ones(len(at)), np.zeros(len(at), bool)
    for n, e in zip(sizes, ends):
        rows = range(e - n, e)
        middle = at[e - n:e].mean(0)
        for i in rows:
            # Corners are often stuck inside a neighbouring board: look from a little way into the face.
            inward = middle - at[i]
            length = max(np.linalg.norm(inward), 1e-9)
            p = at[i] + inward * min(.3, .02 / length) + normal[i] * .002
            open_, inside = _look(tree, p, normal[i], floor, ceiling)
            value[i], buried[i] = open_, inside > .4
        seen = [i for i in rows if not buried[i]]
        if seen:
            for i in rows:
                if buried[i]:
                    value[i] = value[seen].mean()
        if broad:
            corners = at[e - n:e]
            edges = np.linalg.norm(corners - np.roll(corners, -1, 0), axis=1)
            area = np.linalg.norm(np.cross(corners, np.roll(corners, -1, 0)).sum(0)) / 2
            value[e - n:e] = 1 - (1 - value[e - n:e]) * min(1, REACH * .6 * edges.max() / max(area, 1e-9))
    value[np.repeat([m in UNLIT for m in flat["mats"]], sizes)] = 1
    return _shared(at, normal, value)


def _look(tree, p, n, floor, ceiling):
    side = np.cross(n, (0, 0, 1.) if abs(n[2]) < .9 else (1., 0, 0))
    side /= np.linalg.norm(side)
    rays, p = np.round(DOME @ np.stack([side, np.cross(n, side), n]) + 1.3e-8, 6), np.round(p + 1.3e-8, 6)
    if floor is not None:
        p = np.array((p[0], p[1], max(p[2], floor + .001)))
    blocked = inside = 0
    start = Vector(p)
    for d in rays:
        _, face, _, far = tree.ray_cast(start, Vector(d), REACH)
        if far is not None:
            blocked += 1
            inside += face.dot(d) > 0
        elif floor is not None and d[2] < 0 and (floor - p[2]) / d[2] < REACH:
            blocked += 1
        elif ceiling is not None and d[2] > 0 and (ceiling - p[2]) / d[2] < REACH:
            blocked += 1
    return 1 - blocked / RAYS, inside / RAYS


def _shared(at, normal, value):
    """Corners that meet smoothly must agree, or the seam shows."""
    key = np.round(np.c_[at * 2000, normal * 20]).astype(np.int64)
    _, group = np.unique(key, axis=0, return_inverse=True)
    group = group.ravel()
    return (np.bincount(group, value) / np.bincount(group))[group]
