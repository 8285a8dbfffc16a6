#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class MeshRenderer;
}

namespace Velmora::Game {

/// What a product is packed in: film, or a shoe box. Its label also shows on the signs of the display.
class ProductsPacket : public Engine::Component {
public:
    /// The packet itself, or the lid of a shoe box. The first one below, unless set.
    Engine::Ref<Engine::MeshRenderer> shoesBoxCapMeshRenderer;

    void OnWake() override;
};

}  // namespace Velmora::Game
