/*
 * Lets the player put together a choice of person, garment and cloth colour. The rows are built
 * once from the studio's settings, and each time the page is enabled the choice is reset to the
 * design in the paint scene. Clicks mostly change only the choice and refresh the marks through
 * LoadClothTypeListUI; a design starts on approval, or at once when switching from women's clothes
 * to men's.
 */
#include "store/UI/ProductPaint/ClothTypeSelectUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "store/Game/ProductPaint/PaintScene.h"
#include "store/Game/ProductPaint/ProductPaintsManager.h"
#include "store/Managers/GameSettings.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/ProductPaint/ProductPaintSettingsScriptableObject.h"
#include "store/ScriptableObjects/Products/ProductScriptableObjects.h"
#include "store/UI/ProductPaint/ClothTemplate.h"
#include "store/UI/ProductPaint/ClothTextureTemplate.h"

namespace Velmora::Game::ProductPaint::UI {

void ClothTypeSelectUI::OnWake() {
    const auto& offers = *ProductPaintsManager::Instance->productPaintSettingsScriptableObject;
    for (const auto& data : offers.paintableProductsTypeList) {
        // Each row keeps a pointer into the settings' list, so that list must not be rebuilt or
        // resized while the rows exist.
        auto& cloth = *Engine::Ui::AddCopy(*content, *clothTemplate).Get<ClothTemplate>();
        cloth.paintableProductData = &data;
        cloth.image->icon = data.icon.icon;
        cloth.levelText->SetText({"Studio", "Level", {std::to_string(data.unlockLevel)}});
        cloth.button->OnClick.Add(this, [this, type = data.productsType] { OnStickerSelected(type); });
        templates.emplace_back(cloth);
    }
    for (const auto& data : offers.clothTextureTypeList) {
        auto& cloth = *Engine::Ui::AddCopy(*clothTextureContent, *clothTextureTemplate).Get<ClothTextureTemplate>();
        cloth.ClothTextureData = &data;
        cloth.iconImage->style.fill = data.icon.colour;
        cloth.button->OnClick.Add(this, [this, index = data.index] { OnColorTemplateSelected(index); });
        clothTextureTemplates.emplace_back(cloth);
    }
    maleButton->OnClick.Add(this, &ClothTypeSelectUI::MaleSelected);
    femaleButton->OnClick.Add(this, &ClothTypeSelectUI::FemaleSelected);
    approveButton->OnClick.Add(this, &ClothTypeSelectUI::ApproveButtonClicked);
}

void ClothTypeSelectUI::ShowDesign() {
    const auto& scene = *PaintScene::Instance;
    const auto& product = scene.SelectedProductScriptableObject()->productData;
    // Reading everything back from the scene drops any choice that was made but not approved.
    selectedColorTypeIndex = scene.SelectedColour();
    selectedPersonType = product.personType;
    selectedProductType = product.productsType;
    brandText->SetText(Settings::GameSettings::Instance->gameName);
    LoadClothTypeListUI();
}

/// Starts a man's T-shirt instead of a woman's garment; a man's garment stays.
void ClothTypeSelectUI::MaleSelected() {
    auto& scene = *PaintScene::Instance;
    if (scene.SelectedProductScriptableObject()->productData.personType == PersonType::Man) return ShowDesign();
    // Everything that replaces the design sits in the callback, so the current design stays until
    // the question is settled. ShowDesign comes last because it reads the new design from the
    // scene.
    scene.AskBeforeLosing([this, &scene] {
        scene.StartNewDesign(ProductsType::Tshirt, PersonType::Man, selectedColorTypeIndex);
        ShowDesign();
    });
}

void ClothTypeSelectUI::FemaleSelected() {
    // Unlike MaleSelected, this only changes which rows are listed; the design stays. The garment
    // type is kept too, so if no women's row has that type, nothing visible is marked and approval
    // stays off until a garment is picked.
    selectedPersonType = PersonType::Woman;
    LoadClothTypeListUI();
}

void ClothTypeSelectUI::OnStickerSelected(ProductsType type) {
    selectedProductType = type;
    LoadClothTypeListUI();
}

void ClothTypeSelectUI::OnColorTemplateSelected(int index) {
    selectedColorTypeIndex = index;
    LoadClothTypeListUI();
}

void ClothTypeSelectUI::LoadClothTypeListUI() {
    maleButton->SetSelected(selectedPersonType == PersonType::Man);
    femaleButton->SetSelected(selectedPersonType == PersonType::Woman);
    bool canStart = false;
    for (const auto& row : templates) {
        const auto& data = *row->paintableProductData;
        // At level 3, a garment with unlock level 5 is still listed, but with its lock shown and
        // its button off; at level 5 it opens.
        const bool isUnlocked = PlayerDatabase::Instance()->level >= data.unlockLevel;
        const bool isChosen = data.productsType == selectedProductType;
        row->Owner().SetActive(data.personType == selectedPersonType);
        row->button->SetInteractable(isUnlocked);
        row->button->SetSelected(isChosen);
        row->lockImage->SetActive(!isUnlocked);
        // The type alone is not enough, since a hidden row of the other person may share it. One
        // row that is listed, chosen and unlocked turns approval on.
        canStart |= data.personType == selectedPersonType && isChosen && isUnlocked;
    }
    for (const auto& row : clothTextureTemplates)
        row->button->SetSelected(row->ClothTextureData->index == selectedColorTypeIndex);
    approveButton->SetInteractable(canStart);
}

void ClothTypeSelectUI::ApproveButtonClicked() {
    // Repeats no check of level or garment: LoadClothTypeListUI runs after each change of the
    // choice and keeps this button off unless an unlocked row matches.
    PaintScene::Instance->StartNewDesign(selectedProductType, selectedPersonType, selectedColorTypeIndex);
}

}  // namespace Velmora::Game::ProductPaint::UI
