#include "legacy/Game/Hand/HandTools.h"

#include "engine/scene/Template.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/Wieldables/Wieldable.h"
#include "legacy/Game/HandWheel/HandWheelUI_Input.h"
#include "store/Game/Input/InputManager.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Trekmont::IWieldablesController;
using Velmora::EventManager;
using Velmora::Inputs::InputManager;
using Velmora::Inputs::PlayerActionType;

void HandTools::OnEnable() {
    WhileEnabled(HandWheelUI_Input::OnTaken, this, &HandTools::Take);
    WhileEnabled(EventManager::CloseCrosshairUIEvent, [this] { isSeated = true; });
    WhileEnabled(EventManager::ActiveCrosshairUIEvent, [this] { isSeated = false; });
    WhileEnabled(InputManager::Instance->OnPlayerInputBlockChanged, [this](PlayerActionType type) {
        if (type != PlayerActionType::Pause) isLoaded = type != PlayerActionType::Normal;
    });
}

void HandTools::Take(const HandToolInfo* tool) {
    wanted = nullptr;
    if (!tool || !tool->hand) return;
    auto& hand = made[tool->tool];
    if (!hand) hand = GetModule<IWieldablesController>()->SpawnWieldable(*tool->hand);
    wanted = hand;
}

void HandTools::OnFrame() {
    auto& hands = *GetModule<IWieldablesController>();
    auto* next = IsFree() ? wanted.Get() : nullptr;
    if (hands.ActiveWieldable() != next && !hands.IsEquipping()) hands.TryEquipWieldable(next, 1);
}

}  // namespace Hollwick
