#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Beside the ItemPickup of a torch: unless it has burnt down, a small flame stays on it, by which it is found at
/// night.
class Smoulders : public Engine::Component {
public:
    void OnStart() override;
    void OnFrame() override;

private:
    Engine::Ref<Engine::SceneObject> flame;  // rises however the torch lies
};

}  // namespace Velmora
