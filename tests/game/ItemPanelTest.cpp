/*
 * Plays in the camp and checks the panel that describes an item lying in view: what it says, when
 * it fades and where it stands on screen. The player is put in front of a named item and made to
 * look at it, after which the panel's texts, its opacity and its place are read from the scene.
 * Fading and moving take time, so the tests let some pass after a change before they look.
 */
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "framework/Building/IBuildingController.h"
#include "framework/Building/PlaceableDatabase.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "tests/game/PackPlayTest.h"

namespace Velmora {
namespace {

class ItemPanelTest : public PackPlayTest {
protected:
    // Puts him 1.25 m before the thing, facing along z, and works out the pitch from his eyes,
    // 1.65 m above his feet, to a point just above the thing. On level ground that is 1.6 m down
    // over 1.25 m, about 52 degrees; looking down is positive, hence the minus. His position is
    // read only after landing, or the angle would be wrong.
    void LookAt(const Engine::SceneObject& thing) {
        Me().characterMotor->Teleport(thing.Position() + Engine::Vec3(0, 0.1f, -1.25f));
        Play(0.5f);  // until he has landed
        const Engine::Vec3 eyes = Me().Owner().Position() + Engine::Vec3(0, 1.65f, 0);
        const Engine::Vec3 way = thing.Position() + Engine::Vec3(0, 0.05f, 0) - eyes;
        Me().lookHandler->SetLook(0, glm::degrees(std::atan2(-way.y, way.z)));
        Play(0.8f);
    }
    static Engine::SceneObject& Panel() { return *Engine::Scenes::FindObject("item panel"); }
    static std::string Text(const char* part) { return Panel().FindDeep(part)->Get<Engine::Label>()->Text(); }
    static float Alpha() { return Panel().Get<Engine::CanvasGroup>()->alpha; }
};

TEST_F(ItemPanelTest, ItemPanelDescribesAnItemUntilItIsPickedUp) {
    EXPECT_EQ(Alpha(), 0);
    LookAt(*Engine::Scenes::FindObject("Pellets"));
    EXPECT_GT(Alpha(), 0.95f);
    EXPECT_EQ(Text("name"), "Pellets");
    EXPECT_EQ(Text("stack"), "x40");
    EXPECT_EQ(Text("weight"), "0.4 KG");
    EXPECT_FALSE(Text("description").empty());
    EXPECT_GT(Panel().Get<Engine::Rect>()->ScreenPosition().x, Engine::Application::ScreenPixels().x * 0.55f)
        << "it leaves the thing itself free";
    TakePicture("camp-item");
    auto& building = *Me().GetModule<Trekmont::IBuildingController>();
    building.StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Wall"));
    Play(0.8f);
    TakePicture("camp-item-or-piece");
    EXPECT_LT(Alpha(), 0.05f) << "the pieces to choose from are there";
    building.EndBuilding();
    Play(0.8f);
    // Changes the stack behind the panel's back while it is open; the text has to follow without
    // the player looking away and back.
    Engine::Scenes::FindObject("Pellets")->Get<Trekmont::ItemPickup>()->Item()->SetCurrentStackSize(30);
    Play(0.1f);
    EXPECT_EQ(Text("stack"), "x30") << "a full pack took the rest";
    Press("interact");
    Play(0.5f);
    EXPECT_EQ(Count("Pellets"), 30);
    // Another item may lie behind the one taken, so a visible panel is fine as long as it no
    // longer names the pellets.
    EXPECT_TRUE(Alpha() < 0.05f || Text("name") != "Pellets") << "at most it tells of what lies behind";
}

TEST_F(ItemPanelTest, ItemPanelIsNeverCoveredByMessages) {
    using Trekmont::UISystem::MessageDisplayerUI;
    // The screen position is the middle of the card and y grows downwards, so half the height is
    // taken off. The layout size is in canvas units and needs the scale to become pixels.
    const auto top = [] {
        const auto& card = *Panel().Get<Engine::Rect>();
        return card.ScreenPosition().y - card.LayoutSize().y / 2 * Engine::Canvas::Scale();
    };
    for (const bool thumbs : {false, true}) {
        SCOPED_TRACE(thumbs ? "thumbs" : "keys");
        // The kind of input used last decides the layout: a touch brings up the thumb controls, a
        // key the layout for keys.
        if (thumbs) Tap({640, 200});
        else Tap(Engine::KeyCode::LeftControl);
        LookAt(*Engine::Scenes::FindObject("Cork gun"));
        Me().lookHandler->SetLook(-7, Me().lookHandler->LookAngle().x + 14);  // at the bow that lies beside it
        Play(0.8f);
        ASSERT_LT(Panel().Get<Engine::Rect>()->ScreenPosition().x, Engine::Application::ScreenPixels().x / 2)
            << "at the left";
        const float before = top();
        for (const std::string text : {"Burning", "Way to town", "Ill"}) {
            MessageDisplayerUI::PushMessageByStringMessage({"General1", text}, false);
            Play(0.5f);
            TakePicture("camp-item-told-" + text + (thumbs ? "-thumbs" : ""));
            const bool isLast = text == "Ill";
            // With keys the panel stays through all three messages. With thumbs the third one
            // takes the last free room, and the panel must hide rather than be covered.
            EXPECT_EQ(Alpha() > 0.95f, !thumbs || !isLast) << "no room is left above the thumbs";
            // A hidden panel can't be covered, so its place doesn't matter.
            if (Alpha() == 0) continue;
            for (const auto* toast : Engine::Scenes::FindObject("messages")->GetAllInChildren<Engine::Box>()) {
                const auto& place = *toast->Owner().Get<Engine::Rect>();
                // The lower edge of a message must lie above the upper edge of the panel.
                EXPECT_LT(place.ScreenPosition().y + place.LayoutSize().y / 2 * Engine::Canvas::Scale(), top()) << text;
            }
        }
        // When the messages have run out, the panel must return to within two pixels of where it
        // was, at full opacity.
        EXPECT_TRUE(PlayUntil([&] { return std::abs(top() - before) < 2 && Alpha() > 0.95f; }, 5))
            << "back beside what it tells of";
    }
}

}  // namespace
}  // namespace Velmora
