/*
 * Keeps a stack of products of one kind in a box and hands them out from the top, to the player or
 * to an AI character. Filling appends to `productObject` and taking removes its last entry, so the
 * order of the list must match the piles that PlaceInBox() builds. `productCount` is kept beside
 * the list, because it is what gets saved and what decides when the empty box is destroyed.
 */
#include "store/Game/Cargo/ProductCargoBox.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/PlaceableController/SignController.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Game/Products/ProductsInteractable.h"
#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/Tutorial/TutorialEvents.h"
#include "store/Utility/ProductsLocalizationUtility.h"

namespace Velmora::Game::Cargo {

using Data::Products::ProductData;
using Engine::Vec3;

namespace {

/// Clothes are in two piles; shoe boxes are in two piles at the front and one behind.
Vec3 PlaceInBox(const ProductData& product, int index) {
    constexpr float Floor = 0.07f, Side = 0.25f;
    const int half = product.GetMarketBuyCount() / 2;
    if (product.productsLocation != ProductsLocation::Shoes) {
        // With a count of 10, items 0 to 4 form the pile at 0.25 and items 5 to 9 the one at
        // -0.25; item 7 is at level 2.
        return {index < half ? Side : -Side, product.height * static_cast<float>(index % half) + Floor, 0};
    }
    const int pile = half - 1;
    // With a count of 8, a pile has 3 levels: item 4 is at level 1 of the second pile, and item 7
    // at level 1 of the one behind.
    const auto level = static_cast<float>((index < 6 ? index : index - 6) % pile);
    const float x = index < 3 ? Side : index < 6 ? -Side : -0.039f;
    return {x, product.height * level + Floor, index < 6 ? -0.177f : 0.106f};
}

}  // namespace

void ProductCargoBox::OnWake() {
    SetInteractionText({"VelmoraGeneralTable", "TakeTheDress"});
    interactInputType = Trekmont::InteractInputTypeEnum::GetKey;
}

void ProductCargoBox::OnEnable() {
    auto* shop = VelmoraController::Instance.Get();
    if (!shop) return;
    auto& boxes = shop->productCargoBoxList;
    // Being enabled again must not list the box twice.
    if (std::ranges::find(boxes, this) == boxes.end()) boxes.emplace_back(this);
}

void ProductCargoBox::OnDisable() {
    Interactable::OnDisable();
    if (auto* shop = VelmoraController::Instance.Get()) std::erase(shop->productCargoBoxList, this);
}

ProductsInfo* ProductCargoBox::GetProduct() const {
    return productObject.empty() ? nullptr : productObject.back().Get();
}

// --- filling ------------------------------------------------------------------------------------------------------

ProductsInfo& ProductCargoBox::SpawnProduct(const Engine::Template& recipe, const ProductData& product) {
    // Leaves `productCount` alone, so that loading can use this method too.
    auto& item = *recipe.Make(&Owner()).Get<ProductsInfo>();
    if (product.isPaintedProduct) {
        item.paintedProductSpecialID = product.specialId;
        item.SetPaintableScriptableObjectAndSetTextures();
    }
    item.MoveTo(ProductPlace::CargoBox, &Owner());
    // The size before appending is the index of the new item.
    item.Owner().SetLocalPosition(PlaceInBox(product, static_cast<int>(productObject.size())));
    item.Owner().SetLocalRotation(Engine::NoRotation);
    productObject.emplace_back(item);
    // The text and the sign are set by the first item only, as the rest are of the same kind.
    if (productObject.size() > 1) return item;
    SetDescriptionText(Utility::ProductsLocalizationUtility::GetDressName(product));
    if (auto* sign = Owner().Get<SignController>()) sign->SetSign(item);
    return item;
}

void ProductCargoBox::SpawnProductAndSave(const Engine::Template& recipe, const ProductData& product) {
    SpawnProduct(recipe, product).MarkAsInStock();
    // One id stands for the whole content, so mixing products would be lost in a saved game.
    productId = product.specialId;
    ++productCount;
}

// --- taking -------------------------------------------------------------------------------------------------------

void ProductCargoBox::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    auto* top = GetProduct();
    // If the character can't collect it, the item stays on top and the count is unchanged.
    if (!top || !top->productInteractable->CollectProduct(character)) return;
    LetGoOfTop();
    Tutorial::TutorialEvents::QuestTriggerEvent(Tutorial::PlayerTutorialActionType::TakedProductsFromCargoBox);
    DisableActiveInteractable();
    // Comes last, since it may destroy this box.
    CloseWhenEmpty();
}

// Skips the collecting and the tutorial event of OnInteract(); gives null if the box is empty.
ProductsInfo* ProductCargoBox::TakeProduct_AI() {
    auto* top = GetProduct();
    if (!top) return nullptr;
    LetGoOfTop();
    CloseWhenEmpty();
    return top;
}

void ProductCargoBox::LetGoOfTop() {
    // List and count must shrink together, and callers make sure that there is a top item.
    productObject.pop_back();
    --productCount;
}

void ProductCargoBox::CloseWhenEmpty() {
    if (productCount > 0) return;
    // Nobody can interact with the box any more while it is being removed.
    SetInteractionEnabled(false);
    Owner().Destroy();
}

// --- saving -------------------------------------------------------------------------------------------------------

Engine::ValueList ProductCargoBox::SaveMembers() { return {productId, productCount}; }

void ProductCargoBox::LoadMembers(const Engine::ValueList& members) {
    productId = members.at(0).Is<std::string>() ? members[0].As<std::string>() : "";
    productCount = members.at(1).As<int>();
    const auto* product =
        ContainerManager::Instance->baseProductsScriptableObjects->GetProductDataBySpecialId(productId);
    // The count is already set, so this must not go through SpawnProductAndSave(): a saved 3 would
    // grow with each item, and the loop would never catch up.
    for (int i = 0; i < productCount; ++i) SpawnProduct(*product->productPrefab, *product);
}

}  // namespace Velmora::Game::Cargo
