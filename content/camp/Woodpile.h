#pragma once

#include <memory>

#include "engine/scene/Component.h"

namespace Engine {
class Mesh;
}

namespace Velmora {

/// Beside the ItemPickup of logs: as many lie there as are left to take. Needs a look and a box to fill.
class Woodpile : public Engine::Component {
public:
    void OnWake() override;

private:
    void Show(int count);
    static std::shared_ptr<Engine::Mesh> Pile(int count);
};

}  // namespace Velmora
