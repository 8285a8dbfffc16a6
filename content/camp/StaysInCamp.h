#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// What flies out of the clearing falls down at its edge, where it can be found again.
class StaysInCamp : public Engine::Component {
public:
    static constexpr Engine::Vec2 Middle{0, 7};
    static constexpr float Edge = 18;

    void OnFixedStep() override;
};

}  // namespace Velmora
