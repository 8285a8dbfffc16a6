/*
 * Builds a card with the facts of one house, and a sheet from which a tenant is picked. Each
 * builder lays out objects on a canvas of its own and stores references to them in a Hollwick
 * component on that canvas, which is how the component reaches its labels and pictures. The labels
 * for values start empty. The sheet takes its cells from TenantCardTemplate, which wires a
 * TenantCard in the same way.
 */
#include "content/screens/HouseScreens.h"

#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/House/PlayerHouseSellHouseInfoUI.h"
#include "legacy/Game/People/TenantCard.h"
#include "legacy/Game/People/TenantSelectionUI.h"

namespace Velmora {
namespace {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;

void AddHouseCard(SceneObject& screen) {
    constexpr float Wide = 330, Line = 27;
    auto& canvas = ScreenParts::AddCanvas(screen, "house card", 18);
    auto& info = canvas.Add<Hollwick::PlayerHouseSellHouseInfoUI>();
    auto& card = Ui::AddPanel(ScreenParts::AddPage(canvas), "house").Owner();
    const float edge = Theme::GetSize("space.screenEdge");
    // The height is used up: padding of 12 and 18, the photo's 110, nine rows of 27 and ten gaps
    // of 2 make 403, which leaves 23 for the title. One more row needs another 29.
    card.Get<Rect>()->At({1, 1}, {-edge, -20}).Sized(Wide, 426);
    auto& column = card.Add<Stack>();
    column.axis = Stack::Axis::Column;
    column.Padding(18).top = 12;
    column.spacing = 2;
    info.card = card;

    auto& photo = Ui::AddObject(card, "photo").Add<Engine::Image>();
    photo.cornerRadius = 12;
    photo.Owner().Get<Rect>()->Sized(0, 110);
    info.photo = photo;
    constexpr float Face = 58, Rim = 3;
    // Half of 58 as the radius makes the frame a circle. The picture inside is inset by the rim of
    // 3, so it is 52 wide and needs a radius of 26 to stay concentric.
    auto& frame = Ui::AddBox(photo.Owner(), "face", {.fill = Theme::GetColour("surfaceRaised"), .radius = Face / 2});
    frame.Owner().Get<Rect>()->At({1, 0}, {-8, 8}).Sized(Face, Face);
    auto& face = Ui::AddObject(frame.Owner(), "picture").Add<Engine::Image>();
    face.cornerRadius = Face / 2 - Rim;
    face.Owner().Get<Rect>()->Fill(Rim);
    info.avatarImage = face;
    info.title = Ui::AddLabel(card, "title", "", 22, "textOnDark");
    // The entry is both the name of the row and the key of its caption in the "Houses" table, so
    // renaming one changes the other. The caption grows, which pushes the returned value label to
    // the right end.
    const auto add = [&card](const char* entry) -> Engine::Label& {
        auto& row = Ui::Row(card, entry);
        row.Get<Rect>()->Sized(0, Line);
        auto& word = Ui::AddLabel(row, "word", {"Houses", entry}, 17, "textOnDarkMuted", false);
        word.Owner().Add<StackItem>().grow = 1;
        return Ui::AddLabel(row, "value", "", 17, "textOnDark");
    };
    info.sellPriceText = add("Price");
    // The lambda returns only the value, so the caption beside it is fetched through their common
    // row by the name "word".
    info.priceWord = info.sellPriceText->Owner().Parent()->Find("word")->Get<Engine::Label>();
    info.texts.distritText = add("District");
    info.texts.roomNumberText = add("Inside");
    info.texts.grossText = add("Floor area");
    info.texts.furnishedText = add("Furnished");
    info.texts.havePoolText = add("Garage");
    info.cleanStatusText = add("Dirt");
    info.texts.distanceToSchoolText = add("To the school");
    info.texts.distanceToCityText = add("To the city");
}

const Engine::Template TenantCardTemplate("TenantCard", [](SceneObject& cell) {
    constexpr float Names = 84;
    auto& button = WindowParts::BuildCard(cell);
    auto& card = cell.Add<Hollwick::TenantCard>();
    card.button = button;
    button.Owner().name = "tenant";
    auto& ground = Ui::AddBox(button.Owner(), "ground", {.fill = {}, .radius = 18});
    // The button has to receive the press itself, so neither this box nor the picture over it may
    // take the pointer. Both are also ignored by the stack, because their insets place them: the
    // last one keeps 84 free for the names.
    ground.takesPointer = false;
    ground.Owner().Add<StackItem>().ignored = true;
    ground.Owner().Get<Rect>()->Fill(8, 8, 8, Names);
    card.ground = ground;
    auto& face = Ui::AddObject(button.Owner(), "face").Add<Engine::Image>();
    face.takesPointer = false;
    face.Owner().Add<StackItem>().ignored = true;
    face.Owner().Get<Rect>()->Fill(12, 24, 12, Names);
    card.face = face;
    auto& names = Ui::Column(button.Owner(), "names", 2);
    names.Add<StackItem>().ignored = true;
    names.Get<Rect>()->Across(0, Names - 8);
    names.Get<Stack>()->left = 20;
    card.name = Ui::AddLabel(names, "name", "", 22);
    card.house = Ui::AddLabel(names, "house", "", 17, "textMuted", false);
});

void AddTenantSelection(SceneObject& screen) {
    auto& canvas = ScreenParts::AddCanvas(screen, "tenants", 19);
    auto& selection = canvas.Add<Hollwick::TenantSelectionUI>();
    const auto sheet =
        WindowParts::AddSheet(canvas, "tenant selection", "Which tenant", {1120, 470}, WindowParts::SheetHead::Title);
    selection.canvas = sheet.root;
    selection.close = sheet.close;
    // The sheet of 1120 by 470 has height for one row of these cells, and width for four of them
    // at most.
    selection.list = WindowParts::AddList(sheet.page, "tenant list", TenantCardTemplate, {250, 350});
}

}  // namespace

void AddHouseScreens(SceneObject& screen) {
    AddHouseCard(screen);
    AddTenantSelection(screen);
}

}  // namespace Velmora
