/*
 * Shrinks both parts to nothing on waking; Play then lets them grow, the second slightly later,
 * and raises OnEnded when the lettering is done.
 */
#include "store/UI/MainMenu/LogoAnimation.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"

namespace Velmora::UI {

using Engine::Ease;
using Engine::Tween;
using Engine::Vec3;

void LogoAnimation::OnWake() {
    hanger->SetLocalScale(0);
    lettering->SetLocalScale(0);
}

void LogoAnimation::Play() {
    Tween::Scale(*hanger, Vec3(1), 0.45f).SetEase(Ease::BackOut).Unscaled();
    // Runs from 0.3 to 0.65 seconds, while the hanger is done at 0.45, so this later tween reports
    // the end.
    Tween::Scale(*lettering, Vec3(1), 0.35f).SetDelay(0.3f).SetEase(Ease::BackOut).Unscaled().OnComplete([this] {
        OnEnded();
    });
}

}  // namespace Velmora::UI
