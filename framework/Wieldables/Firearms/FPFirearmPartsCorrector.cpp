/*
 * Holds the moving parts in an offset pose while the magazine is empty and no reload is running.
 * The late frame step notes when the magazine became empty, waits for the delay, and calls Open in
 * every frame, which adds or removes the offset only where needed.
 */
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
    // Set only in the first empty frame; setting it in each one would push the moment ahead for
    // good.
    if (isEmpty && !m_UpdateMovingParts) m_CanUpdateMovingPartsTime = Time::Now() + m_MoveDelay;
    m_UpdateMovingParts = isEmpty;
    Open(isEmpty && Time::Now() > m_CanUpdateMovingPartsTime);
}

/// An animation may pose a part anew in every frame, now and then, or never.
void FPFirearmPartsCorrector::Open(bool open) {
    m_OpenPoses.resize(m_MovingParts.size());
    for (std::size_t i = 0; i < m_MovingParts.size(); ++i) {
        const auto& [transform, shift, turn] = m_MovingParts[i];
        const auto pose = [&part = *transform] { return std::pair(part.LocalPosition(), part.LocalRotation()); };
        auto& openPose = m_OpenPoses[i];
        // A part still in the pose stored last time has its offset already. If an animation has
        // posed it since, the poses differ: opening adds the offset again, and closing has nothing
        // to take away.
        const bool isOpen = openPose == pose();
        if (isOpen != open) {
            const float way = open ? 1.0f : -1.0f;
            transform->SetLocalPosition(transform->LocalPosition() + shift * way);
            transform->SetLocalEuler(transform->LocalEuler() + turn * way);
        }
        // Read back from the part after the move, so the next comparison is with what the part
        // itself reports.
        openPose = open ? std::optional(pose()) : std::nullopt;
    }
}

}  // namespace Trekmont::WieldableSystem
