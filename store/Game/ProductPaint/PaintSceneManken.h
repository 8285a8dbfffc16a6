#pragma once

#include <map>

#include "engine/scene/Component.h"
#include "store/ScriptableObjects/Products/ProductsType.h"

namespace Velmora::Game::ProductPaint {

class PaintablePreviewModelController;

/// The mannequin in the studio, with every garment that can be painted on it. It wears one of them.
class PaintSceneManken : public Engine::Component {
public:
    std::map<ProductsType, Engine::Ref<PaintablePreviewModelController>> models;
    Engine::Ref<Engine::SceneObject> trousers;  // below whatever isn't a dress

    /// A type without a model leaves it dressed as it was.
    void SetupManken(ProductsType type);
    PaintablePreviewModelController* SelectedModel() const { return selectedModel.Get(); }

private:
    Engine::Ref<PaintablePreviewModelController> selectedModel;
};

}  // namespace Velmora::Game::ProductPaint
