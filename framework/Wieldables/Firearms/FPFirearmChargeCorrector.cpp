/*
 * Bends the bow's mesh and moves the hand by one shared amount, which follows the trigger's charge
 * late in each frame. A trigger without a charge counts as 0, so everything returns to rest.
 */
#include "framework/Wieldables/Firearms/FPFirearmChargeCorrector.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Wieldables/Firearms/IChargeHandler.h"
#include "framework/Wieldables/Firearms/IFirearm.h"
#include "framework/Wieldables/Firearms/IFirearmTrigger.h"

namespace Trekmont::WieldableSystem {

void FPFirearmChargeCorrector::OnWake() {
    m_Firearm = Owner().GetInParents<IFirearm>();
    m_Rest = m_Hand->LocalPosition();
}

void FPFirearmChargeCorrector::OnLateFrame() {
    constexpr float SnapSpeed = 14;  // back within a few frames
    const auto* trigger = dynamic_cast<IChargeHandler*>(m_Firearm->Trigger().Get());
    const float charge = trigger ? trigger->GetNormalizedCharge() : 0;
    // The curve is quick at first and slows towards the end: half a charge shows as 0.75, a full
    // one as 1. At 14 per second, a full draw snaps back in about 0.07 s.
    m_Shown = Engine::MoveTowards(m_Shown, charge * (2 - charge), SnapSpeed * Engine::Time::Delta());
    m_Renderer->SetBlendWeight(m_Renderer->BlendShapeIndex(m_BlendShape), m_Shown);
    // Set from the rest position taken on waking, not from the current one, so the offset never
    // adds up over frames.
    m_Hand->SetLocalPosition(m_Rest + m_FullyDrawn * m_Shown);
}

}  // namespace Trekmont::WieldableSystem
