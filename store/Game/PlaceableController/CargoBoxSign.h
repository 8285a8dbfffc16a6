#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class MeshRenderer;
}

namespace Velmora::Game {

class ProductsInfo;

/// The label of a delivery, printed on the box itself: the second part of its mesh.
class CargoBoxSign : public Engine::Component {
public:
    Engine::Ref<Engine::MeshRenderer> cargoBoxMeshRenderer;  // of the same object, unless set

    void SetSign(const ProductsInfo& product);

    void OnWake() override;
};

}  // namespace Velmora::Game
