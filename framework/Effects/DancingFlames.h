#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

/// Keeps a fire's flames in motion.
class DancingFlames : public Engine::Component {
public:
    float m_FadeDuration = 0.7f;

    /// They grow from what is left of them.
    void Play();
    void Stop(bool fadeOut = true);

    void OnWake() override;
    void OnFrame() override;

private:
    bool burns = true;
    float size = 1;
};

}  // namespace Trekmont
