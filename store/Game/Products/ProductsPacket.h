#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class MeshRenderer;
}

namespace Velmora::Game {

/// The packaging of a product: film, or a shoe box. Its label is also used on the signs of displays.
class ProductsPacket : public Engine::Component {
public:
    /// The packet itself, or the lid of a shoe box. If not set, the first one below.
    Engine::Ref<Engine::MeshRenderer> shoesBoxCapMeshRenderer;

    void OnWake() override;
};

}  // namespace Velmora::Game
