/*
 * Links a small piece to the stand beneath it and keeps that link true as the piece moves. Placing
 * and loading look for a stand with a ray downwards; moving or carrying the piece drops the link.
 */
#include "store/Game/Buildable/CanBePutStandPlaceable.h"

#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Buildable/StandPlaceable.h"
#include "store/Game/Carryable/Carryable.h"

namespace Velmora::Game {

void CanBePutStandPlaceable::OnEnable() {
    if (carryable) WhileEnabled(carryable->OnCarryStarted, this, &CanBePutStandPlaceable::UnconnectTable);
}

void CanBePutStandPlaceable::Resume(Trekmont::LoadStep step) {
    Placeable::Resume(step);
    if (step == Trekmont::LoadStep::Goods && !BuildingMoveActive()) CheckConnectedPlace();
}

void CanBePutStandPlaceable::StartMove(bool resetLastPosition) {
    Placeable::StartMove(resetLastPosition);
    UnconnectTable();
}

void CanBePutStandPlaceable::OnPlace() {
    Placeable::OnPlace();
    CheckConnectedPlace();
}

void CanBePutStandPlaceable::CheckConnectedPlace() {
    constexpr float Reach = 10;
    UnconnectTable();  // it may have left another stand without being moved by hand
    const auto hit = Engine::Physics::Raycast(Owner().Position() + rayStartOffset, -Engine::Up, Reach);
    auto* stand = hit ? hit->object->Root().Get<StandPlaceable>() : nullptr;
    // Only the first thing hit counts, and a stand under the piece's own root is not taken.
    if (!stand || &stand->Owner() == &Owner().Root()) return;
    // The piece must have all bits of the stand: a stand with 3 refuses a piece with 1, but a
    // stand with 1 accepts a piece with 3.
    if (static_cast<int>(stand->connectType) & ~static_cast<int>(connectType)) return;
    stand->ConnectPrinter(*this);
    connectedStand = stand;
    if (connectType == PlaceableConnectType::StorageShelf) SetKinematic(true);
}

void CanBePutStandPlaceable::UnconnectTable() {
    if (connectedStand) connectedStand->Unconnect(*this);
    connectedStand = nullptr;
}

}  // namespace Velmora::Game
