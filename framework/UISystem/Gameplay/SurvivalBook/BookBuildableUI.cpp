/*
 * Builds a chapter's list of slots and starts building from it. OnAttachment gathers the pieces
 * first and makes the slots afterwards, so that duplicates can be dropped across both sources.
 * Slots made here and those placed by hand all report to StartBuilding.
 */
#include "framework/UISystem/Gameplay/SurvivalBook/BookBuildableUI.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Building/Buildable.h"
#include "framework/Building/IBuildingController.h"
#include "framework/UISystem/Gameplay/SurvivalBook/BuildableSlotUI.h"
#include "framework/UISystem/RightToLeftMirror.h"
#include "framework/Wieldables/IWieldableSurvivalBookHandler.h"

namespace Trekmont::UISystem {

void BookBuildableUI::OnAttachment() {
    const auto* category = PlaceableDatabase::GetCategory(m_BuildableCategory);
    if (!category) return Engine::Log::Error("The category '" + m_BuildableCategory + "' doesn't exist.");
    std::vector<const Engine::Template*> pieces;
    const auto list = [&pieces](const Engine::Template* piece) {
        // Skips missing pieces, those without a Buildable, and repeats: a category with A and B
        // and custom pieces B and C give A, B, C. AddSlot relies on this, as DisplayBuildable uses
        // the Buildable without a check.
        const bool isBuilt = piece && piece->Prototype().Get<BuildingSystem::Buildable>();
        if (isBuilt && std::ranges::count(pieces, piece) == 0) pieces.push_back(piece);
    };
    for (const auto* piece : category->Placeables) list(piece);
    for (const auto& reference : m_CustomBuildables) list(reference.GetPlaceable());
    for (const auto* piece : pieces) AddSlot(*piece);
    for (const auto& slot : m_CustomSlots) slot->onClick.Add(this, &BookBuildableUI::StartBuilding);
}

void BookBuildableUI::AddSlot(const Engine::Template& piece) {
    auto& slot = *RightToLeftMirror::Make(*m_Template, *m_TemplateSpawnRect).Get<BuildableSlotUI>();
    slot.DisplayBuildable(piece);
    slot.onClick.Add(this, &BookBuildableUI::StartBuilding);
}

void BookBuildableUI::StartBuilding(const Engine::Template& piece) {
    auto& book = Module<IWieldableSurvivalBookHandler>();
    book.ToggleInspection();
    // The toggle may not have closed the book; building starts only once it has.
    if (!book.InspectionActive()) Module<IBuildingController>().StartBuilding(&piece);
}

}  // namespace Trekmont::UISystem
