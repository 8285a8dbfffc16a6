/*
 * Brings a displayed product's price tag in line with the price the player has entered, and judges
 * that price against an average. ProductData must be set before UpdateSalePrice, which looks up
 * the saved price by its id.
 */
#include "store/Game/ShelfStorage/PrinterModelController.h"

#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game {

void PrinterModelController::Setup() {
    if (isSetUp) return;
    isSetUp = true;
    Collider = Owner().Get<Engine::Collider>();
}

void PrinterModelController::ResetModel() {
    Setup();
    if (Collider) Collider->SetEnabled(false);
}

ProductSaveData* PrinterModelController::GetModelData() const {
    return PlayerDatabase::Instance()->productsSaveDataHolder.GetProductBySpecialId(ProductData->specialId);
}

void PrinterModelController::UpdateSalePrice() {
    Price = GetModelData()->playerEnteredPrice;
    // Captures the number instead of this object, so the wording holds no pointer back to the
    // controller.
    const auto write = [price = Price] { return Engine::FormatNumber(price, "#,##0$"); };
    if (priceText) priceText->SetText(Engine::Wording(write));
}

bool PrinterModelController::IsExpensivePrice() const {
    // With an average of 100 the limit falls between 108 and 115: 105 is never expensive, 120 is,
    // and 110 can go either way from call to call.
    return Price >= AveragePrice * (1 + Engine::Random::Range(0.08f, 0.15f));
}

}  // namespace Velmora::Game
