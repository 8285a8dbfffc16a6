/*
 * Plays in the town to check a stand with priced hats and the places where people stand to take
 * goods. The price check is a lambda that runs twice, before and after SaveAndReturn, so the same
 * expectations must hold for a freshly entered town and for a continued one.
 */
#include "engine/render/SolidText.h"
#include "engine/scene/Scenes.h"
#include "engine/text/NumberFormat.h"
#include "framework/SaveSystem/LevelManager.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/ShelfStorage/PrinterModelController.h"
#include "store/Game/ShelfStorage/ShelfStorage.h"
#include "store/Game/ShelfStorage/ShelfTakeItemPoints.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

class HatStandTest : public TownPlayTest {};

TEST_F(HatStandTest, TellsWhatHatsCostInTheShop) {
    // Finds the stand inside the lambda, so the second call uses the one that exists after
    // SaveAndReturn, not a reference taken before it.
    const auto hats = [] {
        const auto& stand = *Engine::Scenes::FindFirst<Game::ShelfStorage>();
        EXPECT_EQ(Engine::Scenes::FindAll<Game::PrinterModelController>().size(), 9u);
        EXPECT_EQ(stand.GetSpawnedITem(0)->priceText->Text(),
                  Engine::FormatNumber(stand.GetSpawnedITem(0)->GetModelData()->playerEnteredPrice, "#,##0") + "$");
    };
    hats();
    StandBefore(Engine::Scenes::FindFirst<Game::ShelfStorage>()->Owner(), 2.4f);
    TakePicture("town-hat-stand");
    const auto& stand = Engine::Scenes::FindFirst<Game::ShelfStorage>()->Owner();
    LookAt(stand.PointToWorld({0, 0.9f, 0}), stand.PointToWorld({0, 0.1f, 1.6f}));
    EXPECT_TRUE(stand.Get<OutlinableZumo>()->IsShown());
    EXPECT_FALSE(IsShown("interact")) << "they are only shown";
    TakePicture("town-hat-stand-near");
    SaveAndReturn();
    Play(1);
    hats();
}

TEST_F(HatStandTest, PeopleStandAtDifferentPlaces) {
    auto& places = *Engine::Scenes::FindFirst<Game::ShelfTakeItemPoints>();
    auto* first = places.GetItemTakePoint(nullptr);
    auto* second = places.GetItemTakePoint(nullptr);
    EXPECT_NE(first, second);
    EXPECT_EQ(places.GetItemTakePoint(second), second) << "who has a place stays there";
    // An object that isn't one of the points is treated like nullptr. The answer is first again,
    // so handing out a point doesn't reserve it for good.
    EXPECT_EQ(places.GetItemTakePoint(Engine::Scenes::FindObject("places")), first)
        << "one from elsewhere doesn't count";
}

}  // namespace
}  // namespace Velmora
