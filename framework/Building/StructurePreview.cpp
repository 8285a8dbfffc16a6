/*
 * Applies previews and material requirements to a whole structure, working from the manager's part
 * list. The manager's events register and unregister parts as they come and go, while
 * EnablePreview registers those already there. Each finished piece becomes Placed by itself, so
 * placed and unfinished parts can stand in one structure.
 */
#include "framework/Building/StructurePreview.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "framework/Building/Buildable.h"
#include "framework/Building/StructureManager.h"

namespace Trekmont::BuildingSystem {

StructureManager& StructurePreview::Structure() const { return *Engine::Ref(Owner().Get<StructureManager>()); }

void StructurePreview::OnWake() {
    auto& structure = Structure();
    structure.onPartAdded.Add(this, &StructurePreview::RegisterBuildable);
    structure.onPartRemoved.Add(this, &StructurePreview::UnregisterBuildable);
}

void StructurePreview::EnablePreview() {
    BuildablePreview::EnablePreview();
    for (const auto& part : Structure().Buildables()) RegisterBuildable(*part);
}

void StructurePreview::CancelPreview() {
    auto& structure = Structure();
    // A copy, because RemovePart erases from the manager's own list, which mustn't change while it
    // is walked through.
    auto unfinished = structure.Buildables();
    // Parts that need nothing or are ready leave the copy and so survive the cancelling.
    std::erase_if(unfinished, [this](const auto& part) {
        const auto* requirements = RequirementsOf(*part);
        return !requirements || IsReady(part, *requirements);
    });
    for (const auto& part : unfinished) structure.RemovePart(*part);
    if (structure.Buildables().empty()) Owner().Destroy();
    else DisablePreview();
}

bool StructurePreview::CanAddBuildMaterials() const {
    // Somebody who stands on a finished floor isn't in the way.
    return std::ranges::none_of(Structure().Buildables(), [](const auto& part) {
        return part->ActivationState() != BuildableActivationState::Placed && IsOccupied(*part);
    });
}

void StructurePreview::OnBuildComplete(Buildable& piece) {
    piece.SetActivationState(BuildableActivationState::Placed, true);
}

void StructurePreview::OnAllBuildablesComplete() { Structure().PlayBuildEffects(); }

/// In the middle of what is unfinished: that is what the builder looks at.
Engine::Vec3 StructurePreview::CalculateCenter() const {
    // With unfinished parts at x = 2 and x = 6 and a placed one at x = 10, the result is 4. When
    // nothing is unfinished, the owner's position stands in and avoids a division by zero.
    Engine::Vec3 sum{0};
    float count = 0;
    for (const auto& part : Structure().Buildables()) {
        if (part->ActivationState() == BuildableActivationState::Placed) continue;
        sum += part->Owner().Position();
        ++count;
    }
    return count > 0 ? sum / count : Owner().Position();
}

Engine::ValueList StructurePreview::SaveMembers() {
    Engine::ValueList parts;
    for (const auto& part : Structure().Buildables()) parts.push_back(SaveRequirements(*part));
    return {PreviewEnabled(), parts};
}

// Pairs requirements with parts by index, so the manager must have restored its parts first: with
// an empty list none would be loaded.
void StructurePreview::LoadMembers(const Engine::ValueList& members) {
    const auto& parts = Structure().Buildables();
    const auto& saved = members.at(1).As<Engine::ValueList>();
    for (std::size_t i = 0; i < std::min(parts.size(), saved.size()); ++i) LoadRequirements(*parts[i], saved[i]);
    // Restore raises no onPartAdded, so EnablePreview is what registers the loaded parts here.
    if (members.at(0).As<bool>()) EnablePreview();
    else DisablePreview();
}

}  // namespace Trekmont::BuildingSystem
