#pragma once

#include "framework/Motion/ShakeSettings.h"

namespace Trekmont {

class Spring;

/// Pushes two springs to and fro for a while.
class SpringShake {
public:
    SpringShake(ShakeSettings settings, float scale);
    bool IsDone() const;
    void Push(Spring& position, Spring& rotation) const;

private:
    ShakeSettings m_Settings;
    Engine::Vec3 signs;
    float m_Scale;
    float m_EndTime;
};

}  // namespace Trekmont
