#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class MeshRenderer;
}

namespace Velmora {

/// Nothing grows through the boards of a finished floor.
class FloorOnGrass : public Engine::Component {
public:
    float side = 1;  // from its middle

    void OnFrame() override;
    void OnDestroy() override;

private:
    std::vector<Engine::Ref<Engine::MeshRenderer>> below;
    bool covers = false;
};

}  // namespace Velmora
