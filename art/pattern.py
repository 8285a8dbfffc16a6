"""Where a picture painted on a garment lies: one layout for all its forms, so that a design drawn on the worn shirt
is the same on the folded and the hung one.

    +-------------------+-------------------+   The body unrolled: front, then back. Its left and right edge meet.
    |       front       |       back        |
    +---------+---------+---------+---------+ .62
    |  left sleeve      |  right sleeve     |   Each unrolled in the same way. On hats: the brim from above.
    +-------------------+-------------------+
"""
import math
import numpy as np

BODY, LEFT, RIGHT = (0, .005, 1, .62), (.01, .64, .49, .99), (.51, .64, .99, .99)
BRIM = (.26, .64, .74, .99)
FOLDED = (.72, .65)                            # how much of the front's width and height a folded garment shows


def girths(points, least=5):
    """What is round in a garment: (height, middle x, half width, middle y, half depth), from the lowest up."""
    heights, count = np.unique(np.round(points[:, 2], 4), return_counts=True)
    out = []
    for z in heights[count >= least]:
        ring = points[abs(points[:, 2] - z) < 1e-4, :2]
        (x0, y0), (x1, y1) = ring.min(0), ring.max(0)
        if min(x1 - x0, y1 - y0) > .01:
            out.append((z, (x0 + x1) / 2, (x1 - x0) / 2, (y0 + y1) / 2, (y1 - y0) / 2))
    return np.array(out)


def _along(part, depth):
    """How far round a quarter of an oval a point is, from its share of the half width."""
    t = np.linspace(0, math.pi / 2, 33)
    arc = np.r_[0, np.cumsum(np.hypot(np.diff(np.sin(t)), np.diff(np.cos(t)) * depth))]
    return np.sign(part) * np.interp(abs(part), np.sin(t), arc / arc[-1])


def around(face, rows, island=BODY):
    """Picture coordinates of one face's corners, for something round that is described by `girths`."""
    face, z = np.asarray(face, float), rows[:, 0]
    x, w, y, d = (np.interp(face[:, 2], z, rows[:, i]) for i in (1, 2, 3, 4))
    way = np.array([_along(np.clip(a, -1, 1), b) for a, b in zip((face[:, 0] - x) / w, d / w)])
    way = .25 + way / 4 if (face[:, 1] - y).mean() < 0 else .75 - way / 4
    down = np.clip((z[-1] - face[:, 2]) / (z[-1] - z[0]), 0, 1)
    return _on(island, way, down)


def hat(face, rows, island=BODY):
    """The crown is round; what stands out from it is laid flat."""
    face = np.asarray(face, float)
    x, w, y, d = (np.interp(face[:, 2], rows[:, 0], rows[:, i]) for i in (1, 2, 3, 4))
    if np.hypot((face[:, 0] - x) / w, (face[:, 1] - y) / d).max() < 1.15:
        return around(face, rows, island)
    return _on(BRIM, .5 + face[:, 0] / .26, np.clip((face[:, 1] + .22) / .20, 0, 1))


def bag(face, half, depth, height):
    """Front, side, back, side. depth: half of it, at the bottom and at the rim."""
    face = np.asarray(face, float)
    share, x = .25 * half / (half + depth[0]), face[:, 0] / half
    y = face[:, 1] / np.interp(face[:, 2], (0, height), depth)
    if abs(x.mean()) > abs(y.mean()):
        way = (.5 if x.mean() > 0 else 0) + math.copysign(.25 - share, x.mean()) * y
    else:
        way = (.25 if y.mean() < 0 else .75) - math.copysign(share, y.mean()) * x
    return _on(BODY, way, np.clip(1 - face[:, 2] / height, 0, 1))


def folded(face, width, depth):
    face = np.asarray(face, float)
    return _on(BODY, .25 + face[:, 0] / width * FOLDED[0] / 2, (.5 - face[:, 1] / depth) * FOLDED[1])


def _on(island, x, y):
    left, top, right, bottom = island
    return np.stack([left + x * (right - left), top + y * (bottom - top)], 1)
