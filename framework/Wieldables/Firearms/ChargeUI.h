#pragma once

#include <vector>

#include "engine/core/Gradient.h"
#include "framework/Wieldables/Firearms/FirearmUI.h"

namespace Engine {
class CanvasGroup;
class Ring;
}  // namespace Engine

namespace Trekmont::WieldableSystem {

class IChargeHandler;
class IFirearmTrigger;

/// How far a bow is drawn; only shown while it is.
class ChargeUI : public FirearmUI {
public:
    Engine::Ref<Engine::CanvasGroup> m_CanvasGroup;
    std::vector<Engine::Ref<Engine::Ring>> m_ChargeFillImages;
    Engine::Gradient m_FillGradient;

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

protected:
    void Follow(IFirearm& firearm) override;
    void StopFollowing(IFirearm& firearm) override;

private:
    void OnTriggerChanged(IFirearmTrigger& trigger);
    void UpdateChargeImages(float amount) const;

    Engine::Ref<IChargeHandler> m_ChargeHandler;  // none for a trigger that gathers nothing
};

}  // namespace Trekmont::WieldableSystem
