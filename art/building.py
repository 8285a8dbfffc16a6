"""The shop itself in pieces for a 1 m grid, so that a store of any size can be put together.
Lamps light the corners of faces, so the large ones are cut into GRID metres.

Every piece stands on the floor: its origin is floor level, even a beam's.  Walls run along X; their inner face is at
y = 0 and looks at -Y, and they are THICK to the outside.
"""
import numpy as np
from kit import Kit, R, T, blend, shade

HIGH, THICK = 3.15, .20
BAND = HIGH - .62                              # an accent wall is cream above this height
PANE = (.45, 2.65)
GRID = .5
PRINT = 2                                      # metres that a picture of paint covers
STREET = "#B8A791"                             # what the walls look like from outside


def steps(a, b, longest=GRID):
    return np.linspace(a, b, 1 + max(1, int(np.ceil((b - a) / longest - .01))))


def steps_by(*stops):
    """With a step at each stop: faces that meet share all their corners there, or the light behind shows through."""
    return np.unique(np.round(np.concatenate([steps(a, b) for a, b in zip(stops, stops[1:])]), 9))


def grid(k, us, vs, at, colour, mat="shell"):
    """A flat face in rows and columns; `at` makes a point from each pair of steps."""
    n = len(us)
    k.add([at(u, v) for v in vs for u in us],
          [(i, i + 1, i + n + 1, i + n) for j in range(len(vs) - 1) for i in range(j * n, j * n + n - 1)], colour, mat)


def interior(k, inside, door, floor, walls, well=None):
    """One room as it is seen in there.  inside: half its width, where it begins and ends behind the street, floor and
    ceiling.  door: from where to where, and how high; none upstairs.  well: the stairs come up on the right of the first
    number, between the two others."""
    right, t, back, lo, hi = inside
    a, b, h = door or (-right, right, 0)
    us, vs, zs = steps_by(-right, a, b, right), steps(t, back), steps_by(lo, lo + h, hi)
    x, y0, y1 = well or (right, t, back)
    for x0, x1, from_, to in ((-right, x, t, back), (x, right, t, y0), (x, right, y1, back)):
        if x0 < x1:
            grid(k, steps(x0, x1), steps(from_, to), lambda u, v: (u, v, lo), floor, "solid")
    grid(k, us, vs, lambda u, v: (-u, v, hi), "cream", "solid")
    grid(k, us, zs, lambda u, z: (u, back, z), walls, "solid")
    grid(k, vs, zs, lambda u, z: (-right, u, z), walls, "solid")
    grid(k, vs, zs, lambda u, z: (right, t + back - u, z), walls, "solid")
    if door:
        doorway(k, (-right, right, t, lo, hi), door, walls)
    else:
        grid(k, us, zs, lambda u, z: (-u, t, z), walls, "solid")


def doorway(k, wall, door, colour):
    """A wall towards the street as it is seen from inside.  wall: from where to where, its thickness, floor and
    ceiling."""
    (left, right, t, lo, hi), (a, b, h) = wall, door
    for x0, x1, z0 in ((left, a, lo), (b, right, lo), (a, b, lo + h)):
        zs = steps_by(lo, lo + h, hi)
        grid(k, steps(-x1, -x0), zs[zs > z0 - 1e-6], lambda u, z: (-u, t, z), colour, "solid")
    k.quad((a, 0, lo), (a, t, lo), (a, t, lo + h), (a, 0, lo + h), "trim")
    k.quad((b, t, lo), (b, 0, lo), (b, 0, lo + h), (b, t, lo + h), "trim")
    k.quad((a, t, lo + h), (b, t, lo + h), (b, 0, lo + h), (a, 0, lo + h), "trim")
    k.top(a, b, 0, t, lo, "wood")


def slab(k, x0, x1, z0, z1, colour, outside=STREET, end=None, paint=True):
    """A piece of wall.  Its rows are close together near the floor and the ceiling, where the shade changes, and the same
    in all pieces.
    end: the side, -1 or 1, that shows beside a window."""
    zs = [z0] + [z for z in (.12, PANE[0], 1.04, 1.58, 2.12, BAND, PANE[1], 3.0) if z0 + .05 < z < z1 - .05] + [z1]
    grid(k, steps(x0, x1), zs, lambda x, z: (x, 0, z), colour)
    if paint:
        k.picture((0, 0, 0), (PRINT, 0, 0), (0, 0, -PRINT), len(k.parts) - 1)
    k.quad((x1, THICK, z0), (x0, THICK, z0), (x0, THICK, z1), (x1, THICK, z1), outside, "shell")
    if z1 < HIGH:
        k.top(x0, x1, 0, THICK, z1, outside if z1 < 1 else "trim", "shell")
    if z0 > 0:
        k.top(x0, x1, THICK, 0, z0, "trim", "shell")
    if end:
        x = x1 if end > 0 else x0
        k.quad(*[(x, y, z) for y, z in ((0, z0), (THICK, z0), (THICK, z1), (0, z1))][::end], outside, "shell")


def wall_solid(w=2):
    k = Kit("wall")
    slab(k, -w / 2, w / 2, 0, HIGH, "wall")
    return k


def wall_accent(w=2):
    """Teal with a cream band for the sign, and a wooden ledge between them."""
    k = Kit("wall")
    slab(k, -w / 2, w / 2, 0, BAND, "accent")
    slab(k, -w / 2, w / 2, BAND, HIGH, "wall", paint=False)
    k.loft([[(x, y, z) for y, z in ((0, BAND - .04), (-.05, BAND - .03), (-.06, BAND - .02), (-.06, BAND + .005),
                                    (-.05, BAND + .012), (0, BAND + .012))]
            for x in (w / 2, -w / 2)], "wood", (False, False), 50, mat="shell")
    return k


def bars(k, w, lo, hi, sashes):
    for x in (-w / 2 + .035, w / 2 - .035):
        k.box((.07, .11, hi - lo), (x, .07, lo), "accent", .010, mat="shell")
    for z, h in sashes:
        k.box((w - .12, .10, h), (0, .07, z), "accent", .010, mat="shell")


def wall_window(w=2):
    k, (lo, hi) = Kit("wall"), PANE
    slab(k, -w / 2, w / 2, 0, lo, "wall", "accent")
    n = 2 * w                                  # panelled like the counter inside
    for x in np.arange(n) * .5 - w / 2 + .25:
        k.quad(*[(x + a, THICK + .003, z) for a, z in ((.19, .10), (-.19, .10), (-.19, lo - .09), (.19, lo - .09))],
               shade("accent", 1.08), "shell")
    slab(k, -w / 2, w / 2, hi, HIGH, "wall")
    bars(k, w, lo, hi, ((lo, .06), (2.06, .05), (hi - .07, .07)))
    k.front(-w / 2, w / 2, lo, hi, .08, "#CFE6E4", "glass")
    return k


DOOR = 1.2


def wall_door():
    """Room for door/frame, in the middle of two metres of wall."""
    k = Kit("wall")
    for s in (-1, 1):
        x = sorted((s * 1.0, s * DOOR / 2))
        slab(k, *x, 0, PANE[1], "wall", end=s)
    for x in ((-1, -DOOR / 2), (-DOOR / 2, DOOR / 2), (DOOR / 2, 1)):
        slab(k, *x, PANE[1], HIGH, "wall")
    return k


def door_frame():
    k, hi = Kit("frame"), PANE[1]
    for s in (-1, 1):
        k.box((.06, THICK + .04, hi), (s * (DOOR / 2 - .03), THICK / 2, 0), "accent", .010, mat="shell")
    k.box((DOOR - .10, THICK + .04, .07), (0, THICK / 2, hi - .07), "accent", .010, mat="shell")
    k.box((DOOR - .10, .08, .05), (0, THICK / 2, 2.20), "accent", .010, mat="shell")
    k.front(-.55, .55, 2.25, hi - .07, THICK / 2, "#CFE6E4", "glass")
    k.box((DOOR, THICK + .06, .012), (0, THICK / 2, 0), "wood_dark", .004, mat="shell")
    return k


def door():
    """The hinge is the origin; the leaf reaches towards +X."""
    k, w, h = Kit("door"), DOOR - .13, 2.18
    for x in (.055, w - .055):
        k.box((.11, .05, h), (x, 0, .015), "accent", .009)
    for z, t in ((.015, .34), (1.02, .09), (h - .105, .12)):
        k.box((w - .20, .046, t), (w / 2, 0, z), "accent", .008)
    k.box((w - .36, .060, .20), (w / 2, 0, .085), blend("accent", "accent_light", .35), .010)
    k.front(.10, w - .10, .35, h - .10, 0, "#CFE6E4", "glass")
    for s in (-1, 1):
        k.tube([(w - .055, s * .024, .88), (w - .055, s * .075, .90), (w - .055, s * .075, 1.24),
                (w - .055, s * .024, 1.26)], .011, "brass", 5)
    return k


def boards():
    """Nailed across a doorway of 1.8 m.  Like a wall they look at -Y, and lie on its face."""
    k = Kit("boards")
    for z, lean in ((.78, 5), (1.50, -7)):
        m = T(0, -.055, z) @ R("y", lean)
        k.box((2.06, .035, .17), (0, 0, -.085), "wood", .008, m)
        for x in (-.97, .97):
            for dz in (-.04, .04):
                k.box((.022, .008, .022), (x, -.020, dz - .011), "wood_dark", .003, m)
    return k


def corner():
    """Closes the outside corner between two walls; the room's corner is the origin, the room towards -X and -Y."""
    k, c = Kit("corner"), THICK + .02
    k.box((c, c, HIGH), (c / 2, c / 2, 0), STREET, .012, mat="shell")
    return k


PLANKS, WIDE = 10, 2.0
TONES = ("floor_a", "floor_b", "floor_c", "floor_b", "floor_a", "floor_b")


def floor(variant=0):
    """Two by two metres from the origin towards +X and +Y.  Boards run on over the edge in the same tone, so any tile
    fits any other; only the boards that end within the tile differ between variants.  They darken softly towards
    their joints: a sharp line would be thinner than a pixel from a few steps away, and flicker."""
    k, w, soft = Kit("floor"), WIDE / PLANKS, .009
    for i in range(PLANKS):
        a = .12 + (0, 6, 3, 8, 1, 5, 9, 2, 7, 4)[i] * .074              # this row's two joints
        b = a + .78 + (i * .31) % .30
        own = blend(TONES[(i * 5 + variant * 2 + 1) % 6], "floor_b", .40)
        run = blend(TONES[(i * 7) % 6], "floor_b", .40)
        xs = [i * w, i * w + soft, i * w + w - soft, i * w + w]
        for y0, y1, colour in ((0, a, run), (a, b, own), (b, WIDE, run)):
            start, end = ([y0] if y0 else []), ([y1] if y1 < WIDE else [])
            ys = [*start, *steps(y0 + soft * len(start), y1 - soft * len(end)), *end]

            def tone(v):
                joint = (abs(v[:, 0] - xs[0]) < 1e-6) | (abs(v[:, 0] - xs[3]) < 1e-6) | np.isin(v[:, 1], start + end)
                return np.where(joint[:, None], blend(colour, shade("wood_dark", .6), .75), colour)
            grid(k, xs, ys, lambda x, y: (x, y, 0), tone)
    k.top(0, WIDE, 0, WIDE, -.004, "floor_b", "shell")                  # boards meet, but not always to the pixel
    return k.picture((0, 0, 0), (PRINT, 0, 0), (0, -PRINT, 0))


def ceiling():
    k = Kit("ceiling")
    grid(k, steps(0, WIDE), steps(0, WIDE), lambda x, y: (x, WIDE - y, HIGH), "ceiling")
    k.top(-.05, WIDE + .05, -.05, WIDE + .05, HIGH + .004, "ceiling", "shell")  # walls have corners elsewhere
    return k


def along(w, section, colour, mat="shell", ends=False):
    """A moulding: a section in Y, Z drawn out along X."""
    return Kit("moulding").loft([[(x, y, z) for y, z in section] for x in steps(-w / 2, w / 2)[::-1]], colour, (ends, ends), 50,
                                mat=mat)


def beam(w=2):
    z, d, b = HIGH - .13, .07, .014
    return along(w, [(d, HIGH), (d, z + b), (d - b, z), (b - d, z), (-d, z + b), (-d, HIGH)], "wood_light")


def stage():
    """A platform in the shop window.  What lies on it takes paint, and is no part of it."""
    side = [(-.5, 0), (-.5, .148), (-.488, .16), (.488, .16), (.5, .148), (.5, 0)]
    return along(2.2, side, "wood_light", "solid", True)


def skirting(w=2):
    return along(w, [(0, 0), (-.022, 0), (-.022, .10), (-.012, .115), (0, .115)], "trim")


def sill(w=2):
    z = PANE[0]
    return along(w, [(.05, z - .030), (-.12, z - .030), (-.135, z - .020), (-.135, z + .006), (-.125, z + .016),
                     (.05, z + .016)], "wood")


def fascia(w=2):
    """The band over the shop front that carries the name; outside, so it looks at +Y."""
    y, lo, hi = THICK, PANE[1] + .06, HIGH + .42
    return along(w, [(y, lo), (y + .07, lo), (y + .08, lo + .012), (y + .08, hi - .14), (y + .15, hi - .10),
                     (y + .15, hi - .015), (y + .14, hi), (0, hi), (0, HIGH)][::-1], "accent", ends=True)


PIECES = dict(
    wall_solid=wall_solid, wall_accent=wall_accent, wall_window=wall_window, wall_door=wall_door, boards=boards,
    corner=corner, floor=floor, floor_b=lambda: floor(1), floor_c=lambda: floor(2), ceiling=ceiling, beam=beam,
    stage=stage, skirting=skirting, sill=sill, fascia=fascia, fascia_end=lambda: fascia(THICK + .02))
