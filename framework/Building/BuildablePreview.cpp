/*
 * Collects materials for unfinished pieces and finishes each once it is ready. RegisterBuildable
 * adds a piece with its needs, and TryAddBuildingMaterial gives one unit to the first piece that
 * lacks it. OnMaterialAdded then takes ready pieces off the list and, when none is left, calls
 * CompleteBuildingNew. Derived classes decide what completion does. An enabled preview stands in
 * the shared AllPreviewsInScene until DisablePreview.
 */
#include "framework/Building/BuildablePreview.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "framework/Building/Buildable.h"
#include "framework/Building/PlaceableDatabase.h"

namespace Trekmont::BuildingSystem {

bool BuildablePreview::IsRequirementMoney() const { return buildable && buildable->requirementMoney; }

void BuildablePreview::EnablePreview() {
    // Without this, a second call would list the preview twice.
    if (m_PreviewEnabled) return;
    m_PreviewEnabled = true;
    AllPreviewsInScene->emplace_back(this);
    m_PreviewCenter = CalculateCenter();
}

void BuildablePreview::DisablePreview() {
    m_PreviewEnabled = false;
    // Clears out entries whose preview is gone as well. It may run twice: on completion and again
    // in OnDestroy.
    std::erase_if(*AllPreviewsInScene, [this](const auto& known) { return !known || known == this; });
}

std::vector<Engine::Vec3> BuildablePreview::UnfinishedPlaces() const {
    std::vector<Engine::Vec3> places;
    for (const auto& [piece, requirements] : m_BuildableRequirements) {
        if (piece) places.push_back(piece->Owner().PointToWorld(piece->m_LocalBounds.Centre()));
    }
    return places;
}

bool BuildablePreview::IsAimedAt(const Engine::SceneObject& eyes, float reach) const {
    return std::ranges::any_of(m_BuildableRequirements,
                               [&](const auto& entry) { return entry.first && entry.first->IsAimedAt(eyes, reach); });
}

float BuildablePreview::AngleFrom(const Engine::SceneObject& eyes) const {
    // Stays at 180, directly behind, when no piece is left.
    float nearest = 180;
    for (const auto place : UnfinishedPlaces()) {
        nearest = std::min(nearest, Engine::Angle(eyes.Forward(), place - eyes.Position()));
    }
    return nearest;
}

void BuildablePreview::CompleteBuildingNew() {
    // Listeners of onBuildCompleted come last, when the preview is already off the shared list.
    OnAllBuildablesComplete();
    DisablePreview();
    onBuildCompleted();
}

// --- what is still missing ------------------------------------------------------------------------------------

void BuildablePreview::RegisterBuildable(Buildable& piece) {
    if (piece.ActivationState() == BuildableActivationState::Placed) return;
    // A piece that is registered again becomes the current one, but keeps the materials it has.
    buildable = piece;
    if (RequirementsOf(piece)) return;
    const auto& needed = piece.m_BuildRequirements;
    m_BuildableRequirements.emplace_back(piece, Requirements(needed.begin(), needed.end()));
    m_PreviewCenter = CalculateCenter();
}

void BuildablePreview::UnregisterBuildable(Buildable& piece) {
    std::erase_if(m_BuildableRequirements, [&](const auto& entry) { return entry.first == &piece; });
}

// The result points into m_BuildableRequirements, so don't hold it while pieces are added or
// removed.
BuildablePreview::Requirements* BuildablePreview::RequirementsOf(const Buildable& piece) {
    for (auto& [known, requirements] : m_BuildableRequirements) {
        if (known == &piece) return &requirements;
    }
    return nullptr;
}

bool BuildablePreview::IsReady(const Engine::Ref<Buildable>& piece, const Requirements& requirements) {
    // A piece that needs no materials passes the first test at once, but still waits for its
    // support.
    return std::ranges::all_of(requirements, &BuildRequirement::IsCompleted) && !(piece && piece->WaitsForItsSupport());
}

BuildablePreview::Requirements BuildablePreview::GetAllBuildRequirements() const {
    Requirements all;
    for (const auto& [piece, requirements] : m_BuildableRequirements) {
        for (const auto& one : requirements) {
            const auto same = std::ranges::find(all, one.BuildingMaterialId(), &BuildRequirement::BuildingMaterialId);
            if (same == all.end()) {
                all.push_back(one);
                continue;
            }
            // The need must grow first, as the held amount is clamped to it. Adding 5 of 5 to 10
            // of 10 gives 15 of 15; the other way round, 15 would be cut to 10.
            same->SetRequiredAmount(same->RequiredAmount() + one.RequiredAmount());
            same->SetCurrentAmount(same->CurrentAmount() + one.CurrentAmount());
        }
    }
    return all;
}

bool BuildablePreview::TryAddBuildingMaterial(const BuildingMaterialInfo& matInfo) {
    if (!CanAddBuildMaterials()) return false;
    for (auto& [piece, requirements] : m_BuildableRequirements) {
        const auto needed = std::ranges::find(requirements, matInfo.m_Id, &BuildRequirement::BuildingMaterialId);
        // Goes on to the next piece, so a material that one has enough of still reaches a later
        // one that lacks it.
        if (needed == requirements.end() || needed->IsCompleted()) continue;
        needed->SetCurrentAmount(needed->CurrentAmount() + 1);
        OnMaterialAdded(matInfo);
        return true;
    }
    return false;
}

void BuildablePreview::OnMaterialAdded(const BuildingMaterialInfo& matInfo) {
    matInfo.m_UseAudio.PlayAtPosition(Owner().Position());

    auto& unfinished = m_BuildableRequirements;
    // Searches from the start each time, because erase invalidates iterators and a finished piece
    // may be what an earlier one rests on.
    const auto findReady = [&] {
        return std::ranges::find_if(unfinished, [](const auto& entry) { return IsReady(entry.first, entry.second); });
    };
    // One by one: others may have waited for it.
    for (auto ready = findReady(); ready != unfinished.end(); ready = findReady()) {
        // Copied, since erase removes the entry it comes from.
        const auto piece = ready->first;
        unfinished.erase(ready);
        if (piece) OnBuildComplete(*piece);
    }
    if (UnfinishedPieces() > 0) buildable = m_BuildableRequirements.back().first;
    m_PreviewCenter = CalculateCenter();
    // Listeners hear of the last material before completion, and may find no unfinished pieces by
    // then.
    onMaterialAdded(*this);
    if (UnfinishedPieces() == 0) CompleteBuildingNew();
}

bool BuildablePreview::IsOccupied(const Buildable& piece) {
    return !piece.m_LiesUnderfoot && !piece.Overlaps(PlaceableDatabase::GetCharacterMask()).empty();
}

// --- saving ---------------------------------------------------------------------------------------------------

Engine::Value BuildablePreview::SaveRequirements(const Buildable& piece) {
    const auto* requirements = RequirementsOf(piece);
    // LoadRequirements ignores this empty value, so the piece isn't registered again on its
    // account.
    if (!requirements) return {};
    Engine::ValueList saved;
    for (const auto& one : *requirements) saved.emplace_back(std::make_shared<BuildRequirement>(one));
    return saved;
}

void BuildablePreview::LoadRequirements(Buildable& piece, const Engine::Value& saved) {
    if (!saved.Is<Engine::ValueList>()) return;
    Requirements loaded;
    for (const auto& one : saved.As<Engine::ValueList>()) {
        if (const auto requirement = one.AsRecord<BuildRequirement>()) loaded.push_back(*requirement);
    }
    // Registering makes the entry, with the authored needs and nothing held, and the saved list
    // then replaces them. For a piece that is Placed it adds no entry.
    RegisterBuildable(piece);
    if (auto* requirements = RequirementsOf(piece)) *requirements = std::move(loaded);
}

}  // namespace Trekmont::BuildingSystem
