#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class MeshRenderer;
}

namespace Velmora::Game {

class ProductsInfo;

/// The labels on a delivery box: the product, its brand, and who wears it. Each is the second material of its mesh.
class CargoBoxSign : public Engine::Component {
public:
    Engine::Ref<Engine::MeshRenderer> cargoBoxMeshRenderer;  // of the same object, unless set
    Engine::Ref<Engine::MeshRenderer> brand, person;         // may be none

    void SetSign(const ProductsInfo& product);

    void OnWake() override;
};

}  // namespace Velmora::Game
