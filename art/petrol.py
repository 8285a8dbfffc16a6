"""The petrol station: its forecourt beside the street, the drives that lead there, a roof over the pump, and a sign.

All stand where the pump does and have the street at -Y; only `drive` and `sign` have places of their own."""
import math
import kit
from houses import STONE
from kit import Kit, R, T
from street import ROAD

KERB = "#B9AE9F"
TO_STREET, BEHIND, HALF = 3.436, 3.4, 7.0      # from the pump to the pavement, and to the other edges
PAVEMENT, GUTTER = 2.6, .35                    # what a drive leads across


def drop(size):
    """Its tip is up; the middle of its round part is the origin."""
    n = kit.sides(13, 8)
    low = [math.radians(-215 + 250 * i / (n - 1)) for i in range(n)]
    return [(size * math.cos(t), size * math.sin(t)) for t in low] + [(0, size * 2.05)]


def forecourt():
    """Level with the pavement; beside the pump it shows where to stop."""
    k, edge, nx, ny = Kit("forecourt"), .18, 8, 4
    x0, x1, y0, y1 = -HALF + edge, HALF - edge, -TO_STREET, BEHIND - edge
    for i in range(nx):                        # in pieces, for headlights
        for j in range(ny):
            k.top(*[x0 + (x1 - x0) * (i + q) / nx for q in (0, 1)], *[y0 + (y1 - y0) * (j + q) / ny for q in (0, 1)], 0, ROAD)
    for a, b in ((-HALF, x0), (x1, HALF)):
        k.top(a, b, y0, BEHIND, 0, KERB)
    k.top(x0, x1, y1, BEHIND, 0, KERB)
    rim = [(-HALF, y0), (-HALF, BEHIND), (HALF, BEHIND), (HALF, y0)]
    for (ax, ay), (bx, by) in zip(rim, rim[1:]):
        k.quad((ax, ay, 0), (bx, by, 0), (bx, by, -.18), (ax, ay, -.18), KERB)
    for s in (-1, 1):
        a, b, w = sorted((s * .78, s * 2.95)), 2.5, .04
        for y in a:
            k.top(-b, b, y - w, y + w, .006, "trim")
        for x in (-b, b):
            k.top(x - w, x + w, a[0] + w, a[1] - w, .006, "trim")
    return k


def drive(w=3.8):
    """Across the pavement, and down to the road: the middle of the pavement's outer edge is the origin."""
    k, x, up = Kit("drive"), w / 2, .010
    kerb, road = -PAVEMENT, -PAVEMENT - GUTTER
    n = 4
    for i in range(n):
        a, b = -x + w * i / n, -x + w * (i + 1) / n
        for y0, y1 in ((kerb, kerb / 2), (kerb / 2, .02)):
            k.top(a, b, y0, y1, up, ROAD)
        k.quad((a, road, -.116), (b, road, -.116), (b, kerb, up), (a, kerb, up), "#67646C")
    for s in (-1, 1):
        k.top(*sorted((s * x, s * (x + .14))), kerb, .02, up, KERB)
        side = [(s * x, road, -.116), (s * x, kerb, up), (s * (x + .14), kerb, up), (s * (x + .14), kerb, -.12)]
        k.add(side, [(0, 2, 1), (0, 3, 2)] if s > 0 else [(0, 1, 2), (0, 2, 3)], KERB)
    return k


def roof():
    """On two posts, with the pump between them."""
    k, w, d, z = Kit("roof"), 6.4, 5.8, 3.55
    k.box((5.2, 1.0, .10), (0, 0, 0), STONE, .03)
    for s in (-1, 1):
        k.box((.34, .34, .40), (s * 2.1, 0, .10), "coral", .03)
        k.box((.22, .22, z - .5), (s * 2.1, 0, .50), "trim", .02)
    k.box((w, d, .64), (0, 0, z), "coral", .04)
    k.box((w - .30, d - .30, .02), (0, 0, z - .012), "cream", 0)
    k.box((w + .06, d + .06, .08), (0, 0, z + .05), "cream", .02)
    k.box((w + .16, d + .16, .08), (0, 0, z + .62), "cream", .02)
    for s in (-1, 1):
        for y in (-1.75, 1.75):
            k.lathe([(.20, 0), (.20, .03)], "#FFF0CC", 12, (s * 1.5, y, z - .036), mat="glow")
    for turn in (0, 90, 180, 270):
        m = R("z", turn) @ T(0, -(d if turn % 180 == 0 else w) / 2, z + .375)
        k.cyl(.21, .04, (0, 0, 0), "cream", 20, m=m @ R("x", 90))
        k.poly(drop(.085), .04, "coral", m=m @ T(0, -.05, -.045))
    return k


def sign():
    """Seen from along the street.  The game writes its name on the lower board, on both sides."""
    k = Kit("petrol_sign")
    k.box((1.56, .42, .26), (0, 0, 0), STONE, .03)
    for s in (-1, 1):
        k.box((.13, .13, 4.5), (s * .62, 0, .1), "accent", .02)
    k.box((2.30, .20, .52), (0, 0, 2.62), "navy", .03)
    k.box((1.62, .24, 1.62), (0, 0, 3.22), "trim", .05)
    for turn in (0, 180):
        m = R("z", turn)
        k.box((1.44, .02, 1.44), (0, -.125, 3.31), "coral", .008, m)
        k.poly(drop(.36), .03, "cream", m=m @ T(0, -.145, 3.86))
    return k


PIECES = dict(petrol=dict(forecourt=forecourt, drive=drive, roof=roof, sign=sign))
