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

/// The mannequin in the studio, with all paintable garments. It wears one of them.
class PaintSceneManken : public Engine::Component {
public:
    std::map<ProductsType, Engine::Ref<PaintablePreviewModelController>> models;
    Engine::Ref<Engine::SceneObject> trousers;  // worn with everything but a dress; may be none
    Engine::Ref<Engine::SceneObject> stand;     // below a dress; may be none
    std::shared_ptr<Engine::Material> staffTrousers;

    /// Does nothing for a type without a model.
    void SetupManken(ProductsType type);
    /// New cloth in one of the studio's colours for that garment.
    void SetColorMaterial(int colorTypeIndex, PersonType personType, ProductsType productType);
    void SetMaterial(const Engine::Material& cloth);
    void WearStaffTrousers();
    PaintablePreviewModelController* SelectedModel() const { return selectedModel.Get(); }

private:
    Engine::Ref<PaintablePreviewModelController> selectedModel;
};

}  // namespace Velmora::Game::ProductPaint
