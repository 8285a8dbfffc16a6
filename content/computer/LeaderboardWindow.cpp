/*
 * Builds the leaderboard window: a list of shops whose rows come from one template, and a fixed
 * table of neighbouring shops with their figures. The window class receives both; no row is filled
 * in here.
 */
#include "content/computer/ComputerWindows.h"
#include "content/screens/WindowParts.h"
#include "engine/scene/Template.h"
#include "engine/ui/LongList.h"
#include "framework/UISystem/CardRow.h"
#include "store/UI/Computer/LeaderboardUI_HWK.h"
#include "store/UI/Computer/LeaderboardUiEmptyslot.h"

namespace Velmora {

using Engine::SceneObject;
using Engine::Ui;

namespace {

// Starts from the common card row and switches off the button and the note, which a ranking has no
// use for. What remains is handed to the slot, together with a medal, a badge for the player and
// the earnings.
const Engine::Template ShopRow("LeaderboardRow", [](SceneObject& object) {
    auto& card = WindowParts::BuildCardRow(object, "");
    card.button->Owner().SetActive(false);
    card.note->Owner().Parent()->SetActive(false);
    auto& slot = object.Add<Game::Computer::UI::LeaderboardUiEmptyslot>();
    // A radius of 24 on a box of 48 by 48 makes a disc. Its fill stays empty here, and the slot
    // holds the box.
    auto& medal = Ui::AddBox(*card.tile, "medal", {.fill = {}, .radius = 24});
    medal.Owner().Get<Engine::Rect>()->Sized(48, 48);
    slot.medal = medal;
    auto& rank = Ui::AddLabel(medal.Owner(), "rank", "", 22);
    rank.align = Engine::Align::Centre;
    rank.Owner().Get<Engine::Rect>()->Fill();
    slot.rankText = rank;
    slot.nameText = card.name;
    slot.isPlayerIcon = Ui::AddBadge(*card.end, "you", ComputerParts::Text("You"), "selected", "textOnDark").Owner();
    slot.priceText = Ui::AddLabel(*card.end, "earned", "", 22);
});

}  // namespace

ComputerParts::Window& AddLeaderboardWindow(SceneObject& windows) {
    auto& window = ComputerParts::AddWindow<Game::Computer::UI::LeaderboardUI_HWK>(windows, "leaderboard");
    // Written from the highest figure, 480000, down to 900. The player's own shop is not among
    // them.
    window.neighbours = {{"Lindenhof Tailors", 480000}, {"Molli", 265000},      {"Casa Lino", 142000},
                         {"Bluebird Boutique", 78000},  {"Petit Point", 41000}, {"Old Mill Outfitters", 22500},
                         {"Knot & Needle", 11800},      {"The Odd Sock", 5600}, {"Corner Stitch", 2400},
                         {"Grandma's Attic", 900}};
    window.list = WindowParts::AddList(WindowParts::AddRows(window.Owner()), "shops", ShopRow, {0, 76});
    return window;
}

}  // namespace Velmora
