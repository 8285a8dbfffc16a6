#include "legacy/Game/Hand/HandTools.h"

#include "engine/scene/Template.h"
#include "framework/Input/Focus.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/Wieldables/Wieldable.h"

namespace Hollwick {

using Trekmont::Focus;
using Trekmont::IWieldablesController;

void HandTools::OnEnable() {
    for (auto& tool : tools) {
        WhileEnabled(*tool.opens, [this, &tool] { Take(tool); });
        WhileEnabled(*tool.closes, [this] { wanted = nullptr; });
    }
}

bool HandTools::IsFree() {
    return !Focus::Current->Hidden().crosshair && Focus::Current->Occupation() == Focus::Mode::Normal;
}

void HandTools::Take(Tool& tool) {
    if (!tool.made) tool.made = GetModule<IWieldablesController>()->SpawnWieldable(*tool.prefab);
    wanted = tool.made;
}

void HandTools::OnFrame() {
    auto& hands = *GetModule<IWieldablesController>();
    auto* next = IsFree() ? wanted.Get() : nullptr;
    if (hands.ActiveWieldable() != next && !hands.IsEquipping()) hands.TryEquipWieldable(next, 1);
}

}  // namespace Hollwick
