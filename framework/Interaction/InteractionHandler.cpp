/*
 * Turns the player's view into hover changes, and key presses into uses. LookAhead saves the
 * current hover as the last one, Detect searches along the view and keeps or replaces it, and
 * UpdateHovering compares the two pointers to tell the objects and the listeners. A press goes
 * through TakeHovered, which fixes the target, and then acts at once or runs Hold. A change of
 * mode or a pause first lets go of the hover and of running holds.
 */
#include "framework/Interaction/InteractionHandler.h"

#include <utility>

#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Input/KeyboardEvents.h"
#include "framework/Input/PlayerActionType.h"
#include "framework/Interaction/AimFinder.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractable.h"
#include "framework/_Core/IPauseHandler.h"

namespace Trekmont {

using Velmora::Inputs::PlayerActionType;

namespace {

// Gives the flags that an object's type has to fit into. ProductCarrying gives 4 | 16 | 32 = 52,
// while None lets nothing be looked at in that mode.
InteractionType UsableDuring(PlayerActionType type) {
    using enum InteractionType;
    switch (type) {
        case PlayerActionType::Buildable:
        case PlayerActionType::Carryable: return Door;
        case PlayerActionType::ManageCashRegister:
        case PlayerActionType::Pause: return None;
        case PlayerActionType::ProductCarrying: return Collectable | Trash | StorageBox;
        case PlayerActionType::CarryPaintRoller: return Paintable;
        case PlayerActionType::PlaceableAndCarryable: return Collectable | Trash;
        default: return Default;
    }
}

}  // namespace

void InteractionHandler::OnInitialized() {
    startRayDistance = m_RaycastDistance;
    if (auto* pause = GetModule<IPauseHandler>()) {
        pause->onPause.Add(this, &InteractionHandler::OnPause);
        pause->onUnpause.Add(this, &InteractionHandler::OnUnpause);
    }
}

void InteractionHandler::OnEnable() {
    WhileEnabled(KeyboardEvents::OnInteractFirstButtonClick, this, &InteractionHandler::StartInteraction);
    WhileEnabled(KeyboardEvents::OnInteractSecondButtonClick, this, &InteractionHandler::StartInteractionSecondButton);
    WhileEnabled(KeyboardEvents::OnInteractThirdButtonClick, this, &InteractionHandler::StartInteractionThirdButton);
}

void InteractionHandler::OnFrame() {
    const bool isStillThere = m_HoverInfo && m_HoverInfo->Collider && m_HoverInfo->Collider->IsActiveAndEnabled();
    // The flag is cleared first, even when the target is gone, so one call of KeepHover holds for
    // one frame at most.
    if (std::exchange(m_KeepsHover, false) && isStillThere) return;
    // A key press is for what the last frame showed, though that may pass out of sight at this very moment.
    if (!Engine::Input::AnyKeyWentDown()) LookAhead();
}

/// After a change of mode the player may go on with the same box, and this frame's picture shows that already.
void InteractionHandler::OnLateFrame() {
    if (m_HasLetGo) LookAhead();
}

void InteractionHandler::LookAhead() {
    if (!IsInitialized() || m_Paused) return;
    m_HasLetGo = false;
    m_LastHoveredInfo = m_HoverInfo;
    Detect();
    UpdateHovering();
}

void InteractionHandler::Detect() {
    const AimFinder finder{m_View->Position(),
                           Engine::Normalized(m_View->Forward()),
                           m_RaycastDistance,
                           m_RaycastRadius,
                           m_LayerMask & seenLayers,
                           m_TriggerInteraction,
                           [this](const IInteractable& thing) { return CanHover(thing); }};
    const auto hit = finder.Find(passerByInView);
    if (!hit) return LookAway();
    m_HoveredObjectDistance = hit->distance;
    // Keeps the same HoverInfo for the same collider, so UpdateHovering sees no change and doesn't
    // start the hover again.
    if (m_LastHoveredInfo && m_LastHoveredInfo->Collider == hit->collider) return;
    auto* interactable = AimFinder::InteractableOf(*hit->object);
    if (!interactable || !CanHover(*interactable)) {
        LookAway();
        // Comes after LookAway, which clears it. Marks a thing that is switched on but doesn't fit
        // the present mode.
        m_IsUseBlocked = interactable && interactable->InteractionEnabled();
        return;
    }
    m_IsUseBlocked = false;
    m_HoverInfo = std::make_shared<HoverInfo>(HoverInfo{hit->collider, interactable});
}

// A resting object counts as well, though it can't be used. Outside Normal, all bits of the type
// must be among the allowed ones. With 52 allowed, Trash passes, as 16 & ~52 is 0, and Door
// doesn't, as 2 & ~52 is 2. Type 0 is refused separately, for it would pass that test.
bool InteractionHandler::CanHover(const IInteractable& interactable) const {
    if (!interactable.InteractionEnabled() && !interactable.IsOnCooldown()) return false;
    if (currentPlayerActionType == PlayerActionType::Normal) return true;
    const int type = static_cast<int>(interactable.InteractType());
    return type != 0 && (type & ~static_cast<int>(currentInteractType)) == 0;
}

bool InteractionHandler::IsUseBlocked() const {
    if (m_IsUseBlocked || !m_HoverInfo || !m_HoverInfo->IsInteractable()) return m_IsUseBlocked;
    const auto& seen = *m_HoverInfo->Interactable;  // may be looked at, and yet offer nothing
    return !seen.HasFirstButton() && !seen.HasSecondButton() && !seen.HasThirdButton();
}

void InteractionHandler::LookAway() {
    m_IsUseBlocked = false;
    m_HoveredObjectDistance = NothingNear;
    m_HoverInfo = nullptr;
}

void InteractionHandler::UpdateHovering() {
    // Local copies hold both infos alive while objects and listeners are called below, even if one
    // of them changes the mode.
    const auto last = m_LastHoveredInfo;
    const auto current = m_HoverInfo;
    // The target is the same but can't be used any more, so the hover must end although the
    // pointers are equal.
    const bool wentOff = last == current && current && !current->IsInteractable();
    const bool isOnCooldown = current && current->Interactable && current->Interactable->IsOnCooldown();
    // True only on the look that finds the rest over: the old flag was set and the new one isn't.
    const bool hasRested = std::exchange(m_IsOnCooldown, isOnCooldown) && !isOnCooldown;
    if (last == current && hasRested && !wentOff) return SeeAnew();
    if (last == current && !wentOff) return;

    // Even when it was switched off meanwhile, or it would keep its outline.
    if (last && last->Interactable) last->Interactable->OnHoverEnd(*Character());
    if (!wentOff && current && current->IsInteractable()) current->Interactable->OnHoverStart(*Character());
    EndInteraction();
    onHoverInfoChanged(m_HoverInfo);  // a listener may have made the player look away
    if (!wentOff) return;
    LookAway();
    // With both infos empty, the next look treats the same object as a new one.
    m_LastHoveredInfo = nullptr;
}

/// Doesn't end the hover first: that is when a bin begins to rest.
void InteractionHandler::SeeAnew() {
    // The copy has the same content at a new address, so a listener that compares pointers notices
    // it.
    m_HoverInfo = std::make_shared<HoverInfo>(*m_HoverInfo);
    m_HoverInfo->Interactable->OnHoverStart(*Character());
    EndInteraction();
    onHoverInfoChanged(m_HoverInfo);
}

void InteractionHandler::StopInteractHandlerNew(PlayerActionType type) {
    currentPlayerActionType = type;
    currentInteractType = UsableDuring(type);
    // The new mode is stored first, so listeners called by LetGo already read it.
    LetGo();
    m_HasLetGo = true;
}

void InteractionHandler::SetRayDistance(float distance, Engine::LayerMask layers) {
    m_RaycastDistance = distance;
    seenLayers = layers;
}
void InteractionHandler::ResetRayDistance() { SetRayDistance(startRayDistance, Engine::AllLayers); }

void InteractionHandler::OnPause() {
    LetGo();
    m_Paused = true;
}

// Ends the hover by the usual path: with the current info as the last one and nothing in its
// place, UpdateHovering calls OnHoverEnd and passes null to the listeners. If nothing was hovered,
// both are null and it returns early.
void InteractionHandler::LetGo() {
    EndInteraction();
    m_LastHoveredInfo = std::exchange(m_HoverInfo, nullptr);
    UpdateHovering();
    m_LastHoveredInfo = nullptr;
}

void InteractionHandler::StartInteraction() {
    if (!TakeHovered() || !m_Interactable->HasFirstButton()) return;
    if (m_Interactable->HoldDuration() <= 0.01f) return Interact();
    holds.push_back(StartSequence(Hold()));
}

void InteractionHandler::StartInteractionSecondButton() {
    if (TakeHovered()) InteractSecondButton();
}

void InteractionHandler::StartInteractionThirdButton() {
    if (TakeHovered()) InteractThirdButton();
}

void InteractionHandler::InteractSecondButton() {
    const auto used = m_Interactable;
    used->OnInteractSecondButton(*Character());
    onInteract(used.Get());
}

void InteractionHandler::InteractThirdButton() {
    const auto used = m_Interactable;
    used->OnInteractThirdButton(*Character());
    onInteract(used.Get());
}

// An object at rest keeps its hover but can't be taken. On failure m_Interactable stays what it
// was.
bool InteractionHandler::TakeHovered() {
    if (!m_HoverInfo || !m_HoverInfo->Interactable || !m_HoverInfo->Interactable->InteractionEnabled()) return false;
    m_Interactable = m_HoverInfo->Interactable;
    return true;
}

void InteractionHandler::Interact() {
    const auto used = m_Interactable;
    if (!used || !used->HasFirstButton()) return;
    used->OnInteract(*Character());
    onInteract(used.Get());
}

/// A second press runs beside the first, so that repeated clicks get there, too.
Engine::Sequence InteractionHandler::Hold() {
    const float end = Engine::Time::Now() + m_Interactable->HoldDuration();
    while (m_Interactable && Engine::Time::Now() < end) {
        // Rises from 0 towards 1: in a hold of 2 seconds, after 0.5 there are 1.5 left, and 1 -
        // 1.5 / 2 = 0.25.
        SetProgress(1 - (end - Engine::Time::Now()) / m_Interactable->HoldDuration());
        co_await Engine::NextFrame();
    }
    Interact();
    // Stops the holds that still run beside this one, so several presses lead to one use, and sets
    // the progress back to 0.
    EndInteraction();
}

void InteractionHandler::EndInteraction() {
    if (!m_Interactable && holds.empty()) return;
    for (const auto hold : std::exchange(holds, {})) StopSequence(hold);
    SetProgress(0);
}

void InteractionHandler::SetProgress(float value) {
    m_InteractionProgress = value;
    onInteractProgressChanged(value);
}

}  // namespace Trekmont
