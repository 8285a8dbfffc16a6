"""Write the people: assets/models/{man,woman}.glb with skeleton, parts and clips, the mannequins, and people.json.

blender -b -noaudio --python art/export_people.py
"""
import json
import os
import struct
import sys
sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
import numpy as np
import clips
import pattern
import people
from kit import rgb, swollen
from people import BONES, NAMES, WHOLE

OUT = os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "assets", "models")
FLOAT, USHORT, UBYTE = 5126, 5123, 5121


def up(v):
    """The art's Z up to glTF's Y up; points, normals and the vector part of quaternions alike."""
    v = np.asarray(v, float)
    return np.stack([v[..., 0], v[..., 2], -v[..., 1]], -1)


class Glb:
    """The little of glTF that people need, written directly, so that no exporter decides about attributes for us."""

    def __init__(self):
        self.blob = bytearray()
        self.doc = dict(asset=dict(version="2.0", generator="velmora art"), scene=0, scenes=[dict(nodes=[])], nodes=[],
                        meshes=[],
                        materials=[dict(name="velmora_solid",
                                        pbrMetallicRoughness=dict(metallicFactor=0, roughnessFactor=.8))],
                        accessors=[], bufferViews=[])

    def data(self, a, kind, target=None, normalized=False, bounds=False):
        a = np.ascontiguousarray(a)
        self.blob += b"\0" * (-len(self.blob) % 4)
        view = dict(buffer=0, byteOffset=len(self.blob), byteLength=a.nbytes)
        if target:
            view["target"] = target
        self.blob += a.tobytes()
        self.doc["bufferViews"].append(view)
        code = {"f": FLOAT, "H": USHORT, "B": UBYTE}[a.dtype.char]
        acc = dict(bufferView=len(self.doc["bufferViews"]) - 1, componentType=code, count=len(a), type=kind)
        if normalized:
            acc["normalized"] = True
        if bounds:
            flat = a.reshape(len(a), -1)
            acc.update(min=flat.min(0).tolist(), max=flat.max(0).tolist())
        self.doc["accessors"].append(acc)
        return len(self.doc["accessors"]) - 1

    def node(self, **n):
        self.doc["nodes"].append(n)
        return len(self.doc["nodes"]) - 1

    def skeleton(self, scale):
        first = len(self.doc["nodes"])
        for b, (parent, at) in BONES.items():
            off = np.array(at) - (BONES[parent][1] if parent else (0, 0, 0))
            self.node(name=b, translation=(up(off) * scale).tolist())
        for i, (parent, _) in enumerate(BONES.values()):
            if parent:
                self.doc["nodes"][first + NAMES.index(parent)].setdefault("children", []).append(first + i)
        root = self.node(name="skeleton", children=[first])
        self.doc["scenes"][0]["nodes"].append(root)
        inverse = np.tile(np.eye(4, dtype="f"), (len(NAMES), 1, 1))
        inverse[:, 3, :3] = [-up(at) * scale for _, at in BONES.values()]         # column major
        self.doc["skins"] = [dict(name="skeleton", skeleton=first, joints=list(range(first, first + len(NAMES))),
                                  inverseBindMatrices=self.data(inverse.reshape(-1, 16), "MAT4"))]

    def mesh(self, name, kit, scale=1.0, pose=None, shapes={}):
        """With a pose the mesh is frozen in it; without, it hangs on the skeleton.  shapes: number or name -> the same
        kit with its corners elsewhere."""
        skinned = pose is None
        v, w, faces, moves = pack(kit, list(shapes.values()))
        if pose is not None:
            turn = np.einsum("vb,bij->vij", w, pose)
            v[:, :3] = np.einsum("vij,vj->vi", turn, np.c_[v[:, :3], np.ones(len(v))])[:, :3]
            v[:, 3:6] = np.einsum("vij,vj->vi", turn[:, :3, :3], v[:, 3:6])
            v[:, 3:6] /= np.linalg.norm(v[:, 3:6], axis=1, keepdims=True)
        v[:, :3], v[:, 3:6] = up(v[:, :3]) * scale, up(v[:, 3:6])
        attr = dict(POSITION=self.data(v[:, :3].astype("f"), "VEC3", 34962, bounds=True),
                    NORMAL=self.data(v[:, 3:6].astype("f"), "VEC3", 34962),
                    TEXCOORD_0=self.data(v[:, 6:8].astype("f"), "VEC2", 34962),
                    TEXCOORD_1=self.data(v[:, 8:10].astype("f"), "VEC2", 34962),
                    COLOR_0=self.data(np.round(v[:, 10:14] * 65535).astype("H"), "VEC4", 34962, True))
        if skinned:
            best = np.argsort(-w, 1)[:, :4]
            share = np.take_along_axis(w, best, 1)
            share /= share.sum(1, keepdims=True)
            attr["JOINTS_0"] = self.data(np.where(share > 0, best, 0).astype("B"), "VEC4", 34962)
            attr["WEIGHTS_0"] = self.data(share.astype("f"), "VEC4", 34962)
        part = dict(attributes=attr, material=0, indices=self.data(faces.astype("H").ravel(), "SCALAR", 34963))
        if shapes:
            target = lambda move: dict(POSITION=self.data((up(move[:, :3]) * scale).astype("f"), "VEC3", bounds=True),
                                       NORMAL=self.data(up(move[:, 3:]).astype("f"), "VEC3"))
            names = [s for s in shapes if isinstance(s, str)]
            numbers = range(len(names)) if names else shapes
            part["targets"] = [target(np.zeros((len(v), 6)))] * (max(numbers) + 1)
            for number, move in zip(numbers, moves):
                part["targets"][number] = target(move)
        self.doc["meshes"].append(dict(name=name, primitives=[part]))
        if shapes and names:
            self.doc["meshes"][-1]["extras"] = dict(targetNames=names)
        node = dict(name=name, mesh=len(self.doc["meshes"]) - 1)
        if skinned:
            node["skin"] = 0
        self.doc["scenes"][0]["nodes"].append(self.node(**node))
        return len(faces)

    def clip(self, name, sex, scale):
        times, q, move = clips.bake(name, sex)
        t = self.data(times.astype("f"), "SCALAR", bounds=True)
        joints = self.doc["skins"][0]["joints"]
        samplers, channels = [], []

        def channel(j, path, values, kind):
            samplers.append(dict(input=t, output=self.data(values.astype("f"), kind), interpolation="LINEAR"))
            channels.append(dict(sampler=len(samplers) - 1, target=dict(node=joints[j], path=path)))
        for j, b in enumerate(NAMES):
            if b in clips.moved(name):
                channel(j, "rotation", np.c_[up(q[:, j, :3]), q[:, j, 3]], "VEC4")
        if "hips" in clips.moved(name):
            channel(0, "translation", up(move + BONES["hips"][1]) * scale, "VEC3")
        self.doc.setdefault("animations", []).append(dict(name=name, samplers=samplers, channels=channels))
        return times, q, move

    def save(self, path):
        self.doc["buffers"] = [dict(byteLength=len(self.blob))]
        text = json.dumps(self.doc, separators=(",", ":")).encode()
        text += b" " * (-len(text) % 4)
        self.blob += b"\0" * (-len(self.blob) % 4)
        with open(path, "wb") as f:
            f.write(struct.pack("<III", 0x46546C67, 2, 28 + len(text) + len(self.blob)))
            f.write(struct.pack("<II", len(text), 0x4E4F534A) + text)
            f.write(struct.pack("<II", len(self.blob), 0x004E4942) + self.blob)


# ------------------------------------------------------------------ a kit as vertex rows
SWING = np.array([dict(arm=.4, fore=.8, hand=1).get(b[:-1], 0) for b in NAMES])     # how far a bone gets from the body


def shadow_balls():
    """The body as a string of balls (place, radius, swing): enough to know where an armpit or a chin keeps the light
    out."""
    at = {b: np.array(a) for b, (_, a) in BONES.items()}
    swing = dict(zip(NAMES, SWING))
    balls = [(0, .005, 1.64, .095, 0), (0, .005, 1.72, .085, 0)]
    balls += [(x, 0, z, .085, 0) for z in (.92, 1.02, 1.13, 1.24, 1.35) for x in (-.065, .065)]
    for s in "LR":
        for chain, r in ((("arm", "fore", "hand"), (.052, .040, .030)),
                         (("thigh", "shin", "foot"), (.075, .055, .045))):
            for a, b, r0, r1 in zip(chain, chain[1:], r, r[1:]):
                for t in np.linspace(0, 1, 6)[:-1]:
                    balls.append((*(at[a + s] * (1 - t) + at[b + s] * t), r0 * (1 - t) + r1 * t,
                                  swing[a + s] * (1 - t) + swing[b + s] * t))
    return np.array(balls)


BALLS = shadow_balls()


def openness(p, n, swing):
    """Occlusion of each point by the body's balls: 1 = open.  What swings past a point hardly darkens it: a stain
    would stay behind."""
    d = BALLS[None, :, :3] - (p + n * .006)[:, None]
    dist = np.linalg.norm(d, axis=2)
    r = BALLS[None, :, 3]
    facing = np.clip(np.einsum("vbi,vi->vb", d, n) / np.maximum(dist, 1e-6), 0, 1)
    near = np.clip(1 - dist / .65, 0, 1)
    block = facing * np.clip(r / np.maximum(dist, r), 0, 1) ** 2 * near
    block *= 1 - .85 * abs(BALLS[None, :, 4] - swing[:, None])
    block[dist < r * 1.02] = 0                 # the ball this point belongs to
    ground = .35 * np.clip(1 - p[:, 2] / .25, 0, 1) * np.clip(-n[:, 2] * .5 + .5, 0, 1)
    return np.clip(1 - .75 * block.sum(1) - ground, .25, 1)


def prints(kit):
    """Picture coordinates of the garment's faces, part by part."""
    def bone(p):
        return NAMES[int(p["w"].sum(0).argmax())]

    def island(p):
        return {"L": pattern.LEFT, "R": pattern.RIGHT}[bone(p)[-1]] if bone(p)[:-1] in people.ARM else pattern.BODY

    cloth = {people.MAIN, people.SECOND}
    corners = {}
    for p in kit.parts:
        if cloth & set(p["slot"]):
            corners.setdefault(island(p), []).append(p["v"])
    girths = {place: pattern.girths(np.concatenate(v)) for place, v in corners.items()}
    for p in kit.parts:
        rows, lay = girths.get(island(p), []), pattern.hat if bone(p) == "head" else pattern.around
        yield np.concatenate(p["uv"] or [lay(p["v"][list(f)], rows, island(p)) if slot in cloth and len(rows) else
                                         np.full((len(f), 2), -9.0) for f, slot in zip(p["f"], p["slot"])])


def pack(kit, shapes=()):
    """Every face corner as a row (position, normal, two texture pairs, colour), equal rows merged; and how far the
    position and normal of each row move in each shape."""
    rows, weights, moves, faces, o = [], [], [], [], 0
    for n, (p, uv) in enumerate(zip(kit.parts, prints(kit))):
        index = np.array([i for f in p["f"] for i in f])
        of = np.repeat(np.arange(len(p["f"])), [len(f) for f in p["f"]])
        pos, nor = p["v"][index], kit.corners(p)
        kind, c = p["c"]
        colour = np.clip(c[index] if kind == "v" else c[of], 0, 1)
        slot = np.array(p["slot"], float)[of]
        dark = p.get("dark", np.ones(len(p["v"])))[index]
        light = openness(pos, nor, p["w"][index] @ SWING) * dark
        rows.append(np.c_[pos, nor, uv, slot, np.zeros(len(pos)), colour, light])
        weights.append(p["w"][index])
        others = [other.parts[n] for other in shapes]
        moves.append(np.stack([np.c_[q["v"][index] - pos, kit.corners(q) - nor] for q in others] or
                              [np.zeros((len(pos), 6))]))
        for f in p["f"]:
            faces += [(o, o + i, o + i + 1) for i in range(1, len(f) - 1)]
            o += len(f)
    rows, w, moves, faces = np.concatenate(rows), np.concatenate(weights), np.concatenate(moves, 1), np.array(faces)
    key = np.round(np.c_[rows, w, np.hstack(list(moves))], 4)
    _, first, back = np.unique(key, axis=0, return_index=True, return_inverse=True)
    faces = back.ravel()[faces]
    faces = faces[(faces[:, 0] != faces[:, 1]) & (faces[:, 1] != faces[:, 2]) & (faces[:, 0] != faces[:, 2])]
    return rows[first], w[first], faces, moves[:, first]


CREAM, HAIR = "#F0E4D2", "#B98E63"
BASE = .03                                     # the figures stand on a disc


def in_cream(kit, cream=CREAM):
    for p in kit.parts:
        kind, c = p["c"]
        p["c"], p["slot"] = (kind, c.mean(1, keepdims=True) * 2 * rgb(cream)), [people.PLAIN] * len(p["slot"])
    return kit


def worn(kit):
    """A garment without the person in it."""
    for p in kit.parts:
        keep = [i for i, s in enumerate(p["slot"]) if s != people.SKINNY]
        if p["c"][0] == "f":
            p["c"] = ("f", p["c"][1][keep])
        p["f"], p["slot"] = [p["f"][i] for i in keep], [p["slot"][i] for i in keep]
    kit.parts = [p for p in kit.parts if p["f"]]
    return kit


def loosened(kit, gap):
    """Far away body and cloth have few corners, and not the same: cut closely, the one would come through the other.
    What is painted on the cloth stays where it was."""
    for p, uv in zip(kit.parts, list(prints(kit))):
        p["uv"] = [uv]
        p["v"] = swollen(p, gap)
    return kit


def stand():
    k = people.Part("stand")
    k.cyl(.21, BASE, (0, 0, 0), "wood_light", 20, .008)
    k.tube([(0, .015, BASE), (0, .015, .86)], .009, "brass", 6)  # between the legs, where no skirt is in its way
    return k


def half_stand():
    """A pole on a heavy foot, up to a plate below the waist."""
    k = people.Part("stand")
    k.cyl(.19, BASE, (0, 0, 0), "ink", 20, .008)
    k.cyl(.016, .90, (0, 0, BASE), "brass", 8)
    k.cyl(.095, .030, (0, 0, .92), "wood", 16, .008)
    return k


def write_mannequin(sex, name):
    """`body` and `stand`, `half_body` and `half_stand`, a woman's `hair`, and every garment as `worn_<kind>` in the same
    pose."""
    g, scale = Glb(), WHOLE[sex] / WHOLE["m"]
    pose = clips.matrices(*clips.still(clips.WINDOW[sex]))
    pose[:, 2, 3] += BASE / scale
    g.mesh("stand", stand(), 1, np.tile(np.eye(4), (len(NAMES), 1, 1)))
    g.mesh("half_stand", half_stand(), 1, np.tile(np.eye(4), (len(NAMES), 1, 1)))
    for suffix, far in (("", False), ("_far", True)):
        g.mesh("half_body" + suffix, in_cream(people.part("half_body", sex, far)), scale, pose)
        if sex == "f":
            g.mesh("hair" + suffix, in_cream(people.part("hair_bob", sex, far), HAIR), scale, pose)
        g.mesh("body" + suffix, in_cream(people.part("body", sex, far)), scale, pose)
        for part in people.PARTS[sex]:
            kind = part.split("_")[-1]
            if far and (part.startswith("bottom_") or part in ("top_bra", "swimsuit")):
                continue                       # with fewer corners they wouldn't close round the skin
            if part.startswith(("top_", "bottom_", "shoes_", "hat_")) or part in ("dress", "nightgown", "swimsuit"):
                kit = people.part(part, sex, far)
                if part.startswith("bottom_"):
                    people.waistband(kit, part)
                kit = worn(kit)
                if far and not part.startswith(("shoes_", "hat_")):
                    kit = loosened(kit, .016)
                elif part == "top_tee":
                    kit = loosened(kit, .004)  # the arms press against the short sleeves
                if kit.parts:
                    g.mesh("worn_" + kind + suffix, kit, scale, pose)
    g.save(os.path.join(OUT, name + ".glb"))


def outfit(words, size):
    """One line of people.LOOKS as the game reads it."""
    look = people.wearing(words)
    near, far = (sum(size[look["sex"], p["name"]][i] for p in look["parts"]) for i in (0, 1))
    if near > 3500 or far > 900:
        print("too heavy: %d and %d triangles: %s" % (near, far, words))
    return look


def write_person(sex, name, size):
    g, scale, motion = Glb(), WHOLE[sex] / WHOLE["m"], {}
    g.skeleton(scale)
    for part, build in people.PARTS[sex].items():
        faces = {n: people.part(part, sex, trait=t) for n, t in people.TRAITS.items()} if part == "head" else {}
        sizes = [g.mesh(part, people.part(part, sex), scale, shapes=faces),
                 g.mesh(part + "_far", people.part(part, sex, True), scale)]
        size[name, part] = sizes
        print("%-7s %-20s %5d %5d" % (name, part, *sizes))
    for c in clips.CLIPS:
        motion[c] = g.clip(c, sex, scale)
    g.save(os.path.join(OUT, name + ".glb"))
    return {c: clips.ground_speed(*m) * scale for c, m in motion.items() if c in clips.TRAVELS}


def main():
    os.makedirs(OUT, exist_ok=True)
    size = {}
    speed = {name: write_person(sex, name, size) for sex, name in (("m", "man"), ("f", "woman"))}
    write_mannequin("m", "mannequin_man")
    write_mannequin("f", "mannequin_woman")
    about = {}
    for c in clips.CLIPS:
        about[c] = dict(loop=c in clips.LOOPS, speed=round(speed["man"].get(c, 0), 3), events=clips.EVENTS.get(c, []))
        if c in clips.TRAVELS:
            about[c]["speedWoman"] = round(speed["woman"][c], 3)
    with open(os.path.join(OUT, "people.json"), "w") as f:
        json.dump(dict(clips=about, skins=people.SKIN, hairs=people.HAIR,
                       looks=[outfit(w, size) for w in people.LOOKS],
                       strollers=[outfit(w, size) for w in people.STROLLERS],
                       known={who: outfit(w, size) for who, w in people.KNOWN.items()}), f, indent=1)


if __name__ == "__main__":
    main()
