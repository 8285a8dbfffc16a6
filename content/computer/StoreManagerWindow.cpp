#include "content/computer/ComputerWindows.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "engine/scene/Template.h"
#include "engine/ui/LongList.h"
#include "framework/UISystem/CardRow.h"
#include "store/UI/Computer/OfficeUpgradeContentItem.h"
#include "store/UI/Computer/StoreManagerUI.h"

namespace Velmora {

using ComputerParts::Text;
using Engine::SceneObject;
using Engine::Ui;
using Game::Computer::UI::OfficeUpgradeContentItem;

namespace {

const Engine::Template AreaRow("AreaRow", [](SceneObject& object) {
    auto& card = WindowParts::BuildCardRow(object, {"General", "Buy"});
    auto& item = object.Add<OfficeUpgradeContentItem>();
    item.row = card;
    auto& number = Ui::AddLabel(*card.tile, "number", "", 26);
    number.align = Engine::Align::Centre;
    number.Owner().Get<Engine::Rect>()->Fill();
    item.numberText = number;
    item.sizeText = card.note;
    item.priceText = Ui::AddLabel(*card.end, "price", "", 21);
    auto& free = Ui::AddButton(*card.end, "free area", Engine::ControlStyle::Plain, Text("Free"), "video");
    ScreenParts::AddClickSound(free);
    item.adsFreeButton = free;
    item.unlockedTick = Ui::AddBadge(*card.end, "yours", Text("Yours"), "positiveSoft", "positive", "check").Owner();
});

}  // namespace

ComputerParts::Window& AddStoreManagerWindow(SceneObject& windows) {
    auto& window = ComputerParts::AddWindow<Game::Computer::UI::StoreManagerUI>(windows, "store manager");
    const auto tabs = ComputerParts::AddTabs(window);
    window.list = WindowParts::AddList(WindowParts::AddRows(tabs.page), "areas", AreaRow, {0, 92});
    for (const auto* kind : {"Shop floor", "Warehouse"}) {
        window.pageTabsSettings.push_back({.nameLocalizeTableName = "Computer", .nameLocalizeEntryName = kind, .icon = ""});
    }
    return window;
}

}  // namespace Velmora
