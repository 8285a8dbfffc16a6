/*
 * Swaps a label's text for its visual order, at start if activeOnStart is set, or on request;
 * without a label nothing happens.
 */
#include "legacy/Utility/ReverseHelper.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "legacy/Utility/ReverseHelperZumo.h"

namespace Velmora {

void ReverseHelper::OnStart() {
    if (activeOnStart) RTL();
}

void ReverseHelper::RTL() {
    auto* label = ReverseHelperZumo::IsRightToLeft() ? Owner().Get<Engine::Label>() : nullptr;
    if (label) label->SetText(ReverseHelperZumo::RTL(label->Text()));
}

}  // namespace Velmora
