"""Takes over what the game has photographed: see TownPictureTest and FurniturePictureTest."""
import subprocess
from pathlib import Path

ROOT = Path(__file__).resolve().parent.parent
TAKEN = ROOT / "build/pictures"
ASSETS = ROOT / "assets"


def save(picture, to):
    to.parent.mkdir(exist_ok=True)
    subprocess.run(["convert", picture, "-strip", "-quality", "86", to], check=True)


if (TAKEN / "map.png").exists():
    save(TAKEN / "map.png", ASSETS / "town/map.jpg")
for lesson in sorted(TAKEN.glob("lesson-*.png")):
    save(lesson, ASSETS / "ui/lessons" / f"{lesson.stem.removeprefix('lesson-')}.jpg")
for place in TAKEN.glob("place-*.png"):
    save(place, ASSETS / "ui/places" / f"{place.stem.removeprefix('place-').lower()}.jpg")
for piece in TAKEN.glob("ui-*.png"):
    _, folder, name = piece.stem.split("-")
    subprocess.run(["convert", piece, "-trim", "-resize", "184x184", "-background", "none", "-gravity", "center",
                    "-extent", "192x192", "-strip", ASSETS / "ui" / folder / f"{name}.png"], check=True)
