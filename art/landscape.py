"""What lies around the town: meadows, hills, and a morning sky."""
import numpy as np
import street
from kit import Kit, blend, rgb

SKY = ("#FFDCA6", "#FFF0D4", "#BFE4F3", "#86C6EA")
HILLS = ((150, 34, 42, 16), (160, -20, 48, 20), (140, -90, 44, 15), (60, -165, 50, 17), (-30, -170, 46, 14),
         (-120, -130, 50, 18), (-165, -40, 48, 17), (-150, 50, 46, 15), (-70, 130, 50, 17), (20, 140, 46, 16),
         (100, 115, 48, 18))


def meadow():
    """Under everything; streets and gardens lie on it.  In fields, because haze is found at the corners of faces."""
    k, side = Kit("meadow"), 15
    for i in range(24):
        for j in range(24):
            x, y = -180 + i * side, -200 + j * side
            k.top(x, x + side, y, y + side, -.16, blend("grass", "grass_light", (i * 7 + j * 5) % 6 / 9))
    return k


def hills():
    k = Kit("hills")
    for i, (x, y, r, up) in enumerate(HILLS):
        k.ball(r, (x, y, -.3), blend("#A9C08A", "#BFCFA6", i % 3 / 2), 20, 8, squash=(1, 1, up / r))
    return k


def sky():
    k = street.sky(260)
    for i, p in enumerate(k.parts):
        if i == 0:
            t = np.clip(p["v"][:, 2:] / 260, 0, 1)
            p["c"] = ("v", np.concatenate([np.interp(t, (0, .10, .30, .8),
                                                     [rgb(c)[j] for c in SKY]) for j in range(3)], 1))
        else:
            p["v"] = p["v"] * 2.6
            t = np.clip((p["v"][:, 2:] - p["v"][:, 2].min()) / np.ptp(p["v"][:, 2]), 0, 1)
            p["mat"], p["c"] = "glow", ("v", (rgb("#FFE0BC")[:3] * (1 - t) + rgb("#FFFBF2")[:3] * t) * 1.35)
        p["dye"] = np.zeros(len(p["v"]))
    return k


PIECES = dict(landscape=dict(meadow=meadow, hills=hills, sky=sky))
