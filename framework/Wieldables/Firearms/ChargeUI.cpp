/*
 * Fades a charge display in while the followed firearm's trigger is being charged, and out again
 * afterwards. Trigger changes only swap the charge handler; the interface update then reads the
 * charge from it and sets the fill and colour of the images.
 */
#include "framework/Wieldables/Firearms/ChargeUI.h"

#include "engine/core/Math.h"
#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "framework/Wieldables/Firearms/IChargeHandler.h"
#include "framework/Wieldables/Firearms/IFirearm.h"
#include "framework/Wieldables/Firearms/IFirearmTrigger.h"

namespace Trekmont::WieldableSystem {

void ChargeUI::OnAttachment() {
    m_CanvasGroup->alpha = 0;
    FirearmUI::OnAttachment();
}

void ChargeUI::Follow(IFirearm& firearm) {
    firearm.onTriggerChanged.Add(this, &ChargeUI::OnTriggerChanged);
    if (firearm.Trigger()) OnTriggerChanged(*firearm.Trigger());
}

void ChargeUI::StopFollowing(IFirearm& firearm) {
    firearm.onTriggerChanged.Remove(this, &ChargeUI::OnTriggerChanged);
    // With no handler the charge reads as 0, so the display fades out by itself.
    m_ChargeHandler = nullptr;
}

// The cast gives null for a trigger that can't be charged, which also drops the handler of the
// trigger before it.
void ChargeUI::OnTriggerChanged(IFirearmTrigger& trigger) { m_ChargeHandler = dynamic_cast<IChargeHandler*>(&trigger); }

void ChargeUI::OnInterfaceUpdate() {
    constexpr float FadeSpeed = 3;
    const float charge = m_ChargeHandler ? m_ChargeHandler->GetNormalizedCharge() : 0;
    float& alpha = m_CanvasGroup->alpha;
    // Covers a share of the remaining gap each time: with a step of 0.02 s that is 6 percent, so
    // alpha goes from 0 to 0.06, then to about 0.116.
    alpha = Engine::Lerp(alpha, charge > 0 ? 1.0f : 0.0f, FadeSpeed * Engine::Time::Delta());
    UpdateChargeImages(charge);
}

void ChargeUI::UpdateChargeImages(float amount) const {
    for (const auto& image : m_ChargeFillImages) {
        image->fillAmount = amount;
        image->colour = m_FillGradient.At(amount);
    }
}

}  // namespace Trekmont::WieldableSystem
