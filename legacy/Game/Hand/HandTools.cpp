#include "legacy/Game/Hand/HandTools.h"

#include "engine/scene/Template.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/Wieldables/Wieldable.h"

namespace Hollwick {

using Trekmont::IWieldablesController;

void HandTools::OnEnable() {
    for (auto& tool : tools) {
        WhileEnabled(*tool.opens, [this, &tool] { Take(tool); });
        WhileEnabled(*tool.closes, [this] { wanted = nullptr; });
    }
}

void HandTools::Take(Tool& tool) {
    if (!tool.made) tool.made = GetModule<IWieldablesController>()->SpawnWieldable(*tool.prefab);
    wanted = tool.made;
}

void HandTools::OnFrame() {
    auto& hands = *GetModule<IWieldablesController>();
    if (hands.ActiveWieldable() != wanted.Get() && !hands.IsEquipping()) hands.TryEquipWieldable(wanted.Get(), 1);
}

}  // namespace Hollwick
