"""Writes kits as binary glTF: one mesh per named object, one primitive per material."""
import json
import struct
import numpy as np
from mathutils.geometry import tessellate_polygon

FLOAT, USHORT, UINT = 5126, 5123, 5125


def triangles(at, sizes, ao):
    """Corner numbers, three a triangle, with the material's face of each."""
    out, owner, o = [], [], 0
    for i, n in enumerate(sizes):
        if n == 3:
            t = [(0, 1, 2)]
        elif n == 4:                           # cut where the shade changes least, or a dark corner draws a star
            a = ao[o:o + 4]
            t = [(0, 1, 2), (0, 2, 3)] if abs(a[0] - a[2]) <= abs(a[1] - a[3]) else [(1, 2, 3), (1, 3, 0)]
        else:
            t = _many(at[o:o + n])
        out += [(o + a, o + b, o + c) for a, b, c in t]
        owner += [i] * len(t)
        o += n
    return np.array(out), np.array(owner)


def _many(ring):
    t = np.array(tessellate_polygon([ring.tolist()]))
    want = np.cross(ring, np.roll(ring, -1, 0)).sum(0)
    a, b, c = ring[t[:, 0]], ring[t[:, 1]], ring[t[:, 2]]
    got = np.cross(b - a, c - a).sum(0)
    return (t if got @ want > 0 else t[:, ::-1]).tolist()


class Writer:
    def __init__(self):
        self.blob = bytearray()
        self.doc = dict(asset=dict(version="2.0", generator="Velmora art kit"), scene=0, scenes=[dict(nodes=[])],
                        nodes=[], meshes=[], materials=[], accessors=[], bufferViews=[], buffers=[])

    def _accessor(self, data, kind, component, **more):
        raw = data.tobytes()
        view = dict(buffer=0, byteOffset=len(self.blob), byteLength=len(raw),
                    target=34963 if kind == "SCALAR" else 34962)
        self.blob += raw + bytes(-len(raw) % 4)
        self.doc["bufferViews"].append(view)
        self.doc["accessors"].append(dict(bufferView=len(self.doc["bufferViews"]) - 1, componentType=component,
                                          count=len(data), type=kind, **more))
        return len(self.doc["accessors"]) - 1

    def _material(self, kind):
        name = "velmora_" + kind
        names = [m["name"] for m in self.doc["materials"]]
        if name not in names:
            m = dict(name=name, pbrMetallicRoughness=dict(metallicFactor=0, roughnessFactor=.8))
            if kind in ("glass", "halo"):
                m["alphaMode"] = "BLEND"
            self.doc["materials"].append(m)
            names.append(name)
        return names.index(name)

    def _target(self, moves):
        at = moves[:, :3]
        return dict(POSITION=self._accessor(at, "VEC3", FLOAT, min=at.min(0).tolist(), max=at.max(0).tolist()),
                    NORMAL=self._accessor(moves[:, 3:], "VEC3", FLOAT))

    def add(self, name, flat, ao, shapes={}):
        """Returns the number of triangles."""
        tri, owner = triangles(flat["at"], flat["sizes"], ao)
        up = np.array([[1, 0, 0], [0, 0, 1], [0, -1, 0]], float)       # Z up, facing -Y -> Y up, facing +Z
        colour = np.round(np.clip(np.c_[flat["colour"][:, :3], ao], 0, 1) * 65535)
        moves = [(other[kind] - flat[kind]) @ up.T for other in shapes.values() for kind in ("at", "normal")]
        rows = np.c_[flat["at"] @ up.T, flat["normal"] @ up.T, flat["uv"], flat["colour"][:, 3], colour, *moves]
        # Off the halves first: values that differ only in the last bits must round alike, or every export would differ.
        rows = np.round(rows + 1.3e-8, 6) + 0.0
        primitives = []
        for kind in dict.fromkeys(flat["mats"]):
            mine = tri[[flat["mats"][i] == kind for i in owner]]
            _, first, index = np.unique(rows[mine.ravel()], axis=0, return_index=True, return_inverse=True)
            v = rows[mine.ravel()][first]
            at = v[:, :3].astype(np.float32)
            index = index.ravel().astype(np.uint16 if len(v) < 65536 else np.uint32)
            slot = np.c_[v[:, 8], np.zeros(len(v))]
            primitive = dict(material=self._material(kind), attributes=dict(
                POSITION=self._accessor(at, "VEC3", FLOAT, min=at.min(0).tolist(), max=at.max(0).tolist()),
                NORMAL=self._accessor(v[:, 3:6].astype(np.float32), "VEC3", FLOAT),
                TEXCOORD_0=self._accessor(v[:, 6:8].astype(np.float32), "VEC2", FLOAT),
                TEXCOORD_1=self._accessor(slot.astype(np.float32), "VEC2", FLOAT),
                COLOR_0=self._accessor(v[:, 9:13].astype(np.uint16), "VEC4", USHORT, normalized=True)),
                indices=self._accessor(index, "SCALAR", USHORT if index.itemsize == 2 else UINT))
            if shapes:
                moves = v[:, 13:].astype(np.float32)
                primitive["targets"] = [self._target(moves[:, i:i + 6]) for i in range(0, moves.shape[1], 6)]
            primitives.append(primitive)
        self.doc["meshes"].append(dict(name=name, primitives=primitives))
        if shapes:
            self.doc["meshes"][-1]["extras"] = dict(targetNames=list(shapes))
        self.doc["nodes"].append(dict(name=name, mesh=len(self.doc["meshes"]) - 1))
        self.doc["scenes"][0]["nodes"].append(len(self.doc["nodes"]) - 1)
        return len(tri)

    def save(self, path):
        self.doc["buffers"] = [dict(byteLength=len(self.blob))]
        text = json.dumps(self.doc, separators=(",", ":")).encode()
        text += b" " * (-len(text) % 4)
        with open(path, "wb") as out:
            out.write(struct.pack("<4sII", b"glTF", 2, 28 + len(text) + len(self.blob)))
            out.write(struct.pack("<I4s", len(text), b"JSON") + text)
            out.write(struct.pack("<I4s", len(self.blob), b"BIN\0") + self.blob)
