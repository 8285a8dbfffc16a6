/*
 * Fades a group through its alpha and switches its object to match.
 */
#include "engine/ui/CanvasGroup.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"

namespace Engine {

void CanvasGroup::Fade(bool appears, float seconds) {
    // Else an unfinished fade-out could still switch off an object that was just shown again.
    Tween::KillAll(*this);
    if (appears) Owner().SetActive(true);
    blocksPointer = appears;
    Tween::Value(
        *this, [this] { return alpha; }, [this](float value) { alpha = value; }, appears ? 1.0f : 0.0f, seconds)
        .Unscaled()
        .OnComplete([this, appears] { Owner().SetActive(appears); });
}

}  // namespace Engine
