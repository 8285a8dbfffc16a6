/*
 * Changes the world's field of view on some events and gives it back on others or on holstering.
 * Set only notes what is wanted and from when; OnFrame applies it until Reset.
 */
#include "framework/Wieldables/WieldableCameraFOV.h"

#include "engine/scene/Time.h"
#include "framework/Camera/ICameraFOVHandler.h"

namespace Trekmont::WieldableSystem {

using Engine::Time;

void WieldableCameraFOV::OnWake() {
    Base::OnWake();
    ListenEach(m_CameraFOVSettings, &WieldableCameraFOV::Set);
    Listen(m_CameraFOVResetSettings, [](WieldableCameraFOV& held, float) { held.Reset(); });
}

void WieldableCameraFOV::OnInitialized(ICharacter& character) {
    m_FOV = character.GetModule<CameraSystem::ICameraFOVHandler>();
}

void WieldableCameraFOV::OnWieldableEquipped() {
    if (m_FOV) m_FOV->SetCustomOverlayFOV(m_OverlayFOV);
}

void WieldableCameraFOV::Set(const CameraFOVEventSettings& settings, float mod) {
    // Points into m_CameraFOVSettings, so that list must not be resized after OnWake.
    m_Current = &settings;
    m_FOVMod = settings.FOVMod * mod;
    m_SetFOVDelayedTime = Time::Now() + settings.FOVSetDelay;
    m_SetFOVDelayed = true;
}

/// Set again in every frame, because others change the view, too.
void WieldableCameraFOV::OnFrame() {
    if (!m_FOV || !m_SetFOVDelayed || Time::Now() <= m_SetFOVDelayedTime) return;
    m_FOV->SetCustomWorldFOV(m_FOVMod, m_Current->FOVSetSpeed);
}

void WieldableCameraFOV::Reset() {
    // m_Current is null if no event has set a view yet; otherwise the last settings decide how it
    // goes back.
    if (m_FOV) m_FOV->ClearCustomWorldFOV(m_Current && m_Current->ResetInstantly);
    // Without this, OnFrame would set the view again in the next frame.
    m_SetFOVDelayed = false;
}

}  // namespace Trekmont::WieldableSystem
