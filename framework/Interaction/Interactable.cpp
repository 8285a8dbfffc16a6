#include "framework/Interaction/Interactable.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "framework/Interaction/MaterialChanger.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/_Core/IPlayerProfile.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Trekmont {

void Interactable::OnStart() { outlinableZumo = Owner().Get<Velmora::OutlinableZumo>(); }

bool Interactable::LevelPassed() const {
    const auto& profile = IPlayerProfile::Current;
    return !profile || profile->Level() >= unlockLevel;
}

void Interactable::SetInteractionEnabled(bool value) {
    if (m_InteractionEnabled == value) return;
    m_InteractionEnabled = value;
    onInteractionEnabledChanged(value);
}

void Interactable::SetDescriptionText(Engine::Wording text, int button) {
    buttons.at(button).description = std::move(text);
    onDescriptionTextChanged(button);
}

bool Interactable::IsLevelRequired() {
    if (LevelPassed()) return true;
    UISystem::MessageDisplayerUI::PushMessageByStringMessage({"General2", "Level insufficient"}, true);
    DisableActiveInteractable();
    return false;
}

void Interactable::DisableActiveInteractable() { StartSequence(Rest()); }

Engine::Sequence Interactable::Rest() {
    resting = true;
    SetInteractionEnabled(false);
    co_await Engine::Frames(4);
    EndRest();
}

void Interactable::EndRest() {
    if (std::exchange(resting, false)) SetInteractionEnabled(true);
}

/// Nobody would wake it any more: a switched-off object's sequences end.
void Interactable::OnDisable() { EndRest(); }

void Interactable::OnHoverStart(ICharacter&) {
    if (!m_InteractionEnabled) return;
    if (m_MaterialChanger) m_MaterialChanger->SetMaterialWithEffects();
    if (outlinableZumo) outlinableZumo->ActiveOutline(false);
    m_HoverActive = true;
}

void Interactable::OnHoverEnd(ICharacter&) {
    if (m_MaterialChanger) m_MaterialChanger->SetDefaultMaterial();
    if (outlinableZumo) outlinableZumo->DisableOutline();
    m_HoverActive = false;
}

void Interactable::Interact(int button, ICharacter& character) {
    if (!m_InteractionEnabled) return;
    onInteracted(button);
    m_OnInteractCallback(character);
}

}  // namespace Trekmont
