/*
 * Builds the window where areas of the store are bought, with a floor plan beside a list of areas
 * and two extra buttons in the tab strip. AddStoreManagerWindow puts the parts together and hands
 * them to StoreManagerUI. The plan and the list get templates to copy, which hold shapes and
 * pointers but no numbers, prices or states. Those are left to the components that the templates
 * add.
 */
#include "content/computer/ComputerWindows.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "engine/scene/Template.h"
#include "engine/ui/LongList.h"
#include "framework/UISystem/CardRow.h"
#include "framework/UISystem/StitchedEdge.h"
#include "store/UI/Caption.h"
#include "store/UI/Computer/FloorPlan.h"
#include "store/UI/Computer/FloorPlanRoom.h"
#include "store/UI/Computer/OfficeUpgradeContentItem.h"
#include "store/UI/Computer/StoreManagerUI.h"

namespace Velmora {

using ComputerParts::Text;
using Engine::SceneObject;
using Engine::Ui;
using Game::Computer::UI::OfficeUpgradeContentItem;
using Velmora::UI::Caption;

namespace {

// The general card row supplies the tile, the note and the end. The number goes on the tile, the
// size reuses the note, and the end holds every outcome at once: price, free button and "Yours"
// badge. Whoever fills the row must hide those that don't apply.
const Engine::Template AreaRow("AreaRow", [](SceneObject& object) {
    auto& card = WindowParts::BuildCardRow(object, {"General", "Buy"});
    auto& item = object.Add<OfficeUpgradeContentItem>();
    item.row = card;
    // Has no fill yet. It is kept as numberBg so that its colour can be set for each area.
    auto& ground = Ui::AddBox(*card.tile, "ground", {.fill = {}, .radius = 12});
    ground.Owner().Get<Engine::Rect>()->Fill();
    item.numberBg = ground;
    auto& number = Ui::AddLabel(ground.Owner(), "number", "", 26);
    number.align = Engine::Align::Centre;
    number.Owner().Get<Engine::Rect>()->Fill();
    item.numberText = number;
    item.sizeText = card.note;
    item.priceText = Ui::AddLabel(*card.end, "price", "", 21);
    auto& free = Ui::AddButton(*card.end, "free area", Engine::ControlStyle::Plain, Text("Free"), "video");
    ScreenParts::AddClickSound(free);
    item.adsFreeButton = free;
    // Keeps the badge's whole object, so its ground, icon and text can be switched together.
    item.unlockedTick = Ui::AddBadge(*card.end, "yours", Text("Yours"), "positiveSoft", "positive", "check").Owner();
});

const Engine::Template PlanRoom("PlanRoom", [](SceneObject& object) {
    object.Require<Engine::Rect>();
    auto& room = object.Add<Game::Computer::UI::FloorPlanRoom>();
    auto& floor = object.Add<Engine::Box>();
    floor.style.radius = 10;
    room.floor = floor;
    auto& seam = Ui::AddObject(object, "seam").Add<Trekmont::UISystem::StitchedEdge>();
    seam.Owner().Get<Engine::Rect>()->Fill();
    // Taken from the floor so that the stitches follow its corners. The floor's radius must be set
    // before this line.
    seam.topRadius = seam.bottomRadius = floor.style.radius;
    seam.colour = Engine::Theme::GetColour("accentEdge");
    room.seam = seam.Owner();
    // A radius of 25 is half of the 50 by 50 size, which makes the badge a circle.
    auto& badge = Ui::AddBox(object, "badge", {.fill = {}, .radius = 25});
    badge.Owner().Get<Engine::Rect>()->Sized(50, 50);
    room.badge = badge;
    auto& number = Ui::AddLabel(badge.Owner(), "number", "", 26, "textOnDark");
    number.align = Engine::Align::Centre;
    number.Owner().Get<Engine::Rect>()->Fill();
    room.numberText = number;
});

const Engine::Template PlanPiece("PlanPiece", [](SceneObject& object) {
    object.Require<Engine::Rect>();
    object.Add<Engine::Box>().style = {.fill = {0.64f, 0.44f, 0.28f}, .radius = 3};
});

Game::Computer::UI::FloorPlan& AddPlan(SceneObject& sides) {
    auto& panel = Ui::AddPanel(sides, "plan", false).Owner();
    // The list's column grows by 1, so the plan gets 0.85 / 1.85, or about 46%, of the width they
    // share.
    panel.Add<Engine::StackItem>().grow = 0.85f;
    // The plan sits on an object of its own inside the panel, so the margin of 40 holds for
    // everything drawn in it.
    auto& room = Ui::AddObject(panel, "building");
    room.Get<Engine::Rect>()->Fill(40);
    auto& plan = room.Add<Game::Computer::UI::FloorPlan>();
    plan.roomPrefab = PlanRoom;
    plan.piecePrefab = PlanPiece;
    return plan;
}

void AddBagButton(SceneObject& strip, Game::Computer::UI::StoreManagerUI& window) {
    auto& bag = Ui::AddButton(strip, "shopping bag", Engine::ControlStyle::Dark, Text("Shopping bag"), "bag");
    bag.Owner().Get<Engine::Rect>()->Sized(0, 48);
    ScreenParts::AddClickSound(bag);
    window.shoppingBagCustomizeButton = bag;
    // The level is read from the window once, while the badge is built. A later change of the
    // field must also be written to the badge.
    const auto level = Caption::Level(window.shoppingBagButtonLevel);
    window.shoppingBagLevelText =
        Ui::AddBadge(bag.Owner(), "level", level, "surfaceDarkEdge", "textOnDark", "lock").Owner();
}

}  // namespace

ComputerParts::Window& AddStoreManagerWindow(SceneObject& windows) {
    auto& window = ComputerParts::AddWindow<Game::Computer::UI::StoreManagerUI>(windows, "store manager");
    // The strip takes the two extra buttons and the page takes the contents, so both must exist
    // before anything else is added.
    const auto tabs = ComputerParts::AddTabs(window);
    auto& sign = Ui::AddButton(tabs.strip, "shop sign", Engine::ControlStyle::Dark, Text("Shop sign"), "pencil");
    sign.Owner().Get<Engine::Rect>()->Sized(0, 48);
    ScreenParts::AddClickSound(sign);
    window.tabelaButton = sign;
    AddBagButton(tabs.strip, window);
    auto& sides = Ui::Row(tabs.page, "sides", 20);
    sides.Get<Engine::Rect>()->Fill(24, 20, 24, 20);
    sides.Get<Engine::Stack>()->across = Engine::Stack::Place::Stretch;
    window.plan = AddPlan(sides);
    auto& column = Ui::Column(sides, "column");
    column.Add<Engine::StackItem>().grow = 1;
    window.list = WindowParts::AddList(column, "areas", AreaRow, {0, 108});
    // Neither kind has a panel of its own, as the plan and the list are built once and serve both
    // tabs. The strings are keys in the "Computer" table, so they must match its entries.
    for (const auto* kind : {"Shop floor", "Warehouse"}) {
        window.pageTabsSettings.push_back(
            {.nameLocalizeTableName = "Computer", .nameLocalizeEntryName = kind, .panel = {}, .icon = ""});
    }
    return window;
}

}  // namespace Velmora
