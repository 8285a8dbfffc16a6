/*
 * Turns plain numbers into localised texts for level, time and stock. The stock caption also
 * splits the count into goods that are here and goods on their way.
 */
#include "store/UI/Caption.h"

#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"
#include "store/Game/Cargo/TruckManager.h"
#include "store/Game/Cargo/TruckOrdersHolder.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::UI {

using Engine::Wording;

Wording Caption::Level(int level) { return Wording("VelmoraGeneralTable", "Level") + " " + std::to_string(level); }

Wording Caption::TimeOfDay(int hour, int minute) {
    // Hours 0 and 12 both show as 12, as a 12-hour clock has no 0: 0:05 becomes 12:05 before noon,
    // and 21:05 becomes 09:05 after noon.
    const int shown = hour % 12 == 0 ? 12 : hour % 12;
    const auto minutes = ":" + Engine::PadNumber(minute, 2);
    // Passes both forms, so that the text of each language can use the 12-hour or the 24-hour one.
    return {"General",
            hour < 12 ? "Time before noon" : "Time after noon",
            {Engine::PadNumber(shown, 2) + minutes, Engine::PadNumber(hour, 2) + minutes}};
}

void Caption::ShowStock(Engine::Label& label, const Data::Products::ProductData& product) {
    const auto& shop = Game::VelmoraController::Instance;
    const auto& trucks = Game::Cargo::TruckManager::instance;
    // Includes paid products that are still on their way.
    const int stock = shop ? shop->productsStockCountListHolders.GetStockCount(product.specialId) : 0;
    // Orders are in packs but stock is in single products: 2 packs of 5 are 10 coming, so a stock
    // of 30 shows as 20 here.
    const int coming = trucks ? trucks->Orders().PacksOf(product.specialId) * product.GetMarketBuyCount() : 0;
    const std::string here = std::to_string(stock - coming);
    const auto count =
        coming == 0 ? Wording(here) : Wording("VelmoraGeneralTable", "OnTheWay", {here, std::to_string(coming)});
    label.SetText(Wording("VelmoraGeneralTable", "Stock:") + " " + count);
    // Tests the whole stock, so a product with none here but 10 coming isn't in the warning
    // colour.
    label.colour = Engine::Theme::GetColour(stock == 0 ? "danger" : "textMuted");
}

}  // namespace Velmora::UI
