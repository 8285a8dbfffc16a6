#include "framework/UISystem/MovesMessages.h"

#include "engine/scene/SceneObject.h"
#include "framework/UISystem/PanelUI.h"

namespace Trekmont::UISystem {

void MovesMessages::OnEnable() {
    const auto follow = [this](bool shown) { hold = shown ? MessagePlace::Take(spot) : nullptr; };
    auto* panel = Owner().Get<PanelUI>();  // is always there, but not always seen
    if (panel) WhileEnabled(panel->onToggled, follow);
    follow(!panel || panel->IsVisible());
}

}  // namespace Trekmont::UISystem
