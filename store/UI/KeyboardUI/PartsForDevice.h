#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Box;
}

namespace Velmora {

/// Adapts buttons outside the action keys to the device: some parts are for thumbs, others for mouse and keyboard.
class PartsForDevice : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::SceneObject>> forThumbs, forKeys;
    std::vector<Engine::Ref<Engine::Box>> grounds;  // only for thumbs
    float asideForThumbs = 0;                       // how far its own object moves aside for them

    void OnWake() override { Dress(); }
    void OnLateFrame() override { Dress(); }

private:
    void Dress();
};

}  // namespace Velmora
