/*
 * Keeps what is saved about an owned car and lists it for the storage. One Visit serves both
 * saving and loading: plain fields go through as they are, while colours and unlocked parts pass
 * through VisitAs, which converts them to their saved form and back.
 */
#include "legacy/Game/Car/PlayerCarData.h"

#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/PlayerCar.h"

namespace Hollwick {
namespace {

/// Fields that a save holds in another form than the game.
template <class Saved, class T, class Write, class Read>
void VisitAs(Engine::Fields& fields, const char* name, T& field, Write&& write, Read&& read) {
    // The field is written back in either direction, so even saving leaves it with what read makes
    // of the saved form. The two conversions therefore have to undo each other.
    Saved saved = write(field);
    fields(name, saved);
    field = read(saved);
}

void Visit(Engine::Fields& fields, const char* name, Engine::Colour& colour) {
    VisitAs<std::string>(
        fields, name, colour, [](const auto& from) { return from.ToHex(); }, Engine::Colour::FromHex);
}

void Visit(Engine::Fields& fields, const char* name, std::vector<bool>& unlocked) {
    // Saved as 0 and 1; any other number is read as true.
    VisitAs<std::vector<int>>(
        fields, name, unlocked, [](const auto& from) { return std::vector<int>(from.begin(), from.end()); },
        [](const auto& from) { return std::vector<bool>(from.begin(), from.end()); });
}

}  // namespace

// Each part starts as false. Without CarSettings the lists are empty.
PlayerCarData::PlayerCarData()
    : wheelIsUnlockedByIndexs(CarSettings::Instance ? CarSettings::Instance->wheels.size() : 0),
      stickerIsUnlockedByIndex(CarSettings::Instance ? CarSettings::Instance->stickers.size() : 0) {}

// Looked up on each call, so it follows a change of carID. CarSettings must exist by then.
const Car& PlayerCarData::Model() const { return CarSettings::Instance->GetCar(carID); }

// Resets just the two things that IsDamaged looks at. It changes the data alone, not a car that is
// already in the scene.
void PlayerCarData::Repair() {
    savedMeshData.clear();
    lostFrontPlate = false;
}

void PlayerCarData::Visit(Engine::Fields& fields) {
    // The names are the keys in the save, so they must keep their spelling for existing saves to
    // be read. A new field that has to last must be added here; spawnedCarObject is left out, as
    // it only refers to a living object.
    fields("carID", carID)("plakaName", plakaName)("place", place)("heading", heading)("fuel", fuel);
    fields("currentWheelID", currentWheelID)("currentStickersID", currentStickersID);
    fields("colorBlendValue", colorBlendValue);
    fields("currentColorMetallic", currentColorMetallic)("currentColorSmoothness", currentColorSmoothness);
    fields("currentFrontSuspansionValue", currentFrontSuspansionValue);
    fields("currentBackSuspansionValue", currentBackSuspansionValue);
    fields("savedMeshData", savedMeshData)("lostFrontPlate", lostFrontPlate);
    fields("carStoragePrefabIndexList", carStoragePrefabIndexList);
    fields("storageChickenIdList", storageChickenIdList)("storageBigAnimalIdList", storageBigAnimalIdList);
    // The qualifier is needed: inside this method, plain Visit would find only the member.
    Hollwick::Visit(fields, "currentColor", currentColor);
    Hollwick::Visit(fields, "currentColor2", currentColor2);
    Hollwick::Visit(fields, "wheelIsUnlockedByIndexs", wheelIsUnlockedByIndexs);
    Hollwick::Visit(fields, "stickerIsUnlockedByIndex", stickerIsUnlockedByIndex);
}

}  // namespace Hollwick
