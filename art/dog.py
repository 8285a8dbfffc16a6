"""The dog, in pieces that the game moves: legs and tail have their joint at the origin."""
import math
from kit import Kit, R, T, ring, shade

FUR, LIGHT, DARK = "#D99A55", "#FBF1DF", "ink"
LEG = .27                                       # how long they are; the body stands as high


def coat(low, high):
    """Fur above, light below."""
    def paint(v):
        import numpy as np
        from kit import rgb
        t = np.clip((v[:, 2] - low) / (high - low), 0, 1)[:, None]
        return rgb(LIGHT)[:3] * (1 - t) + rgb(FUR)[:3] * t
    return paint


def body():
    k = Kit("body")
    trunk = [(-.27, .355, .055, .075), (-.22, .36, .098, .115), (-.08, .35, .112, .122), (.08, .345, .100, .108),
             (.20, .35, .100, .105), (.25, .355, .060, .070)]
    lie = R("x", 90)                                # rings along Y
    k.loft([ring(0, z, 0, rx, rz, 12) @ lie[:3, :3].T + (0, y, 0) for y, z, rx, rz in trunk][::-1],
           coat(.27, .35), smooth=80)
    k.loft([ring(0, -.17 - .14 * t, .33 + .19 * t, .078, .082, 10) for t in (0, .5, 1)], coat(.30, .36),
           smooth=80)                               # neck
    k.ball(.118, (0, -.335, .575), FUR, 14, 8, squash=(1.06, 1, .94))
    k.ball(.062, (0, -.435, .535), LIGHT, 12, 7, squash=(1, 1.05, .82))
    k.ball(.020, (0, -.498, .556), DARK, 8, 5, squash=(1.25, .8, .8))
    for s in (-1, 1):
        k.ball(.017, (s * .048, -.437, .600), DARK, 8, 6)
        k.ball(.005, (s * .048 + .005, -.452, .607), "white", 6, 4)
        ear = T(s * .078, -.31, .655) @ R("y", s * 16)
        k.loft([ring(0, 0, 0, .042, .022, 8), ring(0, .004, .052, .028, .016, 8), ring(0, .010, .094, .006, .005, 8)],
               [FUR, shade(FUR, .82)], m=ear)
    k.loft([ring(0, -.262, .415, .094, .098, 14), ring(0, -.272, .445, .091, .095, 14)], "coral", smooth=40)
    k.ball(.018, (0, -.368, .410), "brass", 8, 5)
    return k


def leg():
    k = Kit("leg")
    k.loft([ring(0, 0, -LEG + .045, .028, .030, 8), ring(0, .004, -.17, .028, .030, 8), ring(0, 0, -.08, .037, .045, 8),
            ring(0, 0, .035, .040, .055, 8)], [LIGHT, FUR, FUR], smooth=70)
    return k.ball(.036, (0, -.012, -LEG + .024), LIGHT, 9, 5, squash=(1, 1.25, .66))


def tail():
    k = Kit("tail")
    path = [(0, .03 + .10 * math.sin(a), .10 - .10 * math.cos(a)) for a in (0, .6, 1.2, 1.9, 2.6, 3.3)]
    return k.tube(path, [.030, .040, .046, .044, .034, .012], FUR, 8)


PIECES = {"body": body, "leg": leg, "tail": tail}
