#include "framework/Wieldables/Firearms/FirearmAimerBehaviour.h"

#include "engine/scene/Time.h"
#include "framework/Camera/ICameraFOVHandler.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::WieldableSystem {
namespace {

constexpr float ZoomSpeed = 9;

CameraSystem::ICameraFOVHandler* ViewOf(const Firearm& firearm) {
    const auto* character = firearm.Character();
    return character ? character->GetModule<CameraSystem::ICameraFOVHandler>() : nullptr;
}

}  // namespace

void FirearmAimerBehaviour::OnEnable() { m_Firearm->Aimer.Set(*this); }

bool FirearmAimerBehaviour::TryStartAim() {
    if (m_IsAiming || Engine::Time::Now() < m_NextPossibleAimTime) return false;
    m_IsAiming = true;
    m_Firearm->SetCrosshairIndex(m_AimCrosshairIndex);
    if (auto* view = ViewOf(*m_Firearm)) view->SetCustomWorldFOV(m_AimFOVMod, ZoomSpeed);
    m_Firearm->Announce("On Aim", m_AimAudio);
    OnAim(true);
    return true;
}

void FirearmAimerBehaviour::TryEndAim() {
    if (!m_IsAiming) return;
    m_IsAiming = false;
    m_NextPossibleAimTime = Engine::Time::Now() + m_AimThreshold;
    m_Firearm->ResetCrosshair();
    if (auto* view = ViewOf(*m_Firearm)) view->ClearCustomWorldFOV(false);
    m_Firearm->Announce("On Aim End", m_AimEndAudio);
    OnAim(false);
}

}  // namespace Trekmont::WieldableSystem
