"""A woman's whole body, her hair, and clothes without anybody in them, to dress her piece by piece. Each piece has a
picture that is dark where it covers her: assets/models/wardrobe.glb, assets/wardrobe/*.png.

blender -b -noaudio --python art/wardrobe.py
"""
import os
import struct
import sys
import zlib
sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
import numpy as np
import people
from export_people import OUT, Glb, worn
from people import NAMES, WHOLE

CLOTHES = ["top_pullover", "top_coat", "bottom_shorts", "bottom_jeans", "shoes_sneakers", "shoes_boots", "hat_cap",
           "hat_gas_mask"]
TALLEST, COLUMNS, ROWS = 1.85, 8, 64           # the pictures: a column for the trunk and for each limb, seen by height
LIMBS = [("arm", "fore", "hand"), ("thigh", "shin", "foot")]


def column(part):
    bone = NAMES[int(part["w"].sum(0).argmax())]
    for i, limb in enumerate(LIMBS):
        if bone[:-1] in limb:
            return 1 + 2 * i + (bone[-1] == "R")
    return 0


def body():
    """From the neck down; the head has a file of its own."""
    k = people.Part("body", "f")
    people.bare_torso(k, [], .93)
    people.arms(k, 0)
    people.bare_legs(k, -.2, .97)
    people.shoes_bare(k, .94)
    for p in k.parts:
        u = (column(p) + .5) / COLUMNS
        p["uv"] = [np.c_[np.full(len(f), u), 1 - p["v"][list(f)][:, 2] / TALLEST] for f in p["f"]]
    return k


def mask(kit):
    """Each limb is covered from the lowest cloth on it to the highest, but for the width of a hem. What is worn on the
    trunk, too, has no hem where the limb begins."""
    hem, picture = .025, np.full((ROWS, COLUMNS), 255, "u1")
    joined = any(column(p) == 0 for p in kit.parts)
    for c in range(COLUMNS):
        heights = [z for p in kit.parts if column(p) == c for f in p["f"] for z in p["v"][list(f)][:, 2]]
        if heights:
            at = TALLEST * (1 - (np.arange(ROWS) + .5) / ROWS)
            top = TALLEST if c and joined else max(heights) - hem
            picture[(at > min(heights) + hem * (min(heights) > .05)) & (at < top), c] = 0
    return picture


def write_png(path, grey):
    def chunk(kind, data):
        return struct.pack(">I", len(data)) + kind + data + struct.pack(">I", zlib.crc32(kind + data))
    rows = b"".join(b"\0" + row.tobytes() for row in grey)
    with open(path, "wb") as f:
        f.write(b"\x89PNG\r\n\x1a\n" + chunk(b"IHDR", struct.pack(">IIBBBBB", *grey.shape[::-1], 8, 0, 0, 0, 0)) +
                chunk(b"IDAT", zlib.compress(rows, 9)) + chunk(b"IEND", b""))


def main():
    g, scale = Glb(), WHOLE["f"] / WHOLE["m"]
    masks = os.path.join(OUT, "..", "wardrobe")
    os.makedirs(masks, exist_ok=True)
    g.skeleton(scale)
    g.mesh("body", body(), scale)
    g.mesh("hair", people.part("hair_ponytail", "f", aside=True), scale)
    for name in CLOTHES:
        kit = worn(people.part(name, "f"))
        shapes = dict(tucked=worn(people.part(name, "f", tucked=True))) if name == "bottom_jeans" else {}
        g.mesh(name, kit, scale, shapes=shapes)
        if not name.startswith("hat_"):
            write_png(os.path.join(masks, name + ".png"), mask(kit))
    g.save(os.path.join(OUT, "wardrobe.glb"))


if __name__ == "__main__":
    main()
