/*
 * Connects the on-screen keys with the player's wieldables and decides in each interface update
 * which of them are visible. Attachment finds the input component that the updates then ask for
 * the current tool, so it has to come first.
 */
#include "legacy/Game/HandWheel/HandToolKeys.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "framework/Wieldables/PlayerWieldablesInput.h"
#include "legacy/Game/Hand/HandTools.h"
#include "legacy/Game/Hand/ToolHand.h"
#include "legacy/Game/HandWheel/HandWheelUI_Input.h"
#include "legacy/Game/Rycle/Trash.h"
#include "legacy/Game/Rycle/TrashHand.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Hollwick {

void HandToolKeys::OnAttachment() {
    input = Player()->Object().Get<Trekmont::InputSystem::PlayerWieldablesInput>();
    auto& hands = *input;
    // Using a tool and dropping rubbish are the same press for the input; only the key shown
    // differs.
    for (const auto& key : {use, drop}) {
        key->OnDown.Add(&hands, [&hands] { hands.PressUse(true); });
        key->OnUp.Add(&hands, [&hands] { hands.PressUse(false); });
    }
    putAway->button->OnClick.Add(HandWheelUI_Input::Instance.Get(), &HandWheelUI_Input::CloseAll);
}

void HandToolKeys::OnInterfaceUpdate() {
    const bool isFree = HandTools::IsFree();
    wheel->SetShown(isFree);
    putAway->SetShown(isFree && !Trash::Held && HandWheelUI_Input::Instance->Held() != HandTool::None);
    // Null for a use handler that is not a ToolHand; both action keys are then hidden.
    auto* tool = dynamic_cast<ToolHand*>(input->UseHandler());
    const bool isRubbish = dynamic_cast<TrashHand*>(tool) != nullptr;
    use->SetShown(tool && !isRubbish && tool->IsOfUse());
    drop->SetShown(isRubbish);
    // The text is set only when it differs from the last one, and goes to whichever of the two
    // keys is in use.
    if (tool && shown != tool->useText) (isRubbish ? drop : use)->SetText(shown = tool->useText);
}

}  // namespace Hollwick
