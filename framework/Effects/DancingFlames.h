#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

/// Keeps a fire's flames in motion.
class DancingFlames : public Engine::Component {
public:
    void OnFrame() override;
};

}  // namespace Trekmont
