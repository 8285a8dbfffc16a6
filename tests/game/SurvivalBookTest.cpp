/*
 * Plays the survival book in a running cabin scene and checks what the player sees and can do with
 * it, from opening it to holding a piece to build. Input goes in as named buttons, keys, taps or
 * raw pointer events; Frames or Play then lets game time run, because the book needs time to open,
 * close and change page. Results are read from scene objects, from the overlay's look, or from
 * Building().CurrentPlaceable(), which tests false while no piece is held. Loops within a test
 * must close the book or cancel the piece before the next round.
 */
#include <algorithm>
#include <optional>
#include <vector>

#include "engine/input/Input.h"
#include "engine/render/PostVolume.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "framework/Input/Focus.h"
#include "framework/UISystem/Gameplay/Items/ItemWheelUI.h"
#include "framework/UISystem/Gameplay/SurvivalBook/BuildableSlotUI.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/Wieldables/IWieldableSurvivalBookHandler.h"
#include "framework/World/PostProcessingManager.h"
#include "tests/game/CabinPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec2;
using Engine::Vec3;
using Trekmont::UISystem::BuildableSlotUI;
using Trekmont::UISystem::MessageDisplayerUI;

/// The book for building.
class SurvivalBookTest : public CabinPlayTest {};

TEST_F(SurvivalBookTest, UseAndPlaceButtonsAreNeverShownTogether) {
    Me().Inventory()->AddItem(MakeItem("Axe"), Items::Holster);
    Play(1);
    ASSERT_TRUE(IsShown("Use"));
    Press("Book");
    Play(1);
    Press("build Wall");
    // An overlap could last a single frame, so each of the 60 frames after the choice is sampled.
    // Checking only the end state would miss it.
    int both = 0;
    for (int frame = 0; frame < 60; ++frame) {
        Frames(1);
        both += IsShown("Use") && IsShown("place piece") ? 1 : 0;
    }
    EXPECT_EQ(both, 0);
    // Without this, zero overlaps could also mean that neither button appeared.
    EXPECT_TRUE(IsShown("place piece"));
}

TEST_F(SurvivalBookTest, BookShowsChaptersOnThePageThatIsReadFirst) {
    const auto& book = *Me().GetModule<Trekmont::IWieldableSurvivalBookHandler>();
    for (const std::string language : {"en", "ar"}) {
        ASSERT_TRUE(Engine::Localisation::Select(language));
        Press("Book");
        Play(1);
        // Arabic is read from right to left, so the page read first is the right one there and the
        // left one in English.
        const auto* first = language == "ar" ? book.RightPages() : book.LeftPages();
        EXPECT_LT(glm::distance(Scenes::FindObject("book menu")->Position(), first->Position()), 0.002f);
        Press("chapter Camp");
        const auto standsOut = [](const char* chapter) {
            return Scenes::FindObject(chapter)->Find("label")->Get<Engine::Label>()->bold;
        };
        EXPECT_TRUE(standsOut("chapter Camp"));
        EXPECT_FALSE(standsOut("chapter House"));
        TakePicture("book-" + language);
        Press("close book");
        Play(1);
    }
}

TEST_F(SurvivalBookTest, BookListsEachPieceOnceAndNoticesDoNotCoverIt) {
    Press("Book");
    Play(1);
    std::vector<std::string> pieces;
    // Inactive slots are included, so a repeated piece is found even if its slot is hidden at the
    // moment.
    for (const auto* slot :
         Scenes::FindObject("book content")->GetAllInChildren<BuildableSlotUI>(Engine::Inactive::Include))
        if (slot->m_BuildableName) pieces.push_back(slot->m_BuildableName->Text());
    // adjacent_find compares neighbours only, so equal names must be sorted next to each other
    // first.
    std::ranges::sort(pieces);
    EXPECT_GT(pieces.size(), 10U);
    EXPECT_EQ(std::ranges::adjacent_find(pieces), pieces.end());

    MessageDisplayerUI::PushMessageByStringMessage({"General1", "Hungry"}, false);
    Play(0.5f);
    TakePicture("book-notice");
    const auto& notice = *Scenes::FindFirst<MessageDisplayerUI>()->Owner().GetInChildren<Engine::Label>();
    const auto& chapter = *Scenes::FindObject("chapter House");
    // The notice must lie more than 80 units before the chapter entry: with the notice at y 100,
    // the entry passes at 181 but not at 180.
    EXPECT_LT(notice.Owner().Get<Engine::Rect>()->ScreenPosition().y + 80,
              chapter.Get<Engine::Rect>()->ScreenPosition().y);
}

TEST_F(SurvivalBookTest, BookOpensInFrontOfThePlayerWhereverHeLooks) {
    // Empty until the first round, which looks straight ahead and stores its result here. That
    // round compares the place with itself; the steeper views that follow are measured against it.
    std::optional<Vec3> level;
    for (const float down : {0.0f, 45.0f, 85.0f, -60.0f}) {
        Stand({1.2f, 0.1f, 0.6f}, 45, down);
        const bool isTurning = level.has_value();
        // The flag is captured by value because the handler keeps the function after this round's
        // variable is gone. The first round gives no look input; the later ones keep turning the
        // view while the book opens.
        Me().lookHandler->SetLookInput([isTurning] { return Vec2(0, isTurning ? 4 : 0); });
        Frames(3);
        Press("Book");
        Play(1.5f);
        // In the view's own space the place should come out the same whichever way he looks, so
        // the rounds can be compared directly.
        const Vec3 place = Me().ViewTransform()->PointToLocal(Scenes::FindObject("book menu")->Position());
        if (!level) level = place;
        EXPECT_LT(glm::distance(place, *level), 0.004f) << down;
        Press("close book");
        Play(1);
    }
}

TEST_F(SurvivalBookTest, ItemWheelOpensWhileTheBookIsBeingPutAway) {
    Press("Book");
    Play(1);
    Press("close book");
    // Two frames leave the book on its way down, which is the moment under test. A longer wait
    // would only show that the wheel opens with empty hands.
    Frames(2);
    Tap(Engine::KeyCode::Tab);
    EXPECT_TRUE(Scenes::FindFirst<Trekmont::UISystem::ItemWheelUI>()->IsVisible());
}

TEST_F(SurvivalBookTest, BookStaysSharpWhileAnItemIsBeingMade) {
    // A reference, so the checks below read the look as it is after the taps and not a copy from
    // before.
    const auto& look = Trekmont::WorldManagement::PostProcessingManager::OverlayVolume()->look;
    Give("Log", 1);
    Press("Book");
    Play(1);
    Press("chapter By hand");
    Play(0.2f);
    Tap({900, 130});  // taps the plank in the book; the pack has one with the same name
    // The check has to fall while the plank is still being made, so the wait is kept short.
    Play(0.2f);
    EXPECT_LT(look.contrast, 0) << "it is being made";
    EXPECT_TRUE(look.sparesHands);
    TakePicture("book-making");
}

TEST_F(SurvivalBookTest, EscapeCancelsThePieceBeforeItPausesTheGame) {
    Stand({-8, 0.1f, -1}, 150, 25);
    Choose("Foundation");
    // Feeds a whole key press, down and then up, so that the next Escape counts as a new press.
    for (const bool down : {true, false}) Engine::Input::FeedKey(Engine::KeyCode::Escape, down);
    Frames(2);
    EXPECT_FALSE(Building().CurrentPlaceable());
    EXPECT_FALSE(Trekmont::Focus::IsPaused());
    // With no piece left to cancel, the same key now reaches the pause.
    for (const bool down : {true, false}) Engine::Input::FeedKey(Engine::KeyCode::Escape, down);
    Frames(2);
    EXPECT_TRUE(Trekmont::Focus::IsPaused());
}

TEST_F(SurvivalBookTest, CampChapterAlsoOffersTheHouse) {
    Press("Book");
    Play(1);
    Press("chapter Camp");
    Play(0.3f);
    Press("build own house");
    Play(1);
    ASSERT_TRUE(Building().CurrentPlaceable());
    EXPECT_EQ(Building().CurrentPlaceable()->m_PlaceableName, "Foundation");
}

TEST_F(SurvivalBookTest, BookAcceptsClicksAsSoonAsItIsVisible) {
    const auto& page = *Scenes::FindObject("book content");
    for (const float rate : {10.0f, 15.0f, 60.0f, 240.0f}) {
        // Twelve rounds: each frame rate is combined with a click at once, 0.2 s later and 0.5 s
        // later, so clicks land at different stages of the opening.
        for (const float later : {0.0f, 0.2f, 0.5f}) {
            Press("Book");
            // The last argument is the length of a frame: 0.1 s at 10 frames a second. The page
            // counts as visible from the first frame in which its scale is above zero.
            ASSERT_TRUE(PlayUntil([&page] { return page.LocalScale().x > 0; }, 2, 1 / rate));
            if (later > 0) Play(later, 1 / rate);
            const auto entry = Scenes::FindObject("build Foundation")->Get<Engine::Rect>()->ScreenPosition();
            for (const bool down : {true, false}) Engine::Input::FeedPointer(0, entry, down);  // both in one frame
            Play(0.1f, 1 / rate);
            EXPECT_TRUE(Building().CurrentPlaceable()) << later << " s later, at " << rate << " frames a second";
            Play(1);
            EXPECT_TRUE(Building().CurrentPlaceable()) << "it stays in the hands";
            // Empties the hands for the next round; otherwise its check would pass with the piece
            // from this one.
            Press("cancel building");
            Play(1);
        }
    }
}

TEST_F(SurvivalBookTest, AFingerCanScrollTheBookWithoutBuilding) {
    Press("Book");
    Play(1);
    auto finger = Scenes::FindObject("build Door wall")->Get<Engine::Rect>()->ScreenPosition();
    const auto from = finger.y;
    Engine::Input::FeedPointer(1, finger, true);
    Frames(2);
    // Ten steps of 20 units, one per frame. From 600 the finger is fed at 600, 580 and so on down
    // to 420, and is lifted at 400 below, so it is a drag and not a tap.
    for (; finger.y > from - 200; finger.y -= 20) {
        Engine::Input::FeedPointer(1, finger, true);
        Frames(1);
    }
    Engine::Input::FeedPointer(1, finger, false);
    Play(1);
    EXPECT_FALSE(Building().CurrentPlaceable());
    const auto* door = Scenes::FindObject("build Door wall")->Get<Engine::Rect>();
    // The entry must follow for more than half of the 200 units; the exact distance is left open.
    EXPECT_LT(door->ScreenPosition().y, from - 100);

    // A short tap on the scrolled page must still choose a piece, so the drag hasn't left the
    // entries blocked.
    Tap(Scenes::FindObject("build Roof")->Get<Engine::Rect>()->ScreenPosition());
    Play(1);
    ASSERT_TRUE(Building().CurrentPlaceable());
    EXPECT_EQ(Building().CurrentPlaceable()->m_PlaceableName, "Roof");

    Press("Book");
    Play(1);
    EXPECT_FALSE(Building().CurrentPlaceable()) << "turning the page puts it away";
    EXPECT_TRUE(IsShown("build Roof"));
}

}  // namespace
}  // namespace Velmora
