/*
 * Ties the touch keys to the wieldable that the player holds. Attaching looks up the player's
 * input and passes key presses on to it; each interface update then names the use key and shows
 * the keys that the held thing supports. Attachment must come first, since the updates rely on
 * what it looked up.
 */
#include "mobile/WieldableKeys.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "framework/Building/IBuildingController.h"
#include "framework/Wieldables/IAimHandler.h"
#include "framework/Wieldables/IReloadHandler.h"
#include "framework/Wieldables/IUseHandler.h"
#include "framework/Wieldables/IWieldableDropHandler.h"
#include "framework/Wieldables/PlayerWieldablesInput.h"
#include "framework/Wieldables/Wieldable.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Velmora {

void WieldableKeys::OnAttachment() {
    const auto& player = Player()->Object();
    input = player.Get<Trekmont::InputSystem::PlayerWieldablesInput>();
    auto& hands = *input;
    use->OnDown.Add(&hands, [&hands] { hands.PressUse(true); });
    use->OnUp.Add(&hands, [&hands] { hands.PressUse(false); });
    aim->OnDown.Add(&hands, [&hands] { hands.aim.Press(true); });
    aim->OnUp.Add(&hands, [&hands] { hands.aim.Press(false); });
    reload->OnDown.Add(&hands, [&hands] { hands.Reload(); });
    dropper = GetModule<Trekmont::IWieldableDropHandler>();
    building = GetModule<Trekmont::IBuildingController>();
    drop->button->OnClick.Add(&hands, [this] { dropper->DropWieldable(); });
}

// Later choices win: the general word, then the wieldable's own text, then its aimed text while it
// is aiming. An empty text leaves the earlier choice in place.
void WieldableKeys::NameUse() {
    // Static, so that its address stays the same from one update to the next.
    static const Engine::Wording Use("KeyboardManagement", "Use");
    const auto* held = dynamic_cast<const Trekmont::WieldableSystem::Wieldable*>(input->Wieldable());
    const auto* text = &Use;
    if (held && !held->m_UseText.IsEmpty()) text = &held->m_UseText;
    const auto* aimed = input->AimHandler();
    if (held && aimed && aimed->IsAiming() && !held->m_AimedUseText.IsEmpty()) text = &held->m_AimedUseText;
    // Compares addresses, not words: the label is written only when another text is chosen.
    if (std::exchange(named, text) != text) use->SetText(*text);
}

void WieldableKeys::OnInterfaceUpdate() {
    NameUse();
    const bool isPutAway = building && building->CurrentPlaceable();  // or will be, as soon as it is raised
    use->SetShown(!isPutAway && input->UseHandler());
    aim->SetShown(!isPutAway && input->AimHandler());
    reload->SetShown(!isPutAway && input->ReloadHandler());
    // The dropper isn't asked while building has a current placeable.
    drop->SetShown(!isPutAway && dropper->CanDrop());
    aim->button->SetSelected(input->aim.IsRequested());
}

}  // namespace Velmora
