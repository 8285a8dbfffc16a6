#include "engine/render/Texture.h"
#include "store/Game/ProductPaint/PaintScene.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora {
namespace {

using Engine::Input;
using Engine::Vec2;
using Game::PersonType;
using Game::ProductPaint::PaintScene;

class StudioTest : public ShopPlayTest {
protected:
    StudioTest() : ShopPlayTest(true) {}
    static PaintScene& Studio() { return *PaintScene::Instance; }
    void Open(int slot = 0) {
        Load("Store");
        PassWelcome();
        Profile().UpdatePocketMoneyCount(5000, false);
        Studio().ActiveProductPaintAre(slot, [] {});
        Play(1);
    }
    /// Shares of the screen, from the top left.
    void Draw(std::initializer_list<Vec2> line) {
        const Vec2 screen(width, height);
        for (const auto& point : line) {
            Input::FeedPointer(1, point * screen, true);
            Frames(2);
        }
        Input::FeedPointer(1, *(line.end() - 1) * screen, false);
        Frames(1);
    }
    static std::size_t Painted() {
        const auto& pixels = Studio().Picture()->Pixels();
        std::size_t count = 0;
        for (std::size_t i = 3; i < pixels.size(); i += 4) count += pixels[i] > 127;
        return count;
    }
};

TEST_F(StudioTest, PaintsOnTheShirt) {
    Open();
    TakePicture("studio-garment");
    Press("Brush");
    Play(0.5f);
    EXPECT_EQ(Painted(), 0u);
    Draw({{0.36f, 0.4f}, {0.4f, 0.55f}, {0.44f, 0.4f}});
    const auto one = Painted();
    EXPECT_GT(one, 1000u);
    TakePicture("studio-brush");
    Press("Stickers");
    Play(0.5f);
    Draw({{0.4f, 0.6f}});
    EXPECT_GT(Painted(), one);
    TakePicture("studio-stickers");
    Press("Undo");
    EXPECT_EQ(Painted(), one);
    Draw({{0.2f, 0.8f}, {0.3f, 0.8f}});  // beside it: the view turns
    TakePicture("studio-turned");
    EXPECT_EQ(Painted(), one);
    Press("buy");
    Play(1);
    EXPECT_FALSE(Studio().IsActive());
    TakePicture("studio-closed");
}

}  // namespace
}  // namespace Velmora
