"""The ground and the sky of the clearing behind the town. Its middle is six metres ahead of the origin."""
import math
import numpy as np
import street
from kit import Kit, T, rgb
from woodland import blot

FIRE = (-.45, 5.4)


def grass():
    """Flat where people live, soft swells in the wood."""
    k, n = Kit("grass"), 72
    rs = [0, 2, 4, 6, 8, 9.5, 11, 13, 15, 18, 22, 27, 34, 45, 70]
    a = np.arange(n) * 2 * math.pi / n

    def tone(v):
        d = np.hypot(v[:, 0], v[:, 1] - 6)
        t = np.clip((d - 6) / 9, 0, 1)[:, None]
        c = rgb("grass_light")[:3] * (1 - t) + rgb("grass")[:3] * t
        s = (.5 + .5 * np.sin(v[:, 0] * .9 + 1.3 * np.sin(v[:, 1] * .7)))[:, None]
        return c * (.94 + .08 * s)
    rings = []
    for r in rs[::-1]:
        x, y = r * np.cos(a), 6 + r * np.sin(a)
        rise = np.clip((r - 10) / 14, 0, 1) * (.35 + .3 * np.sin(a * 3 + r * .2) + .2 * np.sin(a * 7))
        rings.append(np.stack([x, y, rise * (1 - np.clip(1.6 * np.exp(-((x + 1.2) / 4) ** 2), 0, 1) * (y > 6))], 1))
    rings[-1] = np.stack([.01 * np.cos(a), 6 + .01 * np.sin(a), 0 * a], 1)
    return k.loft(rings, tone, (False, True), 80)


def path():
    """From the fire to the town."""
    k, n = Kit("path"), 22
    for wide, c, z in ((1.0, "#BDAE6E", .004), (.84, "earth", .008)):
        v = []
        for i in range(n):
            t = i / (n - 1)
            x, y = -.2 - 2.0 * t + .9 * math.sin(t * 5.2), 8 + t * 22
            q = wide * (.75 + .08 * math.sin(i * 2.1))
            v += [(x - q, y, z), (x + q, y, z)]
        k.add(v, [(2 * i, 2 * i + 1, 2 * i + 3, 2 * i + 2) for i in range(n - 1)], c)
    return k


def earth():
    """Trodden where people live, with the place of the fire."""
    k = path()
    k.put(blot(4.3, 3.1, "earth", "#BDAE6E", 2, 60, .012, 9), T(.1, 5.5))
    k.put(blot(1.25, 1.05, "earth_dark", None, 4, 44, .020, 3), T(*FIRE))
    # None reaches the rim of the earth, where it would end at a hard corner.
    for x, y, rx, ry, c, seed in ((1.9, 4.3, 1.5, .6, "#DCB484", 1), (-2.0, 4.15, 1.2, .5, "#C69A6A", 5),
                                  (2.3, 6.3, 1.5, .7, "#C99E6D", 3), (-1.9, 7.2, 1.2, .5, "#DCB484", 8),
                                  (.35, 3.35, 1.2, .3, "#C69A6A", 6)):
        k.put(blot(rx, ry, c, None, seed, 44, .016, 3), T(x, y))
    return k


SKY = ("#FFD08C", "#FFEDCB", "#BFE4EE", "#93CBE2")


def sky():
    k = street.sky()
    for i, p in enumerate(k.parts):
        if i == 0:
            t = np.clip(p["v"][:, 2:] / 82, 0, 1)
            p["c"] = ("v", np.concatenate([np.interp(t, (0, .10, .32, .8),
                                                     [rgb(c)[j] for c in SKY]) for j in range(3)], 1))
        else:
            p["mat"], p["c"] = "glow", ("v", rgb("#FFD9B0")[:3] + (rgb("#FFF6E6")[:3] - rgb("#FFD9B0")[:3]) * np.clip(
                (p["v"][:, 2:] - p["v"][:, 2].min()) / np.ptp(p["v"][:, 2]), 0, 1))
        p["dye"] = np.zeros(len(p["v"]))
    return k


PIECES = dict(clearing=dict(grass=grass, earth=earth, sky=sky))
