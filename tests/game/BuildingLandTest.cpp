#include "legacy/Game/BuildingHouse/HouseBuildController.h"
#include "legacy/Game/BuildingHouse/LandSaleSignController.h"
#include "legacy/Game/House/HouseMarket.h"
#include "tests/game/TownPlayTest.h"

namespace Hollwick {
namespace {

using Engine::Scenes;

class BuildingLandTest : public Velmora::TownPlayTest {};

TEST_F(BuildingLandTest, AHouseGrowsOnTheOwnLand) {
    Profile().BeginWith(60000);
    auto& site = *Scenes::FindFirst<HouseBuildController>();
    StandBefore(*site.landSaleSign, 1.3f);
    TakePicture("land");
    Press("interact");
    Play(0.3f);
    TakePicture("land-question");
    Press("no");
    EXPECT_EQ(Money(), 60000);
    Play(0.3f);
    Press("interact");
    Press("yes");
    EXPECT_EQ(Money(), 60000 - 6300);
    Frames(10);
    StandBefore(*site.buildSign, 1.3f);
    Press("interact");
    Play(0.5f);
    TakePicture("build-house");
    Press("build");
    ASSERT_EQ(site.HouseStatus(), BuildHouseStatus::Building);
    const int paid = Money();
    EXPECT_LT(paid, 30000);
    Play(30);
    StandBefore(site.Owner(), 9);
    TakePicture("building");
    const auto before = site.HouseBuildTimer();
    EXPECT_LT(before, 1);
    const auto saved = site.SaveMembers();
    site.LoadMembers(saved);
    EXPECT_EQ(site.HouseBuildTimer(), before);
    Profile().BeginWith(-10);  // wages may have taken the last of it meanwhile
    site.LoadMembers({2, 0.001f, 1.0f, 2, 0});
    ASSERT_TRUE(PlayUntil([&] { return site.HouseStatus() == BuildHouseStatus::Builded; }, 5));
    Play(1);
    EXPECT_TRUE(HouseMarket::Instance->Find(site.houseNo)) << "it is his";
    TakePicture("built");
}

}  // namespace
}  // namespace Hollwick
