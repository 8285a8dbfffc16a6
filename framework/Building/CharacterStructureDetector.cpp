/*
 * Finds the unfinished piece the character most likely means and reports it through
 * onStructureChanged. A scan runs when the character has moved or turned, when something was
 * placed, and when the hovered object changes. Each preview is scored by its angle from the eyes
 * and the smallest wins; those that IsAhead turns down get 360, which is never accepted.
 */
#include "framework/Building/CharacterStructureDetector.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "framework/Building/Buildable.h"
#include "framework/Building/BuildablePreview.h"
#include "framework/Building/IBuildingController.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractionHandler.h"

namespace Trekmont::BuildingSystem {

using Engine::Vec2;
using Engine::Vec3;

void CharacterStructureDetector::OnInitialized() {
    // OnLateFrame reads the look handler unchecked, so the character must have one. The building
    // controller and the interaction handler may be absent.
    m_LookHandler = GetModule<ILookHandler>();
    auto* building = Owner().Get<IBuildingController>();
    if (building) building->onObjectPlaced.Add(this, &CharacterStructureDetector::UpdateDetection);
    m_Interaction = GetModule<IInteractionHandler>();
    if (m_Interaction) m_Interaction->onHoverInfoChanged.Add(this, [this](const auto&) { UpdateDetection(); });
}

void CharacterStructureDetector::OnLateFrame() {
    if (!IsInitialized()) return;
    const Vec3 place = Character()->Object().Position();
    const Vec2 look = m_LookHandler->LookAngle();
    if (Engine::Approximately(place, m_LastPlayerPosition) &&
        Engine::Approximately(Vec3(look, 0), Vec3(m_LastPlayerLookAngle, 0))) {
        return;
    }
    m_LastPlayerPosition = place;
    m_LastPlayerLookAngle = look;
    UpdateDetection();
}

bool CharacterStructureDetector::IsAhead(const BuildablePreview& preview) const {
    if (preview.buildable && preview.buildable->playerCannotBuild_AccessByScript) return false;
    constexpr float InsideRadius = 1;  // in the middle of a cabin, its walls are on all sides
    const auto isAhead = [this, &character = Character()->Object()](Vec3 place, float always) {
        Vec3 way = place - character.Position();
        way.y = 0;  // a roof is as near as the wall below it
        const float distance = glm::length(way);
        // With the default limits, a centre 0.8 away counts in any direction, one 3 away must lie
        // within 60 degrees of where the character faces, and one 5 away fails. Unfinished places
        // pass 0 for the inner radius, so they are always tested for direction.
        return distance < m_MaxDetectionDistance &&
               (distance < always || Engine::Angle(character.Forward(), way) < m_MaxDetectionAngle);
    };
    return isAhead(preview.PreviewCenter(), InsideRadius) ||
           preview.IsAimedAt(*Character()->ViewTransform(), m_MaxDetectionDistance) ||
           std::ranges::any_of(preview.UnfinishedPlaces(), [&](Vec3 place) { return isAhead(place, 0); });
}

void CharacterStructureDetector::UpdateDetection() {
    constexpr float Behind = 360, InPicture = 60;
    const auto& previews = *BuildablePreview::AllPreviewsInScene;
    const auto hover = m_Interaction ? m_Interaction->Hover() : nullptr;
    const bool meansOther = hover && hover->IsInteractable();  // he looks at a bed, say, and not at the wall above it
    const auto aside = [this, &eyes = *Character()->ViewTransform()](const auto& one) {
        return one && IsAhead(*one) ? one->AngleFrom(eyes) : Behind;
    };
    const auto nearest = std::ranges::min_element(previews, {}, aside);
    // The end test comes first because the list may be empty. While something usable is hovered, a
    // preview 40 degrees aside is still taken and one at 70 is not; otherwise both are.
    const bool isAhead = nearest != previews.end() && aside(*nearest) < (meansOther ? InPicture : Behind);
    SetStructureInView(isAhead ? nearest->Get() : nullptr);
}

void CharacterStructureDetector::SetStructureInView(BuildablePreview* preview) {
    m_StructureInView = preview;
    onStructureChanged(preview);
}

void CharacterStructureDetector::CancelStructureInView() {
    if (!m_StructureInView) return;
    // It may have been finished while the character stood still.
    if (m_StructureInView->PreviewEnabled()) m_StructureInView->CancelPreview();
    // Listeners are told at once that nothing is in view, without waiting for the character to
    // move.
    SetStructureInView(nullptr);
}

}  // namespace Trekmont::BuildingSystem
