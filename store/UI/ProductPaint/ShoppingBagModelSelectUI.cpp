#include "store/UI/ProductPaint/ShoppingBagModelSelectUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "store/Game/ProductPaint/PaintScene.h"
#include "store/Game/ProductPaint/ProductPaintsManager.h"
#include "store/ScriptableObjects/ProductPaint/ProductPaintSettingsScriptableObject.h"
#include "store/UI/ProductPaint/ClothTemplate.h"

namespace Velmora::Game::ProductPaint::UI {
namespace {

constexpr int White = 0, Black = 1;

const auto& Offers() { return *ProductPaintsManager::Instance->productPaintSettingsScriptableObject; }

}  // namespace

void ShoppingBagModelSelectUI::OnWake() {
    for (const auto& data : Offers().paintableShoppingBagDataList) {
        auto& bag = *Engine::Ui::AddCopy(*content, *bagTemplatePrefab).Get<ClothTemplate>();
        bag.image->icon = data.icon.icon;
        bag.lock->SetActive(false);
        bag.button->OnClick.Add(this, [this, &data] {
            selectedBagData = &data;
            Refresh();
        });
        templates.emplace_back(bag);
    }
    const auto offer = [this](Engine::Button& button, int colour) {
        button.OnClick.Add(this, [this, colour] {
            selectedColor = colour;
            Refresh();
        });
    };
    offer(*whiteColorButton, White);
    offer(*blackColorButton, Black);
    approveButton->OnClick.Add(this, &ShoppingBagModelSelectUI::ApproveButtonClicked);
}

void ShoppingBagModelSelectUI::OnEnable() {
    selectedBagData = PaintScene::Instance->SelectedBag();
    selectedColor = PaintScene::Instance->SelectedColour();
    Refresh();
}

void ShoppingBagModelSelectUI::Refresh() {
    for (std::size_t i = 0; i < templates.size(); ++i)
        templates[i]->button->SetSelected(&Offers().paintableShoppingBagDataList[i] == selectedBagData);
    whiteColorButton->SetSelected(selectedColor == White);
    blackColorButton->SetSelected(selectedColor == Black);
}

void ShoppingBagModelSelectUI::ApproveButtonClicked() {
    PaintScene::Instance->StartNewShoppingBagDesign(*selectedBagData, selectedColor);
}

}  // namespace Velmora::Game::ProductPaint::UI
