/*
 * Gives the camera a headbob of its own on some events and takes it back, by passing std::nullopt,
 * on others.
 */
#include "framework/Wieldables/WieldableCameraHeadbob.h"

namespace Trekmont::WieldableSystem {

void WieldableCameraHeadbob::OnWake() {
    Base::OnWake();
    ListenEach(m_HeadbobSettings, &WieldableCameraHeadbob::Begin);
    Listen(m_ResetSettings, [](WieldableCameraHeadbob& held, float) { held.Set(std::nullopt); });
}

void WieldableCameraHeadbob::OnInitialized(ICharacter& character) {
    m_Motion = character.GetModule<CameraSystem::ICameraMotionHandler>();
}

}  // namespace Trekmont::WieldableSystem
