"""Packs art/icons/*.svg into one atlas: assets/ui/icons.png and icons.json. Needs rsvg-convert and ImageMagick."""
import json
import subprocess
from pathlib import Path

import numpy as np

ICON = 96
GUTTER = 4
COLUMNS = 10
ROOT = Path(__file__).resolve().parent.parent


def rasterise(svg):
    png = subprocess.run(["rsvg-convert", "-w", str(ICON), "-h", str(ICON), svg], check=True, capture_output=True)
    raw = subprocess.run(["convert", "png:-", "-depth", "8", "rgba:-"], input=png.stdout, check=True,
                         capture_output=True)
    pixels = np.frombuffer(raw.stdout, np.uint8).reshape(ICON, ICON, 4).copy()
    # Empty pixels keep the colour of the icon, or bilinear filtering would draw a dark rim around it.
    pixels[pixels[..., 3] == 0, :3] = pixels[pixels[..., 3] > 200][:, :3].max(axis=0)
    return pixels


def main():
    icons = sorted((ROOT / "art/icons").glob("*.svg"))
    step = ICON + GUTTER
    rows = -(-len(icons) // COLUMNS)
    atlas = np.zeros((rows * step + GUTTER, COLUMNS * step + GUTTER, 4), np.uint8)
    atlas[..., :3] = 255
    places = {}
    for index, svg in enumerate(icons):
        x, y = GUTTER + index % COLUMNS * step, GUTTER + index // COLUMNS * step
        atlas[y:y + ICON, x:x + ICON] = rasterise(svg)
        places[svg.stem] = [x, y, ICON, ICON]

    height, width = atlas.shape[:2]
    folder = ROOT / "assets/ui"
    folder.mkdir(parents=True, exist_ok=True)
    subprocess.run(["convert", "-size", f"{width}x{height}", "-depth", "8", "rgba:-", "-strip",
                    "-define", "png:exclude-chunks=date,time", f"PNG32:{folder / 'icons.png'}"],
                   input=atlas.tobytes(), check=True)
    lines = ",\n".join(f"    {json.dumps(name)}: {place}" for name, place in places.items())
    (folder / "icons.json").write_text(f'{{\n  "size": [{width}, {height}],\n  "icons": {{\n{lines}\n  }}\n}}\n')


if __name__ == "__main__":
    main()
