/*
 * Turns presses of three on-screen buttons into click events for the target the player looks at.
 * Hover events fill an entry of interactions with target and key; Press, LetGo and OnFrame then
 * work on that entry, so that a press acts at once, on release or repeatedly. OnLateFrame compares
 * what the target offers now with what is shown, and announces which button comes next. An entry
 * outlives the end of hovering, which lets a held button go on repeating.
 */
#include "store/UI/KeyboardUI/InteractionKeys.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/Interaction/IInteractable.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/UISystem/GenericInteractionEvents.h"
#include "framework/World/WorldEvents.h"
#include "framework/_Core/Player.h"
#include "store/UI/KeyboardUI/ActionKeys.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Trekmont::UISystem {

using Engine::Wording;

namespace {

// Has the same order as interactions, so index i means the same button in both.
const std::array<const Engine::Event<>*, 3> InteractClicks{&KeyboardEvents::OnInteractFirstButtonClick,
                                                           &KeyboardEvents::OnInteractSecondButtonClick,
                                                           &KeyboardEvents::OnInteractThirdButtonClick};

}  // namespace

void InteractionKeys::OnStart() {
    interactButtonFirst->OnDown.Add(this, &InteractionKeys::InteractFirstButtonDownClick);
    interactButtonSecond->OnDown.Add(this, &InteractionKeys::InteractSecondButtonDownClick);
    interactButtonThird->OnDown.Add(this, &InteractionKeys::InteractThirdButtonDownClick);
    interactButtonFirst->OnUp.Add(this, &InteractionKeys::InteractFirstButtonUp);
    interactButtonSecond->OnUp.Add(this, &InteractionKeys::InteractSecondButtonUp);
    interactButtonThird->OnUp.Add(this, &InteractionKeys::InteractThirdButtonUp);
}

void InteractionKeys::OnEnable() {
    using Generic = GenericInteractionEvents;
    WhileEnabled(Generic::ShowHideFirstButtonGenericInteraction, this, &InteractionKeys::GenericInteractionFirstButton);
    WhileEnabled(Generic::ShowHideSecondButtonGenericInteraction, this,
                 &InteractionKeys::GenericInteractionSecondButton);
    WhileEnabled(Generic::ShowHideThirdButtonGenericInteraction, this, &InteractionKeys::GenericInteractionThirdButton);
    WhileEnabled(Generic::GenericInteractionStart, this, &InteractionKeys::GenericInteractStart);
    WhileEnabled(Generic::GenericInteractionEnd, this, &InteractionKeys::GenericInteractEnd);
}

// --- pressing -----------------------------------------------------------------------------------------------------

void InteractionKeys::Press(std::size_t i) {
    auto& pressed = interactions[i];
    pressed.heldFor = 0;
    if (pressed.interactable) pressed.wish = pressed.interactable->Button(static_cast<int>(i)).text;
    // Only GetKeyDown acts at once. Any other press stays unused until LetGo or the first repeat
    // in OnFrame acts for it, whichever comes first.
    pressed.used =
        pressed.interactable && pressed.interactable->InteractInputType() == InteractInputTypeEnum::GetKeyDown;
    if (pressed.used) return InteractClicks[i]->Raise();
    KeepAim();
}

// The flag starts as true and is set to true again here, so a release without a new press raises
// no click.
void InteractionKeys::LetGo(std::size_t i) {
    // A tap ends before a held button starts to repeat, so it acts now.
    if (!std::exchange(interactions[i].used, true)) InteractClicks[i]->Raise();
    WorldManagement::WorldEvents::ButtonUpDisableInteractable();
}

void InteractionKeys::KeepAim() {
    const auto* player = Player::LocalPlayer();
    if (player && player->interactionHandler) player->interactionHandler->KeepHover();
}

// Goes by the entry's own target and not by hovered, so repeating survives the end of hovering.
bool InteractionKeys::Repeats(std::size_t i) const {
    const auto& pressed = interactions[i];
    return pressed.interactable && pressed.button->button->IsPressed() &&
           pressed.interactable->InteractInputType() == InteractInputTypeEnum::GetKey;
}

void InteractionKeys::OnFrame() {
    // A button that was held when hovering ended has stayed visible; this hides it once it no
    // longer repeats.
    if (!hovered) HideUnlessHeld();
    FollowKeys();
    for (std::size_t i = 0; i < interactions.size(); ++i) {
        if (!Repeats(i)) continue;
        auto& held = interactions[i];
        held.heldFor += Engine::Time::Delta();
        const auto offer = held.interactable->Button(static_cast<int>(i));
        const float delay = offer.repeatDelay;
        if (held.heldFor < delay) {
            if (!held.used) KeepAim();
            continue;
        }
        // Keeps the surplus, so the pace doesn't depend on the frame rate: with a delay of 0.25
        // and frames of 0.2, the second frame reaches 0.4, acts and leaves 0.15, and the third
        // reaches 0.35 and acts again.
        held.heldFor -= delay;
        // Set even if the text has changed since the press, so that the release doesn't trigger
        // the other action either.
        held.used = true;
        if (offer.text == held.wish) InteractClicks[i]->Raise();
    }
}

void InteractionKeys::OnLateFrame() {
    if (!hovered) return;
    FollowOffers();
    const int now = NextInteraction();
    // After a new target named is -1, which NextInteraction doesn't return, so the event is raised
    // even if the index is the same as before.
    if (std::exchange(named, now) != now) GenericInteractionEvents::NextInteraction(now);
}

int InteractionKeys::NextInteraction() const {
    constexpr int None = 3;  // for example at a register with a cashier
    const auto* underThumb = places->UnderThumb();
    int first = None;  // first possible action: nothing can be placed with empty hands
    // Counts down so that the lowest offered index wins: if 1 and 2 are offered, first becomes 2
    // and then 1.
    for (int i = 2; i >= 0; --i) {
        if (underThumb && interactions[i].button->button == underThumb) return i;
        if (hovered->Button(i).offered) first = i;
    }
    return first;
}

/// Offers change while he looks: the last piece of a pile may be gone.
void InteractionKeys::FollowOffers() {
    for (int i = 0; i < 3; ++i) {
        const bool isShown = interactions[i].button->Owner().ActiveSelf();
        // A held button whose action repeats is left alone, since ShowInteraction would hide it as
        // soon as the offer pauses.
        if (hovered->Button(i).offered != isShown && !Repeats(i)) ShowInteraction(i, *hovered);
    }
}

// --- what is offered ----------------------------------------------------------------------------------------------

void InteractionKeys::GenericInteractionFirstButton(IInteractable& interactable) {
    hovered = interactable;
    named = -1;
    ShowLevelLock(&interactable);
    ShowInteraction(0, interactable);
}

void InteractionKeys::ShowInteraction(int button, IInteractable& interactable) {
    auto& shown = interactions[button];
    auto& key = *shown.button;
    const auto offer = interactable.Button(button);
    // Only the button disappears; the entry keeps its previous target.
    if (!offer.offered) return key.SetShown(false);
    // An emptied box disappears; a player still holding its button doesn't want to take from the next one.
    if (!shown.interactable && key.button->IsPressed()) key.SetShown(false);
    // Must come after the check above, which needs to see that the previous target is gone.
    shown.interactable = interactable;
    shown.key = offer.key;
    FollowKeys();  // must come before the key is drawn
    key.SetShown(true);
    key.SetText(offer.text);
    key.SetLocked(interactable.NeedLevelForInteract() && !interactable.LevelPassed());
    places->OnLateFrame();  // the other keys have already been arranged in this frame
}

void InteractionKeys::FollowKeys() {
    for (const auto& shown : interactions) {
        if (!shown.button->button->IsPressed()) shown.button->SetKey(shown.key);
    }
}

void InteractionKeys::GenericInteractEnd() {
    // The entries keep their targets, because Repeats still needs them for a held button.
    hovered = nullptr;
    ShowLevelLock(nullptr);
    HideUnlessHeld();
}

/// Taking the first product makes the player look anew; while he holds the button, he wants the rest of the pile too.
void InteractionKeys::HideUnlessHeld() {
    for (std::size_t i = 0; i < interactions.size(); ++i) {
        if (!Repeats(i)) interactions[i].button->SetShown(false);
    }
}

void InteractionKeys::ShowLevelLock(const IInteractable* interactable) {
    const bool locked = interactable && interactable->NeedLevelForInteract() && !interactable->LevelPassed();
    needLevelForInteractText->Owner().Parent()->SetActive(locked);
    // Past this point the target can't be null, since locked requires one.
    if (!locked) return;
    const Wording interactUnlockLocalizationText("General2", "Level required for interact");
    needLevelForInteractText->SetText(interactUnlockLocalizationText + " " +
                                      std::to_string(interactable->UnlockLevel()));
}

}  // namespace Trekmont::UISystem
