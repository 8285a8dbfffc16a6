#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Things that fly out of the clearing fall down at its edge, where they can be found again.
class StaysInCamp : public Engine::Component {
public:
    void OnFixedStep() override;
};

}  // namespace Velmora
