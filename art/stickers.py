"""Draws art/stickers/*.svg as the pictures that players stick on clothes: assets/ui/stickers/. Needs rsvg-convert."""
import subprocess
from pathlib import Path

ROOT = Path(__file__).resolve().parent.parent


def main():
    folder = ROOT / "assets/ui/stickers"
    folder.mkdir(parents=True, exist_ok=True)
    for svg in sorted((ROOT / "art/stickers").glob("*.svg")):
        subprocess.run(["rsvg-convert", "-w", "256", "-h", "256", svg, "-o", folder / (svg.stem + ".png")], check=True)


if __name__ == "__main__":
    main()
