/*
 * Lets the player combine a bag and a colour before starting a design. Rows are built once from
 * the studio's settings; enabling the page loads the scene's current choice. Each click passes
 * through UpdateUI, which stores both parts and refreshes the marks, and the scene changes only on
 * approval.
 */
#include "store/UI/ProductPaint/ShoppingBagModelSelectUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "store/Game/ProductPaint/PaintScene.h"
#include "store/Game/ProductPaint/ProductPaintsManager.h"
#include "store/ScriptableObjects/ProductPaint/ProductPaintSettingsScriptableObject.h"
#include "store/UI/ProductPaint/ShoppingBagTemplate.h"

namespace Velmora::Game::ProductPaint::UI {

using Data::ProductPaint::PaintableShoppingBagData;

namespace {

const auto& Offers() { return *ProductPaintsManager::Instance->productPaintSettingsScriptableObject; }

}  // namespace

void ShoppingBagModelSelectUI::OnWake() {
    for (const auto& data : Offers().paintableShoppingBagDataList) {
        auto& bag = *Engine::Ui::AddCopy(*content, *bagTemplatePrefab).Get<ShoppingBagTemplate>();
        bag.image->icon = data.icon.icon;
        bag.ShoppingBagData = &data;
        // The reference points into the settings' list, like the row's own pointer, so the list
        // must stay in place while the rows exist.
        bag.button->OnClick.Add(this, [this, &data] { OnBagSelected(data); });
        templates.emplace_back(bag);
    }
    whiteColorButton->OnClick.Add(this, &ShoppingBagModelSelectUI::SelectedWhiteColor);
    blackColorButton->OnClick.Add(this, &ShoppingBagModelSelectUI::SelectedBlackColor);
    approveButton->OnClick.Add(this, &ShoppingBagModelSelectUI::ApproveButtonClicked);
}

void ShoppingBagModelSelectUI::OnEnable() {
    const auto& scene = *PaintScene::Instance;
    // The scene keeps the colour as a number in the enum's order: 0 is White and 1 is Black. Any
    // later value marks neither button.
    UpdateUI(static_cast<ProductPaintSelectedColorType>(scene.SelectedColour()), scene.SelectedBag());
}

void ShoppingBagModelSelectUI::UpdateUI(ProductPaintSelectedColorType color, const PaintableShoppingBagData* bagData) {
    selectedColorType = color;
    selectedBagData = bagData;
    // Bags are compared by address, so bagData has to point into the same settings list as the
    // rows; an equal copy would mark nothing.
    for (const auto& row : templates) row->button->SetSelected(row->ShoppingBagData == bagData);
    whiteColorButton->SetSelected(color == ProductPaintSelectedColorType::White);
    blackColorButton->SetSelected(color == ProductPaintSelectedColorType::Black);
}

void ShoppingBagModelSelectUI::ApproveButtonClicked() {
    PaintScene::Instance->StartNewShoppingBagDesign(*selectedBagData, static_cast<int>(selectedColorType));
}

}  // namespace Velmora::Game::ProductPaint::UI
