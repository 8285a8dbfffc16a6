/*
 * Builds the paint store: a sheet with two tabs and a list of paint cards, and a small bubble that
 * shows the chosen wall and floor paint. Both are wired to one PaintUI component on the canvas,
 * which also gets their canvas groups for fading. The cards come from the PaintCard template,
 * which the list uses for its cells. Sheet and bubble start with alpha 0 and inactive, so showing
 * either takes both steps: activating the object and raising its alpha.
 */
#include "content/screens/PaintStore.h"

#include "content/computer/ComputerParts.h"
#include "content/screens/HudParts.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "engine/scene/Template.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/LongList.h"
#include "store/UI/KeyboardUI/BoundKey.h"
#include "store/UI/Paint/PaintSwatch.h"
#include "store/UI/Paint/PaintUI.h"
#include "store/UI/Paint/PaintUI_Template.h"

namespace Velmora {
namespace {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Ui;
using UI::PaintSwatch;

PaintSwatch& AddSwatch(SceneObject& parent, const char* name, float radius) {
    auto& swatch = Ui::AddObject(parent, name).Add<PaintSwatch>();
    swatch.cornerRadius = radius;
    // A swatch lies on top of the card's button and must let the pointer through, or clicks on the
    // colour wouldn't reach the button.
    swatch.takesPointer = false;
    return swatch;
}

const Engine::Template PaintCard("PaintCard", [](SceneObject& cell) {
    auto& button = WindowParts::BuildCard(cell);
    auto& card = cell.Add<UI::PaintUI_Template>();
    card.button = button;
    auto& swatch = AddSwatch(button.Owner(), "swatch", 10);
    // The 66 left free at the bottom is exactly the height of the strip of words below, so the two
    // numbers have to change together.
    swatch.Owner().Get<Rect>()->Fill(10, 10, 10, 66);
    // The button arranges its children in a stack; ignored takes the swatch out of it, so that its
    // own rectangle counts. The same goes for the words.
    swatch.Owner().Add<StackItem>().ignored = true;
    card.paintIconImage = swatch;
    auto& words = Ui::Row(button.Owner(), "words", 6);
    words.Get<Rect>()->Across(0, 66);
    words.Get<Stack>()->left = words.Get<Stack>()->right = 16;
    words.Add<StackItem>().ignored = true;
    auto& name = Ui::AddLabel(words, "name", "", 18);
    // A long name may shrink from 18 to 14 as well as wrap.
    name.smallestSize = 14;
    name.wraps = true;  // beside the price there isn't always room for both words
    name.Owner().Add<StackItem>().grow = 1;
    card.paintNameText = name;
    card.paintPriceText = Ui::AddLabel(words, "price", "", 20);
});

void AddChoice(SceneObject& page, UI::PaintUI& store) {
    auto& panel = AddBubble(page, "chosen paints", "hud");
    panel.Get<Rect>()->At({0.5f, 1}, {60, -20}).Sized(0, 52);
    auto& row = *panel.Get<Stack>();
    row.left = 10;
    row.right = 18;
    row.spacing = 14;
    // The kind is both the object's name and the text entry shown beside the swatch. The caller
    // gets a reference to the swatch, so the store can repaint it later.
    const auto add = [&](const char* kind) {
        auto& swatch = AddSwatch(panel, kind, 8);
        swatch.metres = 0.7f;
        swatch.Owner().Get<Rect>()->Sized(36, 36);
        ScreenParts::AddText(panel, kind, 18);
        return Engine::Ref(swatch);
    };
    store.wallIconImage = add("Wall");
    store.groundIconImage = add("Floor");
    auto& group = panel.Add<Engine::CanvasGroup>();
    group.alpha = 0;
    store.selectedDesignsUI_canvasGroup = group;
    panel.SetActive(false);
}

}  // namespace

void AddPaintStore(SceneObject& screen) {
    auto& canvas = ScreenParts::AddCanvas(screen, "paint store", 17);
    auto& store = canvas.Add<UI::PaintUI>();
    AddChoice(ScreenParts::AddPage(canvas), store);
    const auto sheet = WindowParts::AddSheet(canvas, "paints", "Paint", {920, 588});
    auto& group = sheet.root.Add<Engine::CanvasGroup>();
    group.alpha = 0;
    store.paintStoreParent_canvasGroup = group;
    store.exitButton = sheet.close;
    // The close button follows the game's input for the paint store, not a fixed key.
    BoundKey::Bind(sheet.close, Inputs::InputKeyType::OpenPaintStoreButton, true);
    ComputerParts::AddTabHeads(store, sheet.strip);
    // The tabs are filled in after AddTabHeads, so that call can't count on finding them yet.
    // Their order gives the index: walls 0, floors 1. Both leave panel empty because a single list
    // serves the two of them.
    for (const char* kind : {"Walls", "Floors"}) {
        store.pageTabsSettings.push_back(
            {.nameLocalizeTableName = "Menu", .nameLocalizeEntryName = kind, .panel = {}, .icon = ""});
    }
    store.list = WindowParts::AddList(sheet.page, "paints", PaintCard, {190, 176});
    sheet.root.SetActive(false);
}

}  // namespace Velmora
