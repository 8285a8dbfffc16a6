#include "framework/Wieldables/Firearms/ChargeUI.h"

#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/Firearms/FirearmChargingTrigger.h"

namespace Trekmont::WieldableSystem {

void ChargeUI::OnInterfaceUpdate() {
    constexpr float FadeSpeed = 6;
    const auto* firearm = HeldFirearm();
    const auto* trigger = firearm ? dynamic_cast<FirearmChargingTrigger*>(firearm->Trigger.Get()) : nullptr;
    const float charge = trigger ? trigger->GetNormalizedCharge() : 0;
    m_CanvasGroup->alpha =
        Engine::MoveTowards(m_CanvasGroup->alpha, charge > 0 ? 1.0f : 0.0f, FadeSpeed * Engine::Time::Delta());
    if (charge <= 0) return;
    m_ChargeFillImage->fillAmount = charge;
    m_ChargeFillImage->colour = m_FillGradient.At(charge);
}

}  // namespace Trekmont::WieldableSystem
