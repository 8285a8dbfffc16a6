#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// What flies out of the clearing falls down at its edge, where it can be found again.
class StaysInCamp : public Engine::Component {
public:
    void OnFixedStep() override;
};

}  // namespace Velmora
