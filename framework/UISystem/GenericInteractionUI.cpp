/*
 * Names the thing the player looks at in a bubble near the crosshair, with a description if there
 * is one. UpdateInfo moves the subscriptions to the new thing, places the bubble and tells the
 * three on-screen buttons about it. The buttons can answer through NextInteraction, which leads to
 * NameBy, and a changed description leads there again with the same button. HideInfo undoes the
 * subscriptions and raises the end event.
 */
#include "framework/UISystem/GenericInteractionUI.h"

#include <algorithm>
#include <array>

#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "framework/Interaction/IInteractable.h"

namespace Trekmont::UISystem {

const IInteractableInfoDisplayer::Kinds GenericInteractionUI::m_InteractableTypes{typeid(IInteractable)};

namespace {

std::array<Engine::Event<>*, 3> DescriptionEvents(IInteractable& interactable) {
    return {&interactable.onDescriptionTextChanged, &interactable.onDescriptionTextChangedSecondButton,
            &interactable.onDescriptionTextChangedThirdButton};
}

}  // namespace

void GenericInteractionUI::OnEnable() { WhileEnabled(NextInteraction, this, &GenericInteractionUI::NameBy); }

void GenericInteractionUI::OnStart() {
    SetInteractionProgress(0);
    // UpdateInfo may already have run, and then its panel has to stay.
    if (!m_AttachedInteractable) m_Panel->SetActive(false);
}

void GenericInteractionUI::UpdateInfo(IInteractable& interactable) {
    // Also needed when the same thing comes again: its events would otherwise call Read twice.
    Detach();
    m_AttachedInteractable = interactable;
    for (auto* event : DescriptionEvents(interactable)) event->Add(this, &GenericInteractionUI::Read);
    PlaceBubble(interactable);
    // Has to come before the three events below, or it would overwrite the choice that a listener
    // makes while they are raised.
    NameBy(0);  // until a button on the screen says which one comes next
    ShowHideFirstButtonGenericInteraction(interactable);
    ShowHideSecondButtonGenericInteraction(interactable);
    ShowHideThirdButtonGenericInteraction(interactable);
}

void GenericInteractionUI::NameBy(int button) {
    if (!m_AttachedInteractable) return;
    m_Next = button;
    OnDescriptionChanged();
    const auto next = m_AttachedInteractable->Button(button), first = m_AttachedInteractable->Button(0);
    // A button that can't be used now is still named when there is a reason to show, as on a closed door.
    const bool explains = !next.offered && !first.description.IsEmpty();
    // If button 1 isn't offered but button 0 has a description, the name is that of button 0.
    // Without that description the panel is hidden.
    const auto& name = explains ? first.text : next.text;
    m_Panel->SetActive((next.offered || explains) && !name.IsEmpty());
    m_InteractableNameText->SetText(name);
}

/// Above the crosshair; below it for people, whose faces should stay visible.
void GenericInteractionUI::PlaceBubble(const IInteractable& interactable) {
    constexpr float FromCrosshair = 42;
    const bool isPerson = interactable.Object().GetInChildren<Engine::Animator>() != nullptr;
    m_Bubble->At({0.5f, 0.5f}, {0, isPerson ? -FromCrosshair : FromCrosshair});
    // The pivot lies on the edge next to the crosshair, so a bubble made taller by its description
    // grows away from it.
    m_Bubble->pivot = {0.5f, isPerson ? 1.0f : 0.0f};
}

void GenericInteractionUI::SetInteractionProgress(float interactProgress) {
    m_InteractProgressImg->fillAmount = interactProgress;
}

void GenericInteractionUI::HideInfo() {
    Detach();
    m_Panel->SetActive(false);
    GenericInteractionEnd();
}

void GenericInteractionUI::Detach() {
    if (!m_AttachedInteractable) return;
    for (auto* event : DescriptionEvents(*m_AttachedInteractable)) event->Remove(this, &GenericInteractionUI::Read);
    m_AttachedInteractable = nullptr;
}

void GenericInteractionUI::OnDescriptionChanged() {
    // The first button's is about the thing itself, too.
    const auto next = m_AttachedInteractable->Button(m_Next), first = m_AttachedInteractable->Button(0);
    const auto& description = next.offered && !next.description.IsEmpty() ? next.description : first.description;
    m_DescriptionText->SetText(description);
    m_DescriptionText->Owner().SetActive(!description.IsEmpty());
    constexpr float Least = 66, Name = 46;
    // A text 30 high gives 46 + 30 = 76; one 10 high would give 56, and is raised to 66.
    m_Bubble->size.y = std::max(Least, Name + m_DescriptionText->PreferredSize().y);
}

}  // namespace Trekmont::UISystem
