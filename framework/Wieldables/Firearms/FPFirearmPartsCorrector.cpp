#include "framework/Wieldables/Firearms/FPFirearmPartsCorrector.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Wieldables/Firearms/IFirearm.h"
#include "framework/Wieldables/Firearms/IFirearmReloader.h"

namespace Trekmont::WieldableSystem {

using Engine::Time;

void FPFirearmPartsCorrector::OnWake() { m_Firearm = Owner().GetInParents<IFirearm>(); }

bool FPFirearmPartsCorrector::IsEmpty() const {
    const auto& reloader = m_Firearm->Reloader();
    return reloader && reloader->IsMagazineEmpty() && !reloader->IsReloading();
}

void FPFirearmPartsCorrector::OnLateFrame() {
    const bool isEmpty = IsEmpty();
    if (isEmpty && !m_UpdateMovingParts) m_CanUpdateMovingPartsTime = Time::Now() + m_MoveDelay;
    m_UpdateMovingParts = isEmpty;
    Open(isEmpty && Time::Now() > m_CanUpdateMovingPartsTime);
}

void FPFirearmPartsCorrector::Open(bool open) {
    if (std::exchange(m_IsOpen, open) == open) return;
    for (const auto& part : m_MovingParts) {
        const float way = open ? 1.0f : -1.0f;
        part.Transform->SetLocalPosition(part.Transform->LocalPosition() + part.PositionOffset * way);
        part.Transform->SetLocalEuler(part.Transform->LocalEuler() + part.RotationOffset * way);
    }
}

}  // namespace Trekmont::WieldableSystem
