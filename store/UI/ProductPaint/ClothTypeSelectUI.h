#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "store/ScriptableObjects/Products/PersonType.h"
#include "store/ScriptableObjects/Products/ProductsType.h"

namespace Engine {
class Button;
class Label;
class Template;
}  // namespace Engine

namespace Velmora::Game::ProductPaint::UI {

class ClothTemplate;
class ClothTextureTemplate;

/// Where the player chooses what to paint on: men's or women's clothes, the garment, and the colour of its cloth.
class ClothTypeSelectUI : public Engine::Component {
public:
    Engine::Ref<Engine::Button> maleButton, femaleButton, approveButton;
    Engine::Ref<Engine::Label> brandText;  // the game's name, as the brand
    Engine::Ref<const Engine::Template> clothTemplate, clothTextureTemplate;
    Engine::Ref<Engine::SceneObject> content, clothTextureContent;

    void OnWake() override;
    void OnEnable() override { ShowDesign(); }

private:
    /// Marks the garment on the mannequin, without starting a new one.
    void ShowDesign();
    void MaleSelected();
    void FemaleSelected();
    void OnStickerSelected(ProductsType type);  // a garment, despite its name
    void OnColorTemplateSelected(int index);
    void LoadClothTypeListUI();
    void ApproveButtonClicked();

    std::vector<Engine::Ref<ClothTemplate>> templates;
    std::vector<Engine::Ref<ClothTextureTemplate>> clothTextureTemplates;
    int selectedColorTypeIndex = 0;
    PersonType selectedPersonType = PersonType::Man;
    ProductsType selectedProductType = ProductsType::Tshirt;
};

}  // namespace Velmora::Game::ProductPaint::UI
