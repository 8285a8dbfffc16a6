/*
 * Shows a buildable piece with its needs, and reports when it is chosen. DisplayBuildable
 * remembers the piece and fills the labels, then UpdateRequirementsUI shows either materials or a
 * price in the same lines. Both kinds of pointer input end in Choose, which raises onClick with
 * the remembered piece.
 */
#include "framework/UISystem/Gameplay/SurvivalBook/BuildableSlotUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/Ui.h"
#include "framework/Building/Buildable.h"
#include "framework/UISystem/Gameplay/Crafting/RequirementUI.h"

namespace Trekmont::UISystem {

void BuildableSlotUI::DisplayBuildable(const Engine::Template& piece) {
    m_Buildable = &piece;
    // The piece must have a Buildable; there is no check here.
    const auto& shown = *piece.Prototype().Get<BuildingSystem::Buildable>();
    Owner().name = "build " + shown.m_PlaceableName;
    m_BuildableName->SetText(shown.PlaceableName());
    m_BuildableDescription->SetText(shown.PlaceableDescription());
    m_BuildableIcon->texture = shown.m_PlaceableIcon;
    UpdateRequirementsUI();
}

void BuildableSlotUI::UpdateRequirementsUI() {
    if (!m_Buildable) return;
    const auto& shown = *m_Buildable->Prototype().Get<BuildingSystem::Buildable>();
    if (shown.requirementMoney) return ShowPrice(shown.buyPrice);
    const auto& needed = shown.m_BuildRequirements;
    for (std::size_t i = 0; i < m_Requirements.size(); ++i) {
        m_Requirements[i]->Owner().SetActive(i < needed.size());
        const auto* material = i < needed.size() ? needed[i].m_BuildMaterial.GetMaterial() : nullptr;
        if (!material) continue;
        m_Requirements[i]->Display(material->m_Icon, "x" + std::to_string(needed[i].m_RequiredAmount));
        m_Requirements[i]->m_Amount->colour = m_RequirementsColor;
    }
}

void BuildableSlotUI::ShowPrice(int price) {
    if (m_Requirements.empty()) return;
    // A price takes one line, so the first is used and the others are hidden.
    for (const auto& line : m_Requirements) line->Owner().SetActive(line == m_Requirements.front());
    auto& line = *m_Requirements.front();
    line.Display("coin", Engine::FormatNumber(price, "#,##0"));
    line.m_Icon->colour = Engine::Theme::GetColour("accentEdge");  // materials have colours of their own
}

void BuildableSlotUI::OnPointerDown(Engine::PointerEvent& event) {
    SlotUI::OnPointerDown(event);
    // The two handlers split the pointers between them, 0 and below here and the rest in
    // OnPointerClick, so that one tap doesn't choose twice.
    if (event.pointer <= 0) Choose();
}

void BuildableSlotUI::OnPointerClick(Engine::PointerEvent& event) {
    if (event.pointer > 0) Choose();
}

void BuildableSlotUI::Choose() {
    if (m_Buildable && IsInteractable()) onClick(*m_Buildable);
}

}  // namespace Trekmont::UISystem
