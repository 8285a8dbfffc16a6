/*
 * Owns the list of pieces in one structure and keeps it in step with the objects below its owner.
 * New pieces, whether added or loaded, pass through Make, which creates the object, links it to
 * the structure and lists it. Two events tell listeners such as StructurePreview of changes, but
 * loading announces just the parts it throws away. Saving turns each piece into a BuildableData
 * record, from which Restore builds it again.
 */
#include "framework/Building/StructureManager.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Building/Buildable.h"
#include "framework/Building/PlaceableDatabase.h"
#include "framework/Building/Socket.h"

namespace Trekmont::BuildingSystem {

using Engine::Quat;
using Engine::Vec3;

bool StructureManager::HasCollider(const Engine::Collider& collider) const {
    return std::ranges::any_of(m_Buildables, [&](const auto& part) { return part && part->HasCollider(collider); });
}

Buildable& StructureManager::Make(const Engine::Template& piece, Vec3 position, Quat rotation) {
    auto& made = *piece.Make(position, rotation, &Owner()).Get<Buildable>();
    made.ParentStructure = *this;
    m_Buildables.emplace_back(made);
    return made;
}

Buildable& StructureManager::AddPart(const Engine::Template& piece, Vec3 position, Quat rotation, bool raiseAddEvent) {
    auto& part = Make(piece, position, rotation);
    // Set before the event, so listeners get a part that is already a preview.
    part.SetActivationState(BuildableActivationState::Preview, true);
    if (raiseAddEvent) onPartAdded(part);
    return part;
}

void StructureManager::RemovePart(Buildable& buildable, bool raiseRemoveEvent) {
    // A piece that isn't in the list, or was removed before, ends here with no event and no
    // destruction.
    if (std::erase_if(m_Buildables, [&](const auto& part) { return part == &buildable; }) == 0) return;
    // Listeners get the piece while its object still exists, though the list no longer has it.
    // Destroy comes last because freeing the sockets needs the piece, too.
    if (raiseRemoveEvent) onPartRemoved(buildable);
    RemoveBuildableFromSocket(buildable);
    buildable.Owner().Destroy();
}

/// Frees all the space that it covered, or nothing could be built there again.
void StructureManager::RemoveBuildableFromSocket(Buildable& buildable) const {
    buildable.LeaveSurroundingSockets(m_BuildableMask);
}

// --- saving ---------------------------------------------------------------------------------------------------

StructureManager::BuildableData::BuildableData(const Buildable& part)
    : Id(part.m_PlaceableId),
      Position(part.Owner().Position()),
      Rotation(part.Owner().Rotation()),
      State(part.ActivationState()) {
    // The states carry no names: their order alone ties them to the sockets in Restore.
    for (const auto& socket : part.Sockets()) Sockets.emplace_back().OccupiedSpaces = socket->OccupiedSpaces();
}

void StructureManager::BuildableData::Visit(Engine::Fields& fields) {
    fields("Id", Id)("Position", Position)("Rotation", Rotation)("Sockets", Sockets)("State", State);
}

Engine::ValueList StructureManager::SaveMembers() {
    Engine::ValueList parts;
    for (const auto& part : m_Buildables) parts.emplace_back(std::make_shared<BuildableData>(*part));
    return {parts, static_cast<int>(m_ActivationState)};
}

void StructureManager::LoadMembers(const Engine::ValueList& members) {
    // The parts that the scene began with are in the saved list, too, if they still exist.
    for (const auto& part : m_Buildables) {
        onPartRemoved(*part);
        part->Owner().Destroy();
    }
    m_Buildables.clear();
    for (const auto& part : members.at(0).As<Engine::ValueList>()) {
        if (const auto data = part.AsRecord<BuildableData>()) Restore(*data);
    }
    m_ActivationState = static_cast<BuildableActivationState>(members.at(1).As<int>());
}

void StructureManager::Restore(const BuildableData& data) {
    const auto* piece = PlaceableDatabase::GetPlaceableById(data.Id);
    // A saved id without a template, or with one that has no Buildable, drops this part, and
    // loading goes on with the next.
    if (!piece || !piece->Prototype().Get<Buildable>()) return;
    auto& part = Make(*piece, data.Position, data.Rotation);
    const auto& sockets = part.Sockets();
    // With 6 saved states and 4 sockets just the first 4 are used; with more sockets than states
    // the rest keep the flags they began with.
    for (std::size_t i = 0; i < std::min(sockets.size(), data.Sockets.size()); ++i) {
        sockets[i]->SetOccupiedSpaces(data.Sockets[i].OccupiedSpaces);
    }
    part.SetActivationState(data.State, false);
}

}  // namespace Trekmont::BuildingSystem
