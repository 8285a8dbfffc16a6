/*
 * Moves items about with a fed mouse, fingers and keys, and checks that they end up in the right
 * slot, that none is lost and that tooltip, wheel and hints keep up. A drag is a row of pointer
 * positions with frames between them, since the game has to see the press, the way and the release
 * one after another. Drag does this in one go, while tests that check something halfway feed the
 * pointer themselves. SlotOf finds a slot by the item in it, so it has to be asked again after a
 * move. Pointer 0 is the mouse, higher numbers are fingers, and y grows downwards.
 */
#include "engine/input/Input.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Inventory/Managers/ItemDropHandler.h"
#include "framework/UISystem/Gameplay/Items/ItemAttachmentsUI.h"
#include "framework/UISystem/Gameplay/Items/ItemInspectionUI.h"
#include "framework/UISystem/Gameplay/Items/ItemInspectorUI.h"
#include "framework/UISystem/Gameplay/Items/ItemWheelUI.h"
#include "framework/UISystem/Gameplay/Items/WheelSlotUI.h"
#include "framework/Wieldables/IWieldableSelectionHandler.h"
#include "tests/game/PackPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;

class PackDragTest : public PackPlayTest {};

TEST_F(PackDragTest, DraggedItemsAreNeverLost) {
    Give("Stone", 5);
    Give("Log", 7);
    Press("Pack");
    Play(0.5f);
    const auto& pack = *Me().Inventory()->GetContainerWithName("Backpack");
    const int stones = Count("Stone");
    // With Control held the drag takes half of the stack, rounded down: of 7 logs 3 go and 4 stay.
    Engine::Input::FeedKey(Engine::KeyCode::LeftControl, true);
    Drag(SlotOf("Log").Owner(), EmptySlotOf(pack).Owner());
    Engine::Input::FeedKey(Engine::KeyCode::LeftControl, false);
    EXPECT_EQ(pack[1].Item()->CurrentStackSize(), 4);
    EXPECT_EQ(pack[2].Item()->CurrentStackSize(), 3) << "halved";
    // Slot 0 holds the stones and slot 1 the first logs. Two different items can't be stacked, so
    // they are exchanged.
    Drag(SlotOf("Stone").Owner(), SlotOf("Log").Owner());
    EXPECT_EQ(pack[0].Item()->Name(), "Log") << "they changed places";
    // Let go over the background of the slots and then over a seam, neither of which can take an
    // item.
    Drag(SlotOf("Stone").Owner(), *SlotOf("Stone").Owner().Parent()->Parent());
    Drag(SlotOf("Stone").Owner(), *Engine::Scenes::FindObject("seam"));
    EXPECT_EQ(Count("Stone"), stones) << "back where it was";
    const auto& belt = *Me().Inventory()->GetContainerWithName("Belt");
    belt[0].SetItem(MakeItem("Axe"));
    // An exchange would put the stones where the axe was. As the belt refuses them, the axe has to
    // stay too.
    Drag(SlotOf("Axe").Owner(), SlotOf("Stone").Owner());
    EXPECT_EQ(belt.GetItemCount("Axe"), 1) << "stones don't belong on the belt";
    Me().Owner().Get<Trekmont::InventorySystem::ItemDropHandler>()->m_SackTemplate = nullptr;  // for heaps
    const auto logs = SlotOf("Log").Owner().Get<Engine::Rect>()->ScreenPosition();
    // Takes the logs, moves halfway and then into the corner of the screen, and lets go there,
    // outside the pack.
    for (const auto& [point, down] :
         {std::pair{logs, true}, {logs * 0.5f, true}, {Engine::Vec2(2), true}, {Engine::Vec2(2), false}}) {
        Engine::Input::FeedPointer(0, point, down);
        Frames(2);
    }
    Press("close pack");
    Play(0.5f);
    // The two stacks of 4 and 3 still make 7.
    EXPECT_EQ(Count("Log"), 7);
}

TEST_F(PackDragTest, ControlDragMovesHalfAStack) {
    const auto& pack = *Me().Inventory()->GetContainerWithName("Backpack");
    Press("Pack");
    Play(0.5f);
    // Both Control keys halve the stack. None stands for no key at all, so the same steps also
    // cover the plain drag.
    for (const auto key : {Engine::KeyCode::LeftControl, Engine::KeyCode::RightControl, Engine::KeyCode::None}) {
        const auto& heap = EmptySlotOf(pack);
        heap.Slot()->SetItem(MakeItem("Log", 7));
        // Asked for only after the heap has been filled. Before that it would be the same slot,
        // and the drag would lead nowhere.
        const auto& free = EmptySlotOf(pack);
        Engine::Input::FeedKey(key, true);
        Drag(heap.Owner(), free.Owner());
        Engine::Input::FeedKey(key, false);
        const bool halves = key != Engine::KeyCode::None;
        // Half of 7 is 3, and the heap keeps 4. Without the key all 7 go and the heap is left
        // empty.
        EXPECT_EQ(free.ShownItem()->CurrentStackSize(), halves ? 3 : 7);
        EXPECT_EQ(heap.Slot()->HasItem(), halves);
    }
}

TEST_F(PackDragTest, ItemsBeyondAFullStackGoIntoAnotherSlotOfTheCrate) {
    Give("Log", 18);
    const auto& pack = *Me().Inventory()->GetContainerWithName("Backpack");
    const auto& inside = *Crate().ItemContainer();
    // The sums below rest on the logs the crate comes with, so the test stops here if that amount
    // changes.
    ASSERT_EQ(inside.GetItemCount("Log"), 12);
    Use(Crate().Owner(), 0.4f);
    Engine::Input::FeedKey(Engine::KeyCode::LeftControl, true);
    // Pack and crate both hold logs, so the container has to be named. Half of 18 is 9, but only 8
    // fit onto the 12 there, and the ninth needs a slot of its own.
    Drag(SlotOf("Log", &pack).Owner(), SlotOf("Log", &inside).Owner());
    Engine::Input::FeedKey(Engine::KeyCode::LeftControl, false);
    EXPECT_EQ(inside.GetItemCount("Log"), 12 + 9) << "a stack is 20";
    EXPECT_EQ(pack.GetItemCount("Log"), 9);
}

TEST_F(PackDragTest, ItemDraggedByFingerIsShownAboveTheFinger) {
    Give("Log", 1);
    Press("Pack");
    Play(0.5f);
    const auto& dragged = *Scenes::FindObject("dragged")->Get<Engine::Rect>();
    constexpr int Mouse = 0, Finger = 1;
    for (const int pointer : {Finger, Mouse}) {
        const auto home = SlotOf("Log").Owner().Get<Engine::Rect>()->ScreenPosition();
        const auto away = home + Engine::Vec2(0, 200);
        // The first position takes the log and the second carries it 200 down, where it is held
        // until the picture is taken.
        for (const auto point : {home, away}) {
            Engine::Input::FeedPointer(pointer, point, true);
            Frames(2);
        }
        Play(1);
        TakePicture(pointer == Finger ? "pack-finger" : "pack-mouse");
        // The item hangs 90 above a finger, which would cover it otherwise, and right at the
        // mouse.
        EXPECT_NEAR(away.y - dragged.ScreenPosition().y, pointer == Finger ? 90 : 0, 1);
        // Let go at home, so that the next pointer finds the log in the same slot.
        Engine::Input::FeedPointer(pointer, home, false);
        Frames(2);
    }
}

TEST_F(PackDragTest, TooltipNamesTheItemUnderTheMouse) {
    Give("Log", 1);
    Give("Stone", 1);
    const auto& tip = *Scenes::FindFirst<Trekmont::UISystem::ItemInspectionUI>();
    // Points at a place and gives the name the tooltip tells there, or nothing if it is hidden.
    // The label may still hold the last name then, so its text alone would mislead.
    const auto toldAt = [&](const Engine::SceneObject& place, bool isPressed) {
        Engine::Input::FeedPointer(0, place.Get<Engine::Rect>()->ScreenPosition(), isPressed);
        Play(0.3f);
        return tip.m_CanvasGroup->alpha == 0 ? "" : tip.m_Texts->m_NameText->Text();
    };
    Press("Pack");
    Play(0.5f);
    EXPECT_EQ(toldAt(SlotOf("Stone").Owner(), false), "Stone");
    EXPECT_EQ(toldAt(SlotOf("Log").Owner(), false), "Log");
    EXPECT_EQ(toldAt(SlotOf("Log").Owner(), true), "") << "it would lie over what is dragged";
    EXPECT_EQ(toldAt(*Scenes::FindObject("close pack"), false), "");

    (*Me().Inventory()->GetContainerWithName("Backpack"))[4].SetItem(MakeItem("Rope"));
    (*Me().Inventory()->GetContainerWithName("Belt"))[5].SetItem(MakeItem("Axe"));
    // The card with the chosen item. The tooltip has to end to the left of it for both items, one
    // in the pack and one on the belt.
    const auto card =
        Scenes::FindFirst<Trekmont::UISystem::ItemInspectorUI>()->Owner().Get<Engine::Rect>()->LayoutArea();
    for (const char* item : {"Rope", "Axe"}) {
        EXPECT_EQ(toldAt(SlotOf(item).Owner(), false), item);
        TakePicture(std::string("pack-tip-") + item);
        const auto told = tip.m_CanvasGroup->Owner().Get<Engine::Rect>()->LayoutArea();
        EXPECT_LE(told.max.x, card.min.x) << "it hides what is told about the chosen thing";
        // The middle of the slot has to stay free too, or the tooltip would cover the very thing
        // it names.
        EXPECT_FALSE(told.Contains(SlotOf(item).Owner().Get<Engine::Rect>()->LayoutArea().Centre())) << item;
    }
}

TEST_F(PackDragTest, TooltipDisappearsWithItsSlot) {
    Give("Air rifle", 1);
    Give("Scope", 1);
    auto& bags = *Me().GetModule<Trekmont::IInventoryInspectManager>();
    const auto& tip = *Scenes::FindFirst<Trekmont::UISystem::ItemInspectionUI>();
    Tap(Engine::KeyCode::I);
    Play(0.5f);
    // The attachment places belong to the chosen item, so the rifle has to be chosen first.
    Engine::Pointing::Click(SlotOf("Air rifle").Owner());
    const auto& places = Scenes::FindFirst<Trekmont::UISystem::ItemAttachmentsUI>()->m_AttachmentSlots;
    // Points beside the middle first and then at it. The mouse so really moves, even if it was
    // already resting there, and the tooltip has a reason to appear.
    const auto pointAt = [&](int place) {
        const auto middle = places[place].SlotUI->Owner().Get<Engine::Rect>()->ScreenPosition();
        for (const float aside : {2.0f, 0.0f}) {
            Engine::Input::FeedPointer(0, middle + Engine::Vec2(aside), false);
            Play(0.3f);
        }
        EXPECT_EQ(tip.m_CanvasGroup->alpha, 1);
    };
    for (const auto& [place, fitting] : {std::pair{0, "Scope"}, {1, "Magazine"}}) {
        pointAt(place);
        TakePicture(std::string("pack-place-") + fitting);
        // The name of the fitting item is a wording within the wording, so both are read in the
        // language in use.
        const Engine::Wording wanted("General1", "Fits here", {Engine::Wording("General1", fitting)});
        EXPECT_EQ(tip.m_Hint->Text(), wanted.Read());
    }
    Drag(SlotOf("Scope").Owner(), places[0].SlotUI->Owner());
    pointAt(0);
    TakePicture("pack-place-taken");
    // The tooltip itself is still there, as pointAt has checked, but a taken place no longer says
    // what would fit.
    EXPECT_FALSE(tip.m_Hint->IsActiveAndEnabled());

    // When the window frees the mouse, it puts it in the middle.
    bags.onInspectStarted.Add(&Me(), [](auto) {
        Me().AfterReal(0, [] { Engine::Input::FeedPointer(0, {640, 359}, false); });
    });
    // Waiting i frames more in each round shifts the closing against that check, so all eight
    // positions come up once.
    for (int i = 0; i < 8; ++i) {  // a resting mouse is only checked every eighth frame
        pointAt(0);
        Frames(i);
        for (const auto key : {Engine::KeyCode::Escape, Engine::KeyCode::I}) {
            Engine::Input::FeedKey(key, true);
            Play(0.1f, 0.1f);
            Engine::Input::FeedKey(key, false);
            Play(0.1f, 0.1f);
        }
        Play(0.4f, 0.1f);
        // Shows that the pack really is open again. A closed one would hide the tooltip anyway and
        // prove nothing.
        EXPECT_TRUE(bags.InventoryOpen());
        EXPECT_EQ(tip.m_CanvasGroup->alpha, 0) << "opened again " << i;
    }
    pointAt(0);
    // The mouse keeps resting where the slot was. The tooltip has to go because its slot does, not
    // because the mouse moved.
    Press("Make");  // with a finger
    Play(0.5f);
    EXPECT_EQ(tip.m_CanvasGroup->alpha, 0);
}

TEST_F(PackDragTest, AttachesAScopeToTheRifle) {
    Give("Air rifle", 1);
    Give("Scope", 1);
    Give("Stone", 2);
    // The one he was given and those already lying about. This sum has to be the same at the end.
    const auto scopes = 1 + CountLying("Scope");
    Press("Pack");
    Play(0.5f);
    // Keeps hold of the rifle itself, so that its sight can be read without looking for its slot
    // again.
    const auto rifle = SlotOf("Air rifle").ShownItem();
    // The rifle stores its sight as the id of an item. A free place is an item as well, named
    // "Empty", so the lookup finds something in both cases.
    const auto attached = [&] { return Trekmont::ItemDatabase::GetItemById(rifle->GetProperty("Sight")->ItemId()); };
    auto& sight = *Scenes::FindFirst<Trekmont::UISystem::ItemAttachmentsUI>()->m_AttachmentSlots[0].SlotUI;
    Drag(SlotOf("Stone").Owner(), sight.Owner());
    EXPECT_EQ(Count("Stone"), 2) << "a stone is no sight";
    Drag(SlotOf("Scope").Owner(), sight.Owner());
    EXPECT_EQ(attached()->m_Name, "Scope");
    EXPECT_EQ(Count("Scope"), 0);
    TakePicture("pack-rifle");
    // A double tap takes the scope off and puts it back among his things.
    TapTwice(sight.Owner());
    EXPECT_EQ(attached()->m_Name, "Empty");
    EXPECT_EQ(Count("Scope"), 1);

    Drag(SlotOf("Scope").Owner(), SlotOf("Air rifle").Owner());
    EXPECT_EQ(attached()->m_Name, "Scope") << "let go over the rifle itself";
    EXPECT_EQ(Count("Scope"), 0);
    // Starts to drag the scope off the rifle and holds it over the stone. In that state the rifle
    // is dropped, so the place the scope came from is gone when it is let go.
    Engine::Input::FeedPointer(0, sight.Owner().Get<Engine::Rect>()->ScreenPosition(), true);
    Frames(2);
    Engine::Input::FeedPointer(0, SlotOf("Stone").Owner().Get<Engine::Rect>()->ScreenPosition(), true);
    Frames(2);
    Press("Drop");  // with another finger
    Engine::Input::FeedPointer(0, Engine::Vec2(2), false);
    Play(0.5f);
    Press("close pack");
    EXPECT_EQ(Count("Air rifle"), 0);
    // It may end up with him or on the ground, so both are counted together.
    EXPECT_EQ(Count("Scope") + CountLying("Scope"), scopes) << "it was in the fingers, and is still somewhere";
}

TEST_F(PackDragTest, ChoosesAToolFromTheWheel) {
    const auto& belt = *Me().Inventory()->GetContainerWithName("Belt");
    for (const char* tool : {"Axe", "Hammer", "Air rifle"}) {
        // The sum gives the next free slot: 0 for the axe, 1 for the hammer and 2 for the rifle.
        // This needs a belt without axe or hammer at the start.
        belt[belt.GetItemCount("Axe") + belt.GetItemCount("Hammer")].SetItem(MakeItem(tool));
    }
    Play(2);
    const auto& hands = *Me().GetModule<Trekmont::IWieldableSelectionHandler>();
    const auto& wheel = *Scenes::FindFirst<Trekmont::UISystem::ItemWheelUI>();
    const Engine::Vec2 middle = wheel.Owner().Get<Engine::Rect>()->ScreenPosition();
    // The first slot of the belt is at the top of the wheel. The second follows to the left, about
    // 60 degrees from it.
    const Engine::Vec2 up = middle + Engine::Vec2(0, -200), upLeft = middle + Engine::Vec2(-170, -100);

    // With the key held, pointing is enough, and letting go of the key takes the tool. The hammer
    // lies in slot 1.
    Engine::Input::FeedKey(Engine::KeyCode::Tab, true);
    Play(0.5f);
    Engine::Input::FeedPointer(0, upLeft, false);
    Play(0.3f);
    TakePicture("wheel");
    Engine::Input::FeedKey(Engine::KeyCode::Tab, false);
    Play(0.2f);
    EXPECT_FALSE(wheel.IsVisible()) << "let go";
    EXPECT_EQ(hands.SelectedIndex(), 1);

    Press("Tools");
    Play(0.5f);
    EXPECT_TRUE(wheel.IsVisible()) << "only tapped";
    // A tapped wheel has no key to let go of, so it stays until a touch on one of its pieces ends.
    // That picks the axe in slot 0.
    Engine::Input::FeedPointer(0, up, true);
    Play(0.2f);
    Engine::Input::FeedPointer(0, up, false);
    Play(0.2f);
    EXPECT_FALSE(wheel.IsVisible());
    EXPECT_EQ(hands.SelectedIndex(), 0);
}

/// The wheel shows up over the pack while a tool is dragged, and disappears again.
TEST_F(PackDragTest, ToolDraggedOntoTheWheelGoesToTheBelt) {
    const auto& belt = *Me().Inventory()->GetContainerWithName("Belt");
    const auto& wheel = *Scenes::FindFirst<Trekmont::UISystem::ItemWheelUI>();
    const auto& dragged = *Scenes::FindObject("dragged");
    const auto& details = Scenes::FindFirst<Trekmont::UISystem::ItemInspectorUI>()->Owner();
    // The canvases are listed in the order they are drawn, so the one that comes earlier is
    // covered by the later one.
    const auto isBehind = [](const Engine::SceneObject& one, const Engine::SceneObject& other) {
        const auto shown = Engine::Canvas::Shown(Engine::Canvas::Space::Screen);
        return std::ranges::find(shown, one.GetInParents<Engine::Canvas>()) <
               std::ranges::find(shown, other.GetInParents<Engine::Canvas>());
    };
    for (const std::string language : {"en", "ar"}) {
        SCOPED_TRACE(language);
        Engine::Localisation::Select(language);
        Give("Knife", 1);
        Press("Pack");
        Play(0.5f);
        // From the middle of the wheel to there, and far out in the lowest piece.
        for (const auto& [place, isOnBelt] : {std::pair{Engine::Vec2(0), false}, {Engine::Vec2(70, 149), true}}) {
            const auto from = SlotOf("Knife").Owner().Get<Engine::Rect>()->ScreenPosition();
            // A press alone is no drag. Only the step of 40 upwards makes it one and brings up the
            // wheel.
            for (const float up : {0, 40}) {
                Engine::Input::FeedPointer(0, from - Engine::Vec2(0, up), true);
                Frames(4);
            }
            // Read only now, while the tool is being dragged, because the wheel then lies over the
            // details of the chosen item.
            const auto middle = wheel.m_Circle->Get<Engine::Rect>()->ScreenPosition();
            EXPECT_NEAR(middle.x, details.Get<Engine::Rect>()->ScreenPosition().x, 20) << "it hides a station";
            Engine::Input::FeedPointer(0, middle + place, true);
            Play(0.5f);
            TakePicture("wheel-drag-" + language);
            // The knife has to be drawn over the wheel, or he couldn't see what he is holding.
            EXPECT_TRUE(isBehind(wheel.Owner(), dragged));
            Engine::Input::FeedPointer(0, middle + place, false);
            Frames(3);
            EXPECT_EQ(Count("Knife"), 1) << "it fell to the ground";
            EXPECT_EQ(belt[3].HasItem(), isOnBelt);
        }
        // Takes the knife away, so that the next language starts with the slot free and counts one
        // knife, not two.
        belt[3].SetItem(nullptr);
        Press("close pack");
        Play(0.5f);
    }
}

TEST_F(PackDragTest, OnlyTheFingerThatTookAnItemDropsIt) {
    Give("Log", 1);
    Give("Stone", 1);
    Press("Pack");
    Play(0.5f);
    const auto log = SlotOf("Log").Owner().Get<Engine::Rect>()->ScreenPosition();
    const auto stone = SlotOf("Stone").Owner().Get<Engine::Rect>()->ScreenPosition();
    constexpr Engine::Vec2 Away{0, 100}, Outside{2, 2};
    // Leads a finger along the way and leaves it pressed at the end, so that another can join in.
    const auto touch = [this](int finger, std::initializer_list<Engine::Vec2> way) {
        for (const auto place : way) {
            Engine::Input::FeedPointer(finger, place, true);
            Frames(2);
        }
    };
    touch(1, {log, log + Away});
    touch(2, {stone, stone + Away, Outside});
    Engine::Input::FeedPointer(2, Outside, false);
    Frames(2);
    // The second finger came while the log was already held. Its release outside must not end the
    // drag of the first.
    EXPECT_TRUE(Scenes::FindObject("dragged")->ActiveSelf());
    Engine::Input::FeedPointer(1, log, false);
    Frames(2);
    EXPECT_EQ(Count("Log") + Count("Stone"), 2);
}

TEST_F(PackDragTest, HintIsBackAfterThePackWasClosedDuringADrag) {
    Give("Log", 1);
    Press("Pack");
    Play(0.5f);
    const auto log = SlotOf("Log").Owner().Get<Engine::Rect>()->ScreenPosition();
    const auto away = log + Engine::Vec2(0, 100);
    for (const auto place : {log, away}) {
        Engine::Input::FeedPointer(0, place, true);
        Frames(2);
    }
    // Closes the pack while the log is still held. The finger is lifted only after that, when no
    // slot is there to take it.
    Tap(Engine::KeyCode::I);
    Play(0.5f);
    Engine::Input::FeedPointer(0, away, false);
    Frames(2);
    // With the log gone, nothing is left to be chosen when the pack opens again, so the hint has
    // to be there.
    Me().Inventory()->RemoveItems("Log", 1, Items::Everything);
    Press("Pack");
    Play(0.5f);
    TakePicture("pack-hint");
    const std::string wanted = Engine::Wording("General1", "Nothing chosen").Read();
    // Hidden labels are searched too. If the hint stayed hidden, it is still found and the check
    // below fails properly.
    const auto labels = Scenes::FindObject("pack")->GetAllInChildren<Engine::Label>(Engine::Inactive::Include);
    const auto hint = std::ranges::find(labels, wanted, [](const auto* label) { return label->Text(); });
    EXPECT_TRUE((*hint)->IsActiveAndEnabled());
}

}  // namespace
}  // namespace Velmora
