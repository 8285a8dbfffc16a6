"""Draws what walls and floors are covered with: assets/paints/*.png. Needs rsvg-convert and ImageMagick.

Each picture covers two by two metres and goes on at its edges. It only tells where a covering is lighter or darker; the
game multiplies it by a colour, so that one picture of boards makes oak, birch and walnut.
"""
import subprocess
from pathlib import Path

import numpy as np

SIZE = 512
METRES = 2
ROOT = Path(__file__).resolve().parent.parent
X, Y = np.meshgrid((np.arange(SIZE) + .5) / SIZE, (np.arange(SIZE) + .5) / SIZE)      # y downwards


def noise(seed, cells_x, cells_y=None, octaves=3):
    """Soft clouds between -1 and 1 that go on at the edges."""
    chance, out, weight = np.random.default_rng(seed), np.zeros((SIZE, SIZE)), 1.0
    for i in range(octaves):
        nx, ny = cells_x << i, (cells_y or cells_x) << i
        grid = chance.uniform(-1, 1, (ny, nx))
        gx, gy = X * nx, Y * ny
        x0, y0 = np.floor(gx).astype(int), np.floor(gy).astype(int)
        fx, fy = (f * f * (3 - 2 * f) for f in (gx - x0, gy - y0))
        at = lambda dx, dy: grid[(y0 + dy) % ny, (x0 + dx) % nx]
        out += weight * ((at(0, 0) * (1 - fx) + at(1, 0) * fx) * (1 - fy) + (at(0, 1) * (1 - fx) + at(1, 1) * fx) * fy)
        weight /= 2
    return out / 1.6


def pick(seed, *ids):
    """The same random number from 0 to 1 for all pixels of one piece."""
    mixed = np.full((SIZE, SIZE), seed * 7919 + 17, np.uint64)
    for i in ids:
        mixed = (mixed ^ np.asarray(i).astype(np.int64).astype(np.uint64)) * np.uint64(0x9E3779B97F4A7C15)
        mixed ^= mixed >> np.uint64(29)
    return (mixed >> np.uint64(40)).astype(float) / (1 << 24)


def step(edge, value, soft=1.2):
    """0 below the edge, 1 above it; soft in pixels, where value is in metres."""
    return np.clip((value - edge) / (soft * METRES / SIZE) + .5, 0, 1)


def pieces(x, y, wide, high, joint, bevel, depth=.45):
    """One rectangle at x, y (metres from its own corner): dark in the joint, light on the upper edge."""
    edge = np.minimum(np.minimum(x, wide - x), np.minimum(y, high - y))
    lit = 1 - depth * (1 - step(joint / 2, edge, 2))
    inside = step(joint / 2, edge) * (1 - step(joint / 2 + bevel, edge, 2))
    above = (np.minimum(y, x) < np.minimum(high - y, wide - x))
    return lit + inside * np.where(above, .05, -.07)


# ------------------------------------------------------------------ walls
def plaster():
    return 1 + .012 * noise(1, 6, octaves=4) + .010 * noise(2, 90, 60, 2)


def stripes():
    band = np.abs((X * 8) % 2 - 1) * METRES / 8                     # metres from the middle of a dark stripe
    return plaster() * (1 - .13 * (1 - step(METRES / 16, band)))


def pinstripes():
    line = np.abs((X * 20) % 1 - .5) * METRES / 20
    return plaster() * (1 - .17 * (1 - step(.0045, line)))


def panelling():
    wide = METRES / 14
    x = (X * METRES) % wide
    groove = np.minimum(x, wide - x)
    return (1 + .015 * noise(4, 40, 3)) * (1 - .34 * (1 - step(.004, groove, 2.5))) + .05 * (step(.007, x) - step(.013, x))


def brickwork():
    high, wide = METRES / 26, METRES / 8
    row = np.floor(Y * 26)
    x = X * METRES + wide / 2 * (row % 2)
    column = np.floor(x / wide) % 8
    tone = 1 + .07 * (pick(5, row, column) - .5) + .03 * noise(6, 30)
    return tone * pieces(x % wide, (Y * METRES) % high, wide, high, .009, .006, .24)


def glazed():
    wide = METRES / 12
    tone = 1 + .06 * (pick(7, np.floor(X * 12), np.floor(Y * 12)) - .5)
    shine = .035 * (.5 - ((Y * 12) % 1))
    return (tone + shine) * pieces((X * METRES) % wide, (Y * METRES) % wide, wide, wide, .006, .007, .20)


def dots():
    row = np.floor(Y * 14)
    x, y = (X * 14 + .5 * (row % 2)) % 1 - .5, (Y * 14) % 1 - .5
    return plaster() * (1 - .20 * (1 - step(.026, np.hypot(x, y) * METRES / 14)))


def scallops():
    """Fans like fish scales, each over the two above it."""
    n, lines = 10, np.zeros((SIZE, SIZE))
    done = np.zeros((SIZE, SIZE), bool)
    row = np.floor(Y * n * 2)
    for k in range(3):                                              # the lowest fan that covers a point is in front
        middle = row + 1 - k
        x = (X * n + .5 * (middle % 2)) % 1 - .5
        r = np.hypot(x, Y * n - middle / 2)
        own = (r < .5) & ~done
        ring = np.minimum(np.abs(r - .485), np.minimum(np.abs(r - .33), np.abs(r - .18))) * METRES / n
        lines = np.where(own, 1 - step(.0038, ring), lines)
        done |= own
    return plaster() * (1 - .19 * lines)


def stamp(svg, pixels, turn):
    png = subprocess.run(["rsvg-convert", "-w", str(pixels), "-h", str(pixels), svg], check=True, capture_output=True)
    raw = subprocess.run(["convert", "png:-", "-background", "none", "-distort", "SRT", str(turn), "-depth", "8", "rgba:-"],
                         input=png.stdout, check=True, capture_output=True)
    return np.frombuffer(raw.stdout, np.uint8).reshape(pixels, pixels, 4)[..., 3] / 255


def wardrobe():
    """The shop's own icons, printed all over."""
    ink, names, n = np.zeros((SIZE, SIZE)), ("hanger", "garment-tshirt", "shoe", "hat"), 6
    for row in range(n):
        for column in range(n):
            name = names[(row * 3 + column * 2 + row // 2) % len(names)]
            mark = stamp(ROOT / "art/icons" / (name + ".svg"), 46, (-14, 10, -4, 16, -10)[(row * 2 + column * 3) % 5])
            x = int((column + .5 * (row % 2) + .25) * SIZE / n) - 23
            y = int((row + .5) * SIZE / n) - 23
            ink[np.ix_((y + np.arange(46)) % SIZE, (x + np.arange(46)) % SIZE)] += mark
    return plaster() * (1 - .17 * np.clip(ink, 0, 1))


def leaves():
    """Twigs that climb, in columns."""
    ink, n = np.zeros((SIZE, SIZE)), 4
    column = np.floor(X * n)
    x = ((X * n) % 1 - .5) * METRES / n
    y = (Y + .5 / 8 * (column % 2)) * METRES
    stem = x - .035 * np.sin(y * np.pi * 2 * 2 / METRES * 2)
    ink = np.maximum(ink, 1 - step(.0032, np.abs(stem)))
    for side in (-1, 1):
        for k in range(16):
            at = (k + (.5 if side > 0 else 0)) * METRES / 16
            root = .035 * np.sin(at * np.pi * 2 * 2 / METRES * 2)
            dy = (y - at + METRES / 2) % METRES - METRES / 2
            dx = (x - root) * side
            along, across = dx * .80 - dy * .60, dx * .60 + dy * .80   # leaves point up and out
            t = np.clip(along / .105, 0, 1)
            half = .030 * np.sin(np.pi * t ** .8)
            leaf = step(0, half - np.abs(across)) * (along > 0) * (along < .105)
            leaf *= 1 - .55 * (1 - step(.0022, np.abs(across)))         # the rib
            ink = np.maximum(ink, leaf)
    return plaster() * (1 - .22 * ink)


# ------------------------------------------------------------------ floors
def grain(seed, along):
    """Fibres that run along x or y."""
    fine = noise(seed, 5, 110, 2) if along == "x" else noise(seed, 110, 5, 2)
    return 1 + .05 * fine


def planks(n=11, joint=.004, depth=.42):
    wide = METRES / n
    column = np.floor(X * n)
    y = Y * METRES + METRES * pick(11, column)
    half = np.floor(y / (METRES / 2)) % 2
    tone = 1 + .20 * (pick(12, column, half) - .5)
    return tone * grain(13, "y") * pieces((X * METRES) % wide, y % (METRES / 2), wide, METRES / 2, joint, .004, depth)


def boards():
    """Those that every room begins with, as in building.py."""
    return planks(10, .012, .55)


def herringbone():
    cells, long = 16, 4                                             # along the diagonal; a block is 1 by `long`
    u, v = (X + Y) * cells, (X - Y) * cells
    cu, cv = np.floor(u), np.floor(v)
    flat = (cu - cv) % (2 * long) < long
    along = np.where(flat, (cu - cv) % (2 * long) + u % 1, (cv - cu - 1) % (2 * long) + v % 1)
    across = np.where(flat, v % 1, u % 1)
    first = np.where(flat, cu - (cu - cv) % (2 * long), cv - (cv - cu - 1) % (2 * long))
    # One number for each block, which is the same one tile further on.
    a, b = np.where(flat, first, cu), np.where(flat, cv, first)
    one = (a + b) % (2 * cells) + 64 * ((a - b) % (2 * cells))
    metre = METRES / cells / np.sqrt(2)
    tone = 1 + .17 * (pick(14, one, flat) - .5) + np.where(flat, .02, -.02)
    return tone * (1 + .03 * noise(15, 60)) * pieces(along * metre, across * metre, long * metre, metre, .003, .004, .40)


def checks():
    n = 8
    wide = METRES / n
    dark = (np.floor(X * n) + np.floor(Y * n)) % 2
    tone = np.where(dark > 0, .20, 1) * (1 + .04 * noise(16, 8, octaves=4))
    return tone * pieces((X * METRES) % wide, (Y * METRES) % wide, wide, wide, .004, .005, .25)


def slabs():
    n = 4
    wide, row = METRES / n, np.floor(Y * n)
    x = X * METRES + wide / 2 * (row % 2)
    tone = 1 + .12 * (pick(17, row, np.floor(x / wide) % n) - .5) + .07 * noise(18, 5, octaves=5)
    return tone * pieces(x % wide, (Y * METRES) % wide, wide, wide, .007, .006, .38)


def hexagons():
    n, rows = 10, 12
    wide, high = METRES / n, METRES / rows
    best = np.full((SIZE, SIZE), 9.0)
    second, one = best.copy(), np.zeros((SIZE, SIZE))
    base = np.floor(Y * rows)
    for k in (-1, 0, 1, 2):
        row = base + k
        shift = .5 * (row % 2)
        for side in (0, 1):
            column = np.floor(X * n - shift) + side
            d = np.hypot((X * n - shift - column) * wide, (Y * rows - row) * high * 1.04)
            nearer = d < best
            second = np.where(nearer, best, np.minimum(second, d))
            one = np.where(nearer, (row % rows) * 64 + column % n, one)
            best = np.where(nearer, d, best)
    joint = 1 - step(.005, (second - best) / 2, 2)
    return (1 + .16 * (pick(19, one) - .5) + .05 * noise(20, 12, octaves=4)) * (1 - .32 * joint)


def terrazzo():
    chance, out = np.random.default_rng(21), 1 + .01 * noise(22, 40)
    for _ in range(420):
        cx, cy, size, flat, turn = chance.uniform((0, 0, .008, .5, 0), (METRES, METRES, .030, 1, np.pi))
        dx = (X * METRES - cx + METRES / 2) % METRES - METRES / 2
        dy = (Y * METRES - cy + METRES / 2) % METRES - METRES / 2
        a, b = dx * np.cos(turn) + dy * np.sin(turn), (dy * np.cos(turn) - dx * np.sin(turn)) / flat
        corner = np.abs(a) ** 1.4 + np.abs(b) ** 1.4 + .35 * np.abs(a + b) ** 1.4
        chip = 1 - step(0, corner ** (1 / 1.4) - size)
        out = out * (1 - chip) + chip * chance.choice((.45, .62, .72, .84, 1.05))
    return out * .95


def stars():
    """Cement tiles of which four make a star."""
    n = 8
    x, y = np.abs((X * n) % 2 - 1), np.abs((Y * n) % 2 - 1)         # 0 in the middle of a star, 1 at its edge
    star = np.minimum(np.maximum(x, y) - .52, (x + y) / np.sqrt(2) - .52)
    corner = np.hypot(1 - x, 1 - y) - .30
    wide = METRES / n
    ink = np.maximum((1 - step(0, star * wide)) - (1 - step(0, (np.hypot(x, y) - .27) * wide)), 1 - step(0, corner * wide))
    tone = (1 - .55 * np.clip(ink, 0, 1)) * (1 + .05 * noise(23, 10, octaves=4))
    return tone * pieces((X * METRES) % wide, (Y * METRES) % wide, wide, wide, .003, .003, .16)


def carpet():
    return 1 + .10 * noise(24, 128, octaves=2) + .03 * noise(25, 8)


PAINTS = dict(plaster=plaster, stripes=stripes, pinstripes=pinstripes, panelling=panelling, brickwork=brickwork,
              glazed=glazed, dots=dots, scallops=scallops, wardrobe=wardrobe, leaves=leaves, planks=planks,
              boards=boards, herringbone=herringbone, checks=checks, slabs=slabs, hexagons=hexagons, terrazzo=terrazzo,
              stars=stars, carpet=carpet)


def main():
    folder = ROOT / "assets/paints"
    folder.mkdir(parents=True, exist_ok=True)
    for name, draw in PAINTS.items():
        light = np.clip(draw() * .9, 0, 1)                         # room above for what is lighter than the colour
        grey = np.where(light <= .0031308, light * 12.92, 1.055 * light ** (1 / 2.4) - .055)
        subprocess.run(["convert", "-size", f"{SIZE}x{SIZE}", "-depth", "8", "gray:-", "-strip",
                        "-define", "png:exclude-chunks=date,time", str(folder / (name + ".png"))],
                       input=np.round(grey * 255).astype(np.uint8).tobytes(), check=True)


if __name__ == "__main__":
    main()
