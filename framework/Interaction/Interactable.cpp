/*
 * Keeps the state of one usable object and answers for its three buttons. The hover methods switch
 * the highlight, and the press methods all end in Interact, which raises the events. Two flags
 * work together: a rest sets resting and switches interaction off, so that the object can still be
 * hovered but not used, until EndCooldown undoes both. The text setters store first and then raise
 * a change event.
 */
#include "framework/Interaction/Interactable.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "framework/Interaction/MaterialChanger.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/_Core/IPlayerProfile.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Trekmont {

void Interactable::OnStart() { outlinableZumo = Owner().Get<Velmora::OutlinableZumo>(); }

// Without a profile nothing is locked. Reaching the level is enough: with an unlockLevel of 5, a
// player of level 5 passes.
bool Interactable::LevelPassed() const {
    const auto& profile = IPlayerProfile::Current;
    return !profile || profile->Level() >= unlockLevel;
}

void Interactable::SetInteractionEnabled(bool value) {
    if (m_InteractionEnabled == value) return;
    m_InteractionEnabled = value;
    onInteractionEnabledChanged(value);
}

InteractButton Interactable::Button(int index) const {
    switch (index) {
        case 0:
            return {hasFirstButton,        interactInputType, interactDelayFirstButton,
                    Engine::KeyCode::None, m_InteractionText, m_Description};
        case 1:
            return {hasSecondButton,   interactInputTypeSecondButton, interactDelaySecondButton,
                    interactKeySecond, m_InteractionTextSecondButton, m_DescriptionSecondButton};
        default:
            return {hasThirdButton,         interactInputTypeThirdButton, interactDelayThirdButton,
                    interactKeyThirdButton, m_InteractionTextThirdButton, m_DescriptionThirdButton};
    }
}

void Interactable::SetInteractionText(Engine::Wording text) {
    m_InteractionText = std::move(text);
    onDescriptionTextChanged();  // listeners read both texts
}

void Interactable::SetDescriptionText(Engine::Wording text) {
    m_Description = std::move(text);
    onDescriptionTextChanged();
}

void Interactable::SetDescriptionTextSecondButton(Engine::Wording text) {
    m_DescriptionSecondButton = std::move(text);
    onDescriptionTextChangedSecondButton();
}

void Interactable::SetDescriptionTextThirdButton(Engine::Wording text) {
    m_DescriptionThirdButton = std::move(text);
    onDescriptionTextChangedThirdButton();
}

bool Interactable::IsLevelRequired() {
    if (LevelPassed()) return true;
    UISystem::MessageDisplayerUI::PushMessageByStringMessage({"General2", "Level insufficient"}, true);
    DisableActiveInteractable();
    return false;
}

void Interactable::DisableActiveInteractable() { StartSequence(Cooldown()); }

Engine::Sequence Interactable::Cooldown() {
    constexpr float Moment = 0.07f;  // and not so many frames, or a slow machine would lose the second of two taps
    // Set before interaction goes off, so that listeners of that change find the object on
    // cooldown and not simply switched off.
    resting = true;
    SetInteractionEnabled(false);
    co_await Engine::RealSeconds(Moment);
    EndCooldown();
}

// The flag is cleared as it is read, so the object is switched on again just once, whether the
// wait or OnDisable gets here first.
void Interactable::EndCooldown() {
    if (std::exchange(resting, false)) SetInteractionEnabled(true);
}

/// Rest() wouldn't end it any more: the sequences of a switched-off object stop.
void Interactable::OnDisable() { EndCooldown(); }

void Interactable::OnHoverStart(ICharacter&) {
    if (!m_InteractionEnabled && !resting) return;
    if (m_MaterialChanger) m_MaterialChanger->SetMaterialWithEffects();
    if (outlinableZumo) outlinableZumo->ActiveOutline(false);
    m_HoverActive = true;
}

void Interactable::OnHoverEnd(ICharacter&) {
    if (m_MaterialChanger) m_MaterialChanger->SetDefaultMaterial();
    if (outlinableZumo) outlinableZumo->DisableOutline();
    m_HoverActive = false;
}

void Interactable::Interact(const Engine::Event<>& interacted, ICharacter& character) {
    if (!m_InteractionEnabled) return;
    // The button's own event comes before the shared one. The check above isn't repeated between
    // them, so a listener that switches the object off doesn't hold back m_OnInteractCallback.
    interacted();
    m_OnInteractCallback(character);
}

}  // namespace Trekmont
