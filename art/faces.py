"""Portraits: of the staff in their uniform, and of the town's people in their own clothes.

blender -b -noaudio --python art/faces.py [-- name ...]         (workers, or numbers of looks, to draw only those)
"""
import json
import math
import os
import sys
HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, HERE)
import bpy
import numpy as np
import clips
import look
import people

ASSETS = os.path.join(HERE, "..", "assets")
STAFF, TOWN = (os.path.join(ASSETS, "ui", folder) for folder in ("staff", "people"))
SIZE = 384


def dressed(wanted, uniform):
    """Somebody from people.json; in uniform, as content/people/Uniform.cpp dresses the staff."""
    parts = wanted["parts"]
    if uniform:
        parts = [dict(name="top_tee", main="accent", second="accent") if part["name"].startswith("top_") else part
                 for part in parts if not part["name"].startswith(("hat_", "bag"))]
    pose = clips.matrices(*clips.still(clips.CLIPS["Idle"](wanted["sex"][0].replace("w", "f"))[1](0)))
    return people.posed(dict(wanted, parts=parts), pose)


def portrait(person, path):
    look.begin((.93, .80, .66))
    person.place(0, 0, 0, 16)
    look.camera((0, -9, 1.535), (0, 0, 1.535), 0, .70)
    draw(path)


def draw(path):
    """What stands there, lit by the game's sun, on a transparent ground."""
    from mathutils import Vector
    scene, colour = bpy.context.scene, look.LOOK["sun"]
    sun = bpy.data.lights.new("sun", "SUN")
    sun.energy, sun.angle, sun.color = max(colour) * math.pi, .06, [c / max(colour) for c in colour]
    lamp = bpy.data.objects.new("sun", sun)
    lamp.rotation_euler = Vector(look.LOOK["sun_to"]).to_track_quat("Z", "Y").to_euler()
    scene.collection.objects.link(lamp)
    scene.render.film_transparent = True
    scene.render.resolution_x = scene.render.resolution_y = SIZE
    scene.cycles.samples, scene.cycles.max_bounces = 24, 0
    scene.cycles.use_adaptive_sampling = scene.cycles.use_denoising = False
    scene.world.cycles.sampling_method = "NONE"
    form = scene.render.image_settings
    form.file_format, form.color_depth, form.color_mode = "OPEN_EXR", "32", "RGBA"
    raw = scene.render.filepath = path + ".exr"
    bpy.ops.render.render(write_still=True)
    pixels = np.empty(SIZE * SIZE * 4, np.float32)
    bpy.data.images.load(raw).pixels.foreach_get(pixels)
    os.remove(raw)
    pixels = pixels.reshape(-1, 4)
    pixels[:, :3] = look.tone(pixels[:, :3] / np.maximum(pixels[:, 3:], 1e-4))
    pixels[:SIZE * 2] = 0  # along the lower edge, or it would shine through at the upper one
    picture = bpy.data.images.new("portrait", SIZE, SIZE, alpha=True)
    picture.pixels.foreach_set(pixels.ravel().astype(np.float32))
    picture.filepath_raw, picture.file_format = path, "PNG"
    picture.save()


def read(file):
    with open(os.path.join(ASSETS, file)) as f:
        return json.load(f)


if __name__ == "__main__":
    chosen = sys.argv[sys.argv.index("--") + 1:] if "--" in sys.argv else []
    for folder in (STAFF, TOWN):
        os.makedirs(folder, exist_ok=True)
    book = read("models/people.json")
    known = [wanted for _, wanted in sorted(book["known"].items())]
    looks = book["looks"] + known + book["strollers"]  # as the game numbers them
    for group in read("data/workers.json").values():
        for worker in group:
            if not chosen or worker["name"] in chosen:
                portrait(dressed(looks[worker["look"]], True), os.path.join(STAFF, worker["name"] + ".png"))
    for i, wanted in enumerate(looks):
        if not chosen or str(i) in chosen:
            portrait(dressed(wanted, False), os.path.join(TOWN, str(i) + ".png"))
