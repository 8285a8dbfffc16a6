/*
 * Keeps track of the tool in the player's hand and announces changes. Choose puts the old tool
 * away through CloseAll before it takes the new one, so closing notices go out ahead of opening
 * ones. Choosing the treasure tool raises the notice that GetShowMapUI listens to, and that opens
 * the map with the way to the nearest uncollected Dollar.
 */
#include "legacy/Game/HandWheel/HandWheelUI_Input.h"

#include <algorithm>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/City/Dollar.h"
#include "legacy/Game/NavigationMap/NavigationMap.h"
#include "legacy/Game/Rycle/Trash.h"

namespace Hollwick {

void HandWheelUI_Input::OnEnable() { WhileEnabled(OnTreasureUIButtonSelected, this, &HandWheelUI_Input::GetShowMapUI); }

void HandWheelUI_Input::GetShowMapUI() {
    auto treasures = Engine::Scenes::FindAll<Dollar>();
    std::erase_if(treasures, [](const auto* money) { return money->IsCollected(); });
    const auto here = Trekmont::Player::LocalPlayer()->Owner().Position();
    const auto nearest = std::ranges::min_element(
        treasures, {}, [here](const auto* money) { return glm::distance(money->Owner().Position(), here); });
    if (nearest == treasures.end()) {
        Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"TownMap", "No treasure left"}, false);
        return;
    }
    auto& map = *NavigationMap::Instance;
    map.LeadTo((*nearest)->Owner().Position());
    map.Open();
}

void HandWheelUI_Input::Choose(HandTool tool) {
    // Must be read before CloseAll clears held, or choosing the current tool would take it again
    // instead of putting it away.
    const auto before = Trash::Held ? HandTool::None : Held();
    CloseAll();
    const auto found = std::ranges::find(tools, tool, &HandToolInfo::tool);
    const bool isPutAway = tool == before && tool != HandTool::Expression;  // waving can simply be repeated
    if (isPutAway || found == tools.end()) return;
    // A tool without hand set is announced but not remembered, so it gets no closing notice later.
    if (found->hand) held = &*found;
    OnTaken(&*found);
    Of(tool).opens();
}

void HandWheelUI_Input::CloseAll() {
    if (!held) return;
    // held is already empty when the notices go out, so a listener that asks Held() gets None.
    const auto tool = std::exchange(held, nullptr)->tool;
    OnTaken(nullptr);
    Of(tool).closes();
}

}  // namespace Hollwick
