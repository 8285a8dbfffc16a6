/*
 * Shows the prices of one product and lets the player change their own. ActiveSelect remembers the
 * product's id, and the button later uses it to find the save record to write to. An accepted
 * price is stored, confirmed by a label and a sound, and then announced through
 * OnModelPriceChanged.
 */
#include "store/UI/Shop/ProductsSettingsUI_LeftPanel.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/Tutorial/TutorialEvents.h"
#include "store/UI/Shop/PriceTag.h"
#include "store/Utility/ProductsLocalizationUtility.h"

namespace Velmora::Game::PC {

namespace {

// Callers check for null, which stands for a product without a save record.
ProductSaveData* RecordOf(const std::string& productId) {
    return PlayerDatabase::Instance()->productsSaveDataHolder.GetProductBySpecialId(productId);
}

}  // namespace

void ProductsSettingsUI_LeftPanel::OnWake() {
    inputField->OnChanged.Add(this, &ProductsSettingsUI_LeftPanel::OnInputFieldValueChanged);
    enterPriceButton->OnClick.Add(this, &ProductsSettingsUI_LeftPanel::OnChangedEnterPrice);
    HidePopUp();
}

void ProductsSettingsUI_LeftPanel::OnInputFieldValueChanged(const std::string& typed) {
    // Tidies the text at each change. The quiet setter is used because this already runs inside
    // the field's own OnChanged.
    inputField->SetTextQuietly(PriceTag::Tidy(typed));
}

void ProductsSettingsUI_LeftPanel::ActiveSelect(const Data::Products::ProductData& productData) {
    // Ends a confirmation that may still be showing for the product chosen before.
    HidePopUp();
    productId = productData.specialId;
    productData.marketIcon.ShowIn(*iconImage);
    modelNameText->SetText(Utility::ProductsLocalizationUtility::GetDressName(productData));
    const auto* record = RecordOf(productId);
    if (!record) return;
    inputField->SetTextQuietly(PriceTag::WritePlain(record->playerEnteredPrice));
    productCostValueText->SetText(PriceTag::Write(record->marketPrice));
    suggestedMarketPriceText->SetText(PriceTag::Write(record->avarageSellPrice));
}

void ProductsSettingsUI_LeftPanel::OnChangedEnterPrice() {
    auto* record = RecordOf(productId);
    if (!record) return;
    const float price = PriceTag::Read(inputField->Text());
    if (price > 0) record->playerEnteredPrice = price;
    // Written back in both cases: an accepted price appears in its standard form, and after a zero
    // the field returns to the price still in force.
    inputField->SetTextQuietly(PriceTag::WritePlain(record->playerEnteredPrice));
    if (price <= 0)
        return Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"VelmoraGeneralTable", "ZeroPrice"},
                                                                                  true);
    PopUp();
    priceChangedSound.Play2D();
    const auto& catalogue = *ContainerManager::Instance->baseProductsScriptableObjects;
    // Raised after the record is updated, so listeners that read the save get the new price.
    OnModelPriceChanged(*catalogue.GetProductDataBySpecialId(productId));
    Tutorial::TutorialEvents::QuestTriggerEvent(Tutorial::PlayerTutorialActionType::ProductPriceHasChanged);
}

void ProductsSettingsUI_LeftPanel::PopUp() {
    using Engine::Tween, Engine::Vec3;
    // In seconds: 0.2 to grow to 1.1, 0.2 to settle at 1, a hold of 1, then 0.2 to vanish, 1.6 in
    // all. Unscaled keeps it running while game time is slowed or stopped.
    constexpr float Step = 0.2f, Hold = 1;
    auto& label = *priceUpdatedText;
    HidePopUp();
    Tween::Scale(label, Vec3(1.1f), Step)
        .Unscaled()
        .Then(Tween::Scale(label, Vec3(1), Step)
                  .Unscaled()
                  .Then(Tween::Scale(label, Vec3(0), Step).SetDelay(Hold).Unscaled()));
}

void ProductsSettingsUI_LeftPanel::HidePopUp() {
    // Running tweens are stopped first, or they would overwrite the zero scale on their next step.
    Engine::Tween::KillAll(*priceUpdatedText);
    priceUpdatedText->SetLocalScale(0);
}

}  // namespace Velmora::Game::PC
