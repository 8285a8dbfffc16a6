#include "framework/Wieldables/Firearms/AmmoUI.h"

#include <string>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Widgets.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/Firearms/FirearmAmmoBehaviour.h"
#include "framework/Wieldables/Firearms/FirearmIndexBasedAttachmentsHandler.h"

namespace Trekmont::WieldableSystem {

void AmmoUI::OnAttachment() {
    FirearmUI::OnAttachment();
    m_Button->OnClick.Add(this, &AmmoUI::SwitchFiremode);
}

FirearmIndexBasedAttachmentsHandler* AmmoUI::Modes() const {
    const auto* firearm = HeldFirearm();
    return firearm ? firearm->Owner().Get<FirearmIndexBasedAttachmentsHandler>() : nullptr;
}

void AmmoUI::SwitchFiremode() {
    if (auto* modes = Modes()) modes->SwitchMode();
}

void AmmoUI::OnInterfaceUpdate() {
    const auto* firearm = HeldFirearm();
    auto& object = m_Button->Owner();
    object.SetActive(firearm != nullptr);
    if (!firearm) return;

    const int magazine = firearm->AmmoInMagazine();
    Engine::Wording text("<size=26>" + std::to_string(magazine) + "</size> / " +
                         std::to_string(firearm->Ammo->GetAmmoCount()));
    const auto* modes = Modes();
    m_KeyHint->SetActive(modes != nullptr);
    m_Button->SetText(modes ? text + "<br><size=15>" + modes->CurrentModeName() + "</size>" : text);
    if (magazine < std::exchange(m_LastMagazine, magazine)) {
        Engine::Tween::Punch(*object.Find("icon"), {0.25f, 0.25f, 0}, 0.15f, 1);
    }
}

}  // namespace Trekmont::WieldableSystem
