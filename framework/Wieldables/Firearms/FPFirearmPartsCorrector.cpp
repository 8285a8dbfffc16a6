#include "framework/Wieldables/Firearms/FPFirearmPartsCorrector.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/Firearms/FirearmReloaderBehaviour.h"

namespace Trekmont::WieldableSystem {

void FPFirearmPartsCorrector::OnWake() { m_Firearm = Owner().GetInParents<Firearm>(); }

void FPFirearmPartsCorrector::OnLateFrame() {
    const bool isEmpty = m_Firearm->Reloader->IsMagazineEmpty() && !m_Firearm->IsReloading();
    m_EmptyFor = isEmpty ? m_EmptyFor + Engine::Time::Delta() : 0;
    const bool open = m_EmptyFor > m_MoveDelay;
    if (open == m_IsOpen) return;
    m_IsOpen = open;
    for (const auto& part : m_MovingParts) {
        const float way = open ? 1.0f : -1.0f;
        part.Transform->SetLocalPosition(part.Transform->LocalPosition() + part.PositionOffset * way);
        part.Transform->SetLocalEuler(part.Transform->LocalEuler() + part.RotationOffset * way);
    }
}

}  // namespace Trekmont::WieldableSystem
