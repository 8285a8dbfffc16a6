"""Takes over what the game has photographed in its own town: see TownPictureTest."""
import subprocess
from pathlib import Path

ROOT = Path(__file__).resolve().parent.parent
TAKEN = ROOT / "build/pictures"
ASSETS = ROOT / "assets"


def save(picture, to):
    to.parent.mkdir(exist_ok=True)
    subprocess.run(["convert", picture, "-strip", "-quality", "86", to], check=True)


save(TAKEN / "map.png", ASSETS / "town/map.jpg")
for lesson in sorted(TAKEN.glob("lesson-*.png")):
    save(lesson, ASSETS / "ui/lessons" / f"{lesson.stem.removeprefix('lesson-')}.jpg")
for place in TAKEN.glob("place-*.png"):
    save(place, ASSETS / "ui/places" / f"{place.stem.removeprefix('place-').lower()}.jpg")
