/*
 * Each frame this asks the RadiationManager beside it whether it hurts, and the character whether
 * it is alive. Only then do two clocks run, one for the message and one for the waves of camera
 * shake and picture effects. Both start at 0, so the first bad frame brings both at once, and
 * neither is reset on recovery.
 */
#include "content/camp/Queasiness.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Camera/CameraEffectSettings.h"
#include "framework/Camera/CameraShakeHandler.h"
#include "framework/Camera/ICameraEffectsHandler.h"
#include "framework/Motion/ShakeSettings.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/Vitals/CharacterVitalModule.h"
#include "framework/Vitals/IHealthManager.h"

namespace Velmora {

void Queasiness::OnFrame() {
    constexpr float Wave = 2.4f, Reminder = 8;
    if (!Owner().Get<Trekmont::RadiationManager>()->Hurts() || !Character()->HealthManager()->IsAlive()) return;
    const float now = Engine::Time::Now();
    if (now >= nextWord) {
        nextWord = now + Reminder;
        Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"General1", "Ill"}, true);
    }
    // The message has to come before this return: its 8 seconds are no multiple of 2.4, so it can
    // fall due between two waves.
    if (now < nextWave) return;
    nextWave = now + Wave;
    // Up to full strength at 0.45 and back to nothing, so that one wave follows another without a
    // jump in the picture.
    const Engine::Curve swell{{{0, 0}, {0.45f, 1}, {1, 0}}};
    Trekmont::CameraShakeHandler::DoShake(
        {.RotationAmplitude = {2, 2, 8}, .Decay = swell, .Duration = Wave, .Speed = 2.6f});
    Module<Trekmont::ICameraEffectsHandler>().DoAnimationEffect({.Duration = Wave,
                                                                 .ExposureEffect = {},
                                                                 .SaturationEffect = {true, -0.6f, swell},
                                                                 .VignetteEffect = {true, 0.6f, swell},
                                                                 .ChromaticAberationEffect = {true, 2, swell}});
}

}  // namespace Velmora
