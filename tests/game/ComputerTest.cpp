#include "store/UI/Computer/ComputerController.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora {
namespace {

/// At the shop's computer.
class ComputerTest : public ShopPlayTest {
protected:
    explicit ComputerTest(bool withPicture = false) : ShopPlayTest(withPicture) {}

    void SetUp() override {
        ShopPlayTest::SetUp();
        Load("Store");
        PassWelcome();
        Play(1);
    }
    void LookAtScreen() {
        const auto& desk = Engine::Scenes::FindFirst<Game::Computer::ComputerController>()->Owner();
        LookAt(desk.PointToWorld({0.12f, 1, 0}), desk.PointToWorld({0.3f, 0, 1.3f}));
    }
    void SitDownAtComputer() {
        LookAtScreen();
        Press("interact");
        ASSERT_TRUE(PlayUntil([this] { return IsShown("Shop"); }, 1));
    }
};

class ComputerPictureTest : public ComputerTest {
protected:
    ComputerPictureTest() : ComputerTest(true) {}
};

TEST_F(ComputerPictureTest, LooksFamiliar) {
    LookAtScreen();
    TakePicture("computer-aimed");
    SitDownAtComputer();
    TakePicture("computer-desktop");
    for (const std::string window : {"Shop", "Prices", "Bills", "Store manager", "Wallpapers", "LEADERBOARD"}) {
        Press(window);
        Play(0.5f);
        TakePicture("computer-" + window);
        Press("desktop");
        Frames(2);
    }
}

}  // namespace
}  // namespace Velmora
