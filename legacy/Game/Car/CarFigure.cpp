/*
 * Makes a small cast of the player's nearest car and shows it again after a game is loaded. Body
 * and wheels are built as a temporary object, saved to that car's own file, and copied from there
 * to the one file that the viewer opens. After loading, that file is opened again if its text
 * equals the saved cast of a car that the player owns.
 */
#include "legacy/Game/Car/CarFigure.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/storage/Files.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "legacy/Game/Car/CarLook.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/Car/OpenMesh.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/Car/PlayerCarData.h"
#include "legacy/Game/Car/SaveMesh.h"

namespace Hollwick {

using Engine::Files;

void CarFigure::OnEnable() { WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &CarFigure::ShowLast); }

void CarFigure::OnStart() {
    Interactable::OnStart();
    SetInteractionText({"CarStore", "Cast my car"});
}

/// The last cast may be from another game, of a car that the player doesn't own in this one.
void CarFigure::ShowLast() {
    const auto& folder = Files::UserData();
    const auto last = Files::ReadText(folder / OpenMesh::File);
    const auto isLast = [&](const auto& car) { return Files::ReadText(folder / SaveMesh::FileOf(car->carID)) == last; };
    // Two missing files would compare as equal, so there must be a last cast as well.
    if (last && std::ranges::any_of(CarStore::Instance->PlayersCars(), isLast)) shown->OnClickOpen();
}

bool CarFigure::InteractionEnabled() const { return Interactable::InteractionEnabled() && NearestCar(); }

const PlayerCar* CarFigure::NearestCar() const {
    const auto& cars = CarStore::Instance->PlayersCars();
    const auto nearest = std::ranges::min_element(cars, {}, [this](const auto& car) {
        return glm::distance(car->spawnedCarObject->Owner().Position(), Owner().Position());
    });
    return nearest == cars.end() ? nullptr : (*nearest)->spawnedCarObject.Get();
}

void CarFigure::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    // Not null as long as InteractionEnabled was asked first, since it requires a nearest car.
    const auto* car = NearestCar();
    auto& cast = caster->Owner().AddChild("cast");
    car->look->AddCast(cast);
    caster->model = cast;
    caster->SaveCar(car->data->carID);
    // The cast has to live until SaveCar has read it.
    cast.Destroy();
    // Each car has its own file. The one to show is copied to the file that OpenMesh reads.
    const auto& folder = Files::UserData();
    if (const auto text = Files::ReadText(folder / SaveMesh::FileOf(car->data->carID)))
        Files::Replace(folder / OpenMesh::File, *text);
    shown->OnClickOpen();
}

}  // namespace Hollwick
