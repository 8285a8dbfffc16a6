/*
 * Says a refusal when the player presses the key for using something, or for ending the day, while
 * his hands are full. Each frame it first rules out a paused game and typing, then looks for one
 * of the two presses, and only then picks the message from the current action type.
 */
#include "store/UI/KeyboardUI/FullHandsNotice.h"

#include "engine/input/Input.h"
#include "engine/ui/Widgets.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/World/WorldManager.h"
#include "framework/_Core/Player.h"
#include "store/Game/Input/InputManager.h"
#include "store/UI/Refusal.h"

namespace Velmora::UI {

using Engine::Input;
using Inputs::InputManager;
using Inputs::PlayerActionType;
using Trekmont::WorldManagement::WorldManager;

namespace {

bool WantsToUse(const InputManager& modes) {
    const auto* player = Trekmont::Player::LocalPlayer();
    return Input::WentDown(modes.GetInputKeycodeByType(Inputs::InputKeyType::ShelfAddItemButton)) && player &&
           player->interactionHandler && player->interactionHandler->IsUseBlocked();
}

bool WantsToCloseTheDay() {
    const auto* clock = WorldManager::Instance.Get();
    // Return counts only while the clock reports the end of the day.
    return Input::WentDown(Engine::KeyCode::Return) && clock &&
           clock->CurrentDayStatus() == Trekmont::WorldManagement::DayStatus::DayEnd;
}

}  // namespace

void FullHandsNotice::OnFrame() {
    const auto* modes = InputManager::Instance.Get();
    if (!modes || modes->GamePaused() || Engine::InputField::IsTyping()) return;
    if (!WantsToUse(*modes) && !WantsToCloseTheDay()) return;
    switch (modes->CurrentPlayerActionType()) {
        case PlayerActionType::Carryable:
        case PlayerActionType::PlaceableAndCarryable: return Refusal::Say("BoxInHands");
        case PlayerActionType::ProductCarrying: return Refusal::Say("GoodsInHands");
        case PlayerActionType::CarryPaintRoller:
            // The use key and the paint key may be the same; a press that also paints gets no
            // refusal.
            if (Input::WentDown(modes->GetInputKeycodeByType(Inputs::InputKeyType::PaintButton))) return;  // it paints
            return Refusal::Say("SomethingInHands");
        default: return;
    }
}

}  // namespace Velmora::UI
