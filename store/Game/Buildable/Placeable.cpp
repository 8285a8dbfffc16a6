/*
 * Runs the life of a movable object: StartMove() makes it a floating hologram, and OnPlace() or
 * PlaceableCancel() ends that. Three things change together on the way: the hologram's materials,
 * the kinematic state of the body and the enabled state of the boxes gathered in Setup(). Other
 * objects can lock it against being carried by registering a reason. After a load, Resume() either
 * restores the physics of a placed object or gives one that was saved in mid-move back to the
 * player.
 */
#include "store/Game/Buildable/Placeable.h"

#include <algorithm>
#include <utility>

#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "framework/Abilities/IPlaceableController.h"
#include "framework/_Core/Player.h"
#include "store/Game/Buildable/MaterialChangerHWK.h"
#include "store/Game/Buildable/PlaceableColliders.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Opener/PackFurniture.h"
#include "store/Game/PaintingSystem/PaintableArea.h"

namespace Velmora::Game {

using Trekmont::Player;

void Placeable::Setup() {
    // Gathered once, through a virtual call, so that a subclass decides which boxes count. Boxes
    // added later are neither tested nor switched.
    for (auto* box : FindBoxColliders()) boxColliders.push_back(box);
    materialChanger = Owner().Get<MaterialChangerHWK>();
    rigidBody = Owner().Get<Engine::Rigidbody>();
    carryable = Owner().Get<Carryable>();
    // With the flag set, this waits until each StartMove(), so that the materials are those of
    // that moment.
    if (!setupMaterialChangerMaterialsOnStartMove && materialChanger) materialChanger->Setup(Owner());
}

std::vector<Engine::BoxCollider*> Placeable::FindBoxColliders() const {
    const auto inactive = findInactiveBoxColliders ? Engine::Inactive::Include : Engine::Inactive::Skip;
    auto boxes = Owner().GetAllInChildren<Engine::BoxCollider>(inactive);
    // The collider of a paintable area is on only while the roller is carried.
    std::erase_if(boxes, [this](const Engine::BoxCollider* box) {
        // As a member of the list, this trigger would be tested like the body of the piece, and
        // people standing in it would count as obstacles.
        const bool isKeptFree = spaceBehind && &box->Owner() == &spaceBehind->Owner();
        return isKeptFree || box->Owner().Get<PaintableArea>() != nullptr;
    });
    return boxes;
}

// --- moving ---------------------------------------------------------------------------------------------------

void Placeable::StartMove(bool resetLastPosition) {
    // Stored before the first event, so listeners can already read where the object stood.
    lastPlacedPosition = Owner().Position();
    lastPlacedEuler = Owner().Euler();
    hasLastPosition = !resetLastPosition;
    OnPlaceMoveStarting();
    // Clearing `loadedInMove` keeps a later Resume() from handing over an object whose move has
    // begun anew.
    isPlaced = loadedInMove = false;
    buildingMoveActive = true;
    if (setupMaterialChangerMaterialsOnStartMove && materialChanger) materialChanger->Setup(Owner());
    const auto* player = Player::LocalPlayer();
    if (player && player->buildableControllerNew) player->buildableControllerNew->StartBuildMove(*this);
    SetKinematic(true);
    OnPlaceMoveStart();
    placeStartSound.Play2D();
    SetTouchable(false);
}

void Placeable::PlaceableCancel() {
    buildingMoveActive = false;
    // Stays kinematic, unlike after OnPlace(), because hands and not physics move it now.
    // `isPlaced` stays false since StartMove().
    SetKinematic(true);
    SetTouchable(true);
    Show(Hologram::None);
    OnPlaceCanceled();
}

void Placeable::OnPlace() {
    buildingMoveActive = false;
    isPlaced = true;
    placeSound.Play2D();
    // Comes before the event, so that listeners of OnPlaced find collisions and physics restored.
    // A stand also lets go of the things on it here.
    PlaceOperation();
    OnPlaced();
}

void Placeable::PlaceOperation() {
    Show(Hologram::None);
    SetKinematic(false);
    SetTouchable(true);
}

// Ends a move without raising OnPlaced or OnPlaceCanceled.
void Placeable::ResetPlaceable() {
    isPlaced = buildingMoveActive = false;
    lastPlacedPosition = {0, 0, 0};
    Show(Hologram::None);
    SetKinematic(false);
    SetTouchable(true);
}

void Placeable::SetKinematic(bool value) {
    if (rigidBody) rigidBody->SetKinematic(value);
}

void Placeable::SetTouchable(bool value) {
    for (const auto& box : boxColliders) {
        // Boxes on inactive objects keep the state they have, and the reference is empty once a
        // box is gone.
        if (box && box->Owner().IsActive()) box->SetEnabled(value);
    }
}

// --- hologram -------------------------------------------------------------------------------------------------

void Placeable::ActiveRedHologram() { Show(Hologram::Red); }
void Placeable::ActiveGreenHologram() { Show(Hologram::Green); }

// The stored hologram is also what CanPlace() reads, so colour and permission can't differ.
void Placeable::Show(Hologram wanted) {
    // Does nothing if the colour stays the same: Red after Red leaves the materials alone, and
    // None on an object that never moved doesn't touch them.
    if (std::exchange(hologram, wanted) == wanted) return;
    if (materialChanger) {
        if (wanted == Hologram::None) materialChanger->SetDefaulthMaterials();
        else materialChanger->SetMaterialEffect(wanted == Hologram::Green ? greenMaterial : redMaterial);
    }
    const auto* player = Player::LocalPlayer();
    if (wanted == Hologram::None || !player || !player->buildableControllerNew) return;
    player->buildableControllerNew->SetNotBuildable(wanted == Hologram::Red);
}

// --- into the hands -------------------------------------------------------------------------------------------

void Placeable::SetDisableCarryButtonOnPlaceableStart(const Engine::Object& reason, bool value, const char* answer) {
    // Keeps one lock per reason and drops those whose reason no longer exists. A renewed lock
    // moves to the end: after A, B and again A, the answer comes from B.
    std::erase_if(carryLocks, [&](const auto& lock) { return !lock.reason || lock.reason == &reason; });
    // Only the pointer is kept, so the text must outlive the lock. It must not be null either,
    // since WhyNotCarried() uses null for "free to carry".
    if (value) carryLocks.push_back({reason, answer});
}

const char* Placeable::WhyNotCarried() const {
    // Skips reasons that have been destroyed since the last change to the list.
    const auto lock = std::ranges::find_if(carryLocks, [](const auto& one) { return static_cast<bool>(one.reason); });
    return lock == carryLocks.end() ? nullptr : lock->answer;
}

bool Placeable::HangsOnWalls() const {
    return std::ranges::any_of(requiredColliderEnter, [](const auto& probe) {
        return (probe->touches & Engine::MaskOf(Engine::Layers::Wall)) != 0;
    });
}

bool Placeable::CanCarry() const { return carryable && !DisableCarryButtonOnPlaceableStart(); }

bool Placeable::IsPackable() const {
    // The cast gives null for an empty `openable` as well as for one of another type.
    return carryable && dynamic_cast<const PackFurniture*>(carryable->openable.Get());
}

// --- saving ---------------------------------------------------------------------------------------------------

void Placeable::LoadMembers(const Engine::ValueList& members) {
    if (members.size() < 2) return;
    auto* own = Owner().Get<Placeable>();
    // The component found there then loads the same values itself, and this surplus one goes away.
    if (own != this) {  // saved as a plain Placeable, before the furniture had a more special one
        own->LoadMembers(members);
        return Destroy();
    }
    isPlaced = members[0].As<bool>();
    buildingMoveActive = members[1].As<bool>();
    OnGameLoad();
}

void Placeable::OnGameLoad() {
    // A saved object that is neither placed nor being moved is left alone.
    loadedInMove = !isPlaced && buildingMoveActive;
    if (loadedInMove) SetTouchable(false);  // other things may be where it floats
}

void Placeable::Resume(Trekmont::LoadStep step) {
    using enum Trekmont::LoadStep;
    const bool isCarried = carryable && carryable->IsCurrentlyMoving();
    // In the hands, PlaceOperation() would turn physics and collisions back on.
    if (step == Objects && isPlaced && !isCarried) PlaceOperation();
    // The exchange clears the flag, so the object is handed over only once.
    if (step == People && std::exchange(loadedInMove, false)) ReturnToHands();
}

/// Waits until this step, when it is known what stands on it or hangs in it.
void Placeable::ReturnToHands() {
    auto* player = Player::LocalPlayer();
    // With nobody to hold it, it is placed where it floats.
    if (!player || !player->buildableControllerNew) return OnPlace();
    if (!CanCarry()) return player->buildableControllerNew->PutDown(*this);
    buildingMoveActive = false;  // from now on it counts as carried, also in a saved game
    carryable->Carry(*player);
}

}  // namespace Velmora::Game
