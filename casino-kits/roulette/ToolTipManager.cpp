/*
 * Keeps the tip above the chosen stack, and reads height and value afresh each frame, so it
 * follows chips that come and go.
 */
#include "casino-kits/roulette/ToolTipManager.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "legacy/Game/Casino/ChipStack.h"

namespace Casino {

void ToolTipManager::OnLateFrame() {
    constexpr float Above = 0.06f, Behind = 0.07f;
    const bool isShown = target && target->Value() > 0;
    toolTip->SetActive(isShown);
    if (!isShown) return;
    const float height = static_cast<float>(target->Count()) * target->chipHeight;
    // The offset turns with the tip's parent. Five chips of 0.01 would raise the tip by 0.05 +
    // 0.06 = 0.11.
    toolTip->SetPosition(target->Owner().Position() +
                         toolTip->Parent()->Rotation() * Engine::Vec3(0, height + Above, -Behind));
    toolTipText->SetText(Engine::FormatMoney(target->Value()));
}

}  // namespace Casino
