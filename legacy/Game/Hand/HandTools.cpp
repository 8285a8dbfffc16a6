#include "legacy/Game/Hand/HandTools.h"

#include "engine/scene/Template.h"
#include "framework/Input/Focus.h"
#include "framework/Wieldables/IWieldable.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "legacy/Game/HandWheel/HandWheelUI_Input.h"

namespace Hollwick {

using Trekmont::Focus;
using Trekmont::IWieldablesController;

void HandTools::OnEnable() { WhileEnabled(HandWheelUI_Input::OnTaken, this, &HandTools::Take); }

bool HandTools::IsFree() {
    return !Focus::Current->Hidden().crosshair && Focus::Current->Occupation() == Focus::Mode::Normal;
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
