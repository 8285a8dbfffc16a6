#pragma once

#include <map>
#include <memory>

#include "engine/scene/Component.h"
#include "store/ScriptableObjects/Products/PersonType.h"
#include "store/ScriptableObjects/Products/ProductsType.h"

namespace Engine {
class Material;
}

namespace Velmora::Game::ProductPaint {

class PaintablePreviewModelController;

/// The mannequin in the studio, with every garment that can be painted on it. It wears one of them.
class PaintSceneManken : public Engine::Component {
public:
    std::map<ProductsType, Engine::Ref<PaintablePreviewModelController>> models;
    Engine::Ref<Engine::SceneObject> trousers;  // below whatever isn't a dress
    Engine::Ref<Engine::SceneObject> stand;
    std::shared_ptr<Engine::Material> staffTrousers;

    /// A type without a model leaves it dressed as it was.
    void SetupManken(ProductsType type);
    /// Fresh cloth in one of the colours that the studio has for that garment.
    void SetColorMaterial(int colorTypeIndex, PersonType personType, ProductsType productType);
    void SetMaterial(const Engine::Material& cloth);
    void WearStaffTrousers();
    PaintablePreviewModelController* SelectedModel() const { return selectedModel.Get(); }

private:
    Engine::Ref<PaintablePreviewModelController> selectedModel;
};

}  // namespace Velmora::Game::ProductPaint
