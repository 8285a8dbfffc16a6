#include "legacy/Game/Hand/HiHand.h"

#include "legacy/Game/HandWheel/HandWheelUI_Input.h"

namespace Hollwick {

void HiHand::OnEquip() {
    Wieldable::OnEquip();
    Announce("On Wave");
    After(waveSeconds, [this] {
        auto& tools = *HandWheelUI_Input::Instance;
        if (IsVisible() && tools.Held() == HandTool::Expression) tools.CloseAll();
    });
}

}  // namespace Hollwick
