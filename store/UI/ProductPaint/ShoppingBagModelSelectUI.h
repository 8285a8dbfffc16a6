#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Template;
}  // namespace Engine
namespace Velmora::Data::ProductPaint {
struct PaintableShoppingBagData;
}

namespace Velmora::Game {
/// Possible starting looks of a bag, in the order of the studio's materials. Only the two colours are offered now.
enum class ProductPaintSelectedColorType { White, Black, Texture1, Texture2, Texture3, Texture4 };
}  // namespace Velmora::Game

namespace Velmora::Game::ProductPaint::UI {

class ShoppingBagTemplate;

/// Where the player chooses the bag's shape and colour.
class ShoppingBagModelSelectUI : public Engine::Component {
public:
    Engine::Ref<Engine::Button> whiteColorButton, blackColorButton, approveButton;
    Engine::Ref<const Engine::Template> bagTemplatePrefab;
    Engine::Ref<Engine::SceneObject> content;

    void UpdateUI(ProductPaintSelectedColorType color, const Data::ProductPaint::PaintableShoppingBagData* bagData);
    void OnWake() override;
    void OnEnable() override;

private:
    void SelectedWhiteColor() { UpdateUI(ProductPaintSelectedColorType::White, selectedBagData); }
    void SelectedBlackColor() { UpdateUI(ProductPaintSelectedColorType::Black, selectedBagData); }
    void OnBagSelected(const Data::ProductPaint::PaintableShoppingBagData& bag) { UpdateUI(selectedColorType, &bag); }
    void ApproveButtonClicked();

    std::vector<Engine::Ref<ShoppingBagTemplate>> templates;
    const Data::ProductPaint::PaintableShoppingBagData* selectedBagData = nullptr;
    ProductPaintSelectedColorType selectedColorType = ProductPaintSelectedColorType::White;
};

}  // namespace Velmora::Game::ProductPaint::UI
