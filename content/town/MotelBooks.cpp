#include "content/town/MotelBooks.h"

#include "content/people/PersonLook.h"
#include "content/screens/FaceCards.h"
#include "content/screens/WindowParts.h"
#include "engine/render/Texture.h"
#include "engine/scene/Template.h"
#include "engine/ui/LongList.h"
#include "framework/UISystem/CardRow.h"
#include "legacy/Game/Hotel/AdvertsUI.h"
#include "legacy/Game/Hotel/ReportsUI.h"
#include "legacy/Game/Hotel/RoomsUI.h"
#include "legacy/Game/Hotel/WorkersUI.h"
#include "store/ScriptableObjects/Billboard/BillboardScriptableObject.h"

namespace Velmora {
namespace {

using namespace Hollwick::Motel;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Template;
using Engine::Ui;
using Trekmont::UISystem::CardRow;

Engine::Wording Text(const char* entry) { return {"Motel", entry}; }

const Template MotelRow("MotelRow", [](SceneObject& object) {
    auto& card = WindowParts::BuildCardRow(object, Text("Pay"));
    card.tile->SetActive(false);
});
const Template RoomRow("MotelRoomRow", [](SceneObject& object) {
    auto& card = WindowParts::BuildCardRow(object, "");
    card.button->Owner().SetActive(false);
    Ui::AddIcon(*card.tile, "bed", "home", 40, "textMuted").Owner().Get<Rect>()->At({0.5f, 0.5f});
    card.lock->SetActive(false);
});

CardRow& AddRow(SceneObject& rows, const char* icon, const char* action) {
    auto& object = Ui::AddObject(rows, action);
    object.Get<Rect>()->Sized(0, 92);
    auto& card = WindowParts::BuildCardRow(object, Text(action));
    Ui::AddIcon(*card.tile, "icon", icon, 40, "text").Owner().Get<Rect>()->At({0.5f, 0.5f});
    return card;
}

void AddRoomsTab(ComputerParts::Window& window, SceneObject& page) {
    auto& tab = ComputerParts::AddWindow<RoomsUI>(page, "rooms");
    auto& rows = WindowParts::AddRows(tab.Owner());
    tab.roomUiList = WindowParts::AddList(rows, "rooms", RoomRow, {480, 92});
    auto& none = Ui::AddLabel(tab.Owner(), "none", Text("No rooms"), 22, "textMuted");
    none.align = Engine::Align::Centre;
    none.takesPointer = false;
    none.Owner().Get<Rect>()->Fill();
    tab.noHaveRoomText = none.Owner();
    window.pageTabsSettings.push_back({"Motel", "Rooms", tab, 0, ""});
}

void AddIncomeTab(ComputerParts::Window& window, SceneObject& page) {
    auto& tab = ComputerParts::AddWindow<ReportsUI>(page, "income");
    const auto sides = WindowParts::AddListAndPanel(tab.Owner(), WindowParts::PanelSide::Start);
    Ui::AddLabel(sides.panel, "earned", Text("Earned by the rooms"), 22).align = Engine::Align::Centre;
    auto& sum = Ui::AddLabel(sides.panel, "sum", "", 52, "positive");
    sum.align = Engine::Align::Centre;
    sum.Owner().Add<Engine::StackItem>().grow = 1;
    tab.totalIncomeValueText = sum;
    tab.takeMoneyButton = WindowParts::AddMainButton(sides.panel, "take money", Text("Take money"));
    Ui::AddLabel(sides.list, "open", Text("Open invoices"), 22);
    tab.invoiceTemplates = WindowParts::AddList(sides.list, "invoices", MotelRow, {0, 88});
    window.pageTabsSettings.push_back({"Motel", "Income", tab, 0, ""});
}

void AddStaffTab(ComputerParts::Window& window, SceneObject& page) {
    auto& tab = ComputerParts::AddWindow<WorkersUI>(page, "staff");
    tab.list = AddFaceCards(tab.Owner(), "motel staff");
    const auto add = [&tab](WorkerType type, int price, const char* name, int look) {
        Data::Picture portrait;
        portrait.texture = Engine::Texture::Load("ui/people/" + std::to_string(look) + ".png");
        tab.workers.push_back({type, price, name, std::string(name) + " text", portrait});
    };
    constexpr int securityBuyPrice = 750, receptionBuyPrice = 600, cleanerBuyPrice = 900;
    add(WorkerType::Reception, receptionBuyPrice, "Receptionist", MotelLooks::Receptionist);
    add(WorkerType::Cleaner, cleanerBuyPrice, "Cleaner", MotelLooks::Cleaner);
    add(WorkerType::Security, securityBuyPrice, "Guard", LookOf("Guard"));
    window.pageTabsSettings.push_back({"Motel", "Staff", tab, 0, ""});
}

void AddAdvertsTab(ComputerParts::Window& window, SceneObject& page) {
    auto& tab = ComputerParts::AddWindow<AdvertsUI>(page, "adverts");
    auto& terms = tab.Owner().Add<BillboardScriptableObject>();
    terms.adsPrice = 400;
    terms.adsTime_Day = 3;
    auto& rows = WindowParts::AddRows(tab.Owner());
    for (auto& row : tab.templates) row = AddRow(rows, "megaphone", "Advertise");
    window.pageTabsSettings.push_back({"Motel", "Adverts", tab, 0, ""});
}

}  // namespace

ComputerParts::Window& AddMotelBooks(SceneObject& parent) {
    auto& window = ComputerParts::AddWindow(parent, "motel books");
    const auto tabs = ComputerParts::AddTabs(window);
    AddRoomsTab(window, tabs.page);
    AddIncomeTab(window, tabs.page);
    AddStaffTab(window, tabs.page);
    AddAdvertsTab(window, tabs.page);
    return window;
}

}  // namespace Velmora
