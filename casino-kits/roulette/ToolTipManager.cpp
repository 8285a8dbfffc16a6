#include "casino-kits/roulette/ToolTipManager.h"

#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "legacy/Game/Casino/ChipStack.h"

namespace Casino {

void ToolTipManager::OnLateFrame() {
    constexpr float Above = 0.09f, Behind = 0.07f;
    const bool isShown = target && target->Value() > 0;
    toolTip->SetActive(isShown);
    if (!isShown) return;
    toolTip->SetPosition(target->Owner().Position() + toolTip->Parent()->Rotation() * Engine::Vec3(0, Above, -Behind));
    toolTipText->SetText(std::to_string(target->Value()));
}

}  // namespace Casino
