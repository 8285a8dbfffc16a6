#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Material;
}

namespace Velmora::Game::ProductPaint {

class PaintablePreviewModelController;

/// A shopping bag to paint on. Belongs on the object that has its model.
class PaintableShoppingBag : public Engine::Component {
public:
    Engine::Ref<PaintablePreviewModelController> paintableModelController;

    /// New paper: the painting is removed.
    void SetMaterial(const Engine::Material& cloth);
};

}  // namespace Velmora::Game::ProductPaint
