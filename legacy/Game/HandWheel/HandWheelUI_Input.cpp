#include "legacy/Game/HandWheel/HandWheelUI_Input.h"

#include <algorithm>
#include <utility>

#include "engine/scene/Template.h"

namespace Hollwick {

void HandWheelUI_Input::Choose(HandTool tool) {
    const auto before = Held();
    CloseAll();
    const auto found = std::ranges::find(tools, tool, &HandToolInfo::tool);
    if (tool == before || found == tools.end()) return;
    if (found->hand) held = &*found;
    OnTaken(&*found);
    Of(tool).opens();
}

void HandWheelUI_Input::CloseAll() {
    if (!held) return;
    const auto tool = std::exchange(held, nullptr)->tool;
    OnTaken(nullptr);
    Of(tool).closes();
}

}  // namespace Hollwick
