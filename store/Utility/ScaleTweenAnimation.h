/*
 * Holds the settings of a scale tween and the hooks that start and end it.
 */
#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Tween.h"

namespace Velmora::Utility {

enum class AnimationType { None, Scale };

/// Makes an object grow or pulse.
class ScaleTweenAnimation : public Engine::Component {
public:
    // With None, neither OnStart nor OnEnable plays anything.
    AnimationType animationType = AnimationType::None;
    // Applied only with playOnEnable; OnStart leaves the scale as it finds it.
    Engine::Vec3 startVector{0};
    Engine::Vec3 endVector{0};
    float duration = 0;
    Engine::Ease ease = Engine::Ease::QuadOut;
    Engine::Loops loopType = Engine::Loops::Restart;
    int loopCount = 1;  // -1: for ever
    bool playOnEnable = false;
    bool playOnStart = true;

    void OnEnable() override;
    void OnStart() override;
    void OnDisable() override;

private:
    void Play();
};

}  // namespace Velmora::Utility
