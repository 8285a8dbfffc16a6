/*
 * Switches aiming on and off. Each change sets the crosshair and the camera's field of view,
 * announces an event with its sound and passes the new state to SetIsAiming. Ending an aim also
 * starts a short wait before the next one.
 */
#include "framework/Wieldables/Firearms/FirearmBasicAimer.h"

#include "engine/scene/Time.h"
#include "framework/Camera/ICameraFOVHandler.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::WieldableSystem {
namespace {

constexpr float ZoomSpeed = 9;

CameraSystem::ICameraFOVHandler* ViewOf(const Firearm& firearm) {
    // Without a character or a camera module there is no view to change; aiming still works, just
    // without the zoom.
    const auto* character = firearm.Character();
    return character ? character->GetModule<CameraSystem::ICameraFOVHandler>() : nullptr;
}

}  // namespace

bool FirearmBasicAimer::TryStartAim() {
    if (IsAiming() || Engine::Time::Now() < m_NextPossibleAimTime) return false;
    m_Firearm->SetCrosshairIndex(m_AimCrosshairIndex);
    if (auto* view = ViewOf(*m_Firearm)) view->SetCustomWorldFOV(m_AimFOVMod, ZoomSpeed);
    m_Firearm->Announce(m_AimEvent, m_AimAudio);
    return SetIsAiming(true);
}

bool FirearmBasicAimer::TryEndAim() {
    if (!IsAiming()) return false;
    // The wait counts from the end of an aim: with a threshold of 0.3, one that ends at 10.0 can
    // start again from 10.3.
    m_NextPossibleAimTime = Engine::Time::Now() + m_AimThreshold;
    m_Firearm->ResetCrosshair();
    if (auto* view = ViewOf(*m_Firearm)) view->ClearCustomWorldFOV(false);
    m_Firearm->Announce(m_AimEndEvent, m_AimEndAudio);
    return SetIsAiming(false);
}

}  // namespace Trekmont::WieldableSystem
