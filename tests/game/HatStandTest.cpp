#include "engine/render/SolidText.h"
#include "engine/scene/Scenes.h"
#include "engine/text/NumberFormat.h"
#include "framework/SaveSystem/LevelManager.h"
#include "store/Game/ShelfStorage/PrinterModelController.h"
#include "store/Game/ShelfStorage/ShelfStorage.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

class HatStandTest : public TownPlayTest {};

TEST_F(HatStandTest, TellsWhatHatsCostInTheShop) {
    const auto hats = [] {
        const auto& stand = *Engine::Scenes::FindFirst<Game::ShelfStorage>();
        EXPECT_EQ(Engine::Scenes::FindAll<Game::PrinterModelController>().size(), 6u);
        EXPECT_EQ(stand.GetSpawnedITem(0)->priceText->Text(),
                  Engine::FormatNumber(stand.GetSpawnedITem(0)->GetModelData()->playerEnteredPrice, "#,##0") + "$");
    };
    hats();
    StandBefore(Engine::Scenes::FindFirst<Game::ShelfStorage>()->Owner(), 1.8f);
    TakePicture("town-hat-stand");
    Trekmont::LevelManager::Instance()->SaveGame();
    FinishSaving();
    Restart();
    Load("Town");
    WaitForCover();
    Play(1);
    hats();
}

}  // namespace
}  // namespace Velmora
