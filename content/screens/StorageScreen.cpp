/*
 * Builds the window with the contents of a storage: a bar and a count for how full it is, a grid
 * of places, and a hint. HWK_StorageUI gets the bar, the count and the places, and the close
 * button calls back into it. The window starts hidden.
 */
#include "content/screens/StorageScreen.h"

#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Home/HWK_StorageUI.h"

namespace Velmora {
namespace {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Theme;
using Engine::Ui;

// The number of slots made in advance; a storage with more places than this would need it raised.
constexpr int Places = 12;
constexpr float Cell = 118, Gap = 13;

void AddHowFull(SceneObject& content, Hollwick::HWK_StorageUI& storage) {
    auto& row = Ui::Row(content, "how full", 14);
    row.Get<Rect>()->Sized(0, 24);
    auto& fill = Ui::AddProgress(row, "share", 0, "textOnDarkMuted");
    // AddProgress returns the moving part. Its parent is the track, which has to be styled and
    // sized separately.
    auto& track = *fill.Owner().Parent();
    track.Get<Rect>()->Sized(0, 8);
    track.Get<Engine::Box>()->style.fill = Theme::GetColour("surfaceDarkControl");
    // The track takes the width that the icon and the count leave over.
    track.Add<Engine::StackItem>().grow = 1;
    storage.backpackSizeWeight = fill;
    Ui::AddIcon(row, "icon", "pack", 24, "textOnDarkMuted");
    storage.backPackSizeText = Ui::AddLabel(row, "count", "", 18, "textOnDarkMuted");
}

void AddPlaces(SceneObject& content, Hollwick::HWK_StorageUI& storage) {
    auto& places = Ui::AddObject(content, "places");
    places.Get<Rect>()->Sized(0, 0);
    auto& grid = places.Add<Engine::Grid>();
    grid.cell = Engine::Vec2(Cell);
    grid.spacing = Engine::Vec2(Gap);
    grid.fits = true;  // a car has fewer places
    for (int i = 0; i < Places; ++i) {
        // The names count from 1 while the index in contentEmpySlots counts from 0, so "stored 1"
        // is slot 0.
        auto& button = Ui::AddButton(places, "stored " + std::to_string(i + 1), Engine::ControlStyle::Slot, "");
        button.cornerRadius = 20;
        ScreenParts::AddClickSound(button);
        auto& icon = Ui::AddObject(button.Owner(), "piece").Add<Engine::Image>();
        // Keeps the picture out of the button's own layout. At 96 in a cell of 118 it leaves 22
        // free each way.
        icon.Owner().Add<Engine::StackItem>().ignored = true;
        icon.Owner().Get<Rect>()->Sized(96, 96);
        // The picture lies over the button and would otherwise take its clicks.
        icon.takesPointer = false;
        // Button and picture go in as a pair, in the order of the grid.
        storage.contentEmpySlots.push_back({button, icon});
    }
}

}  // namespace

void AddStorageScreen(SceneObject& screen) {
    auto& canvas = ScreenParts::AddCanvas(screen, "storage", 19);
    // The component sits on the canvas and not on the scrim, so it stays on an active object while
    // the page is hidden.
    auto& storage = canvas.Add<Hollwick::HWK_StorageUI>();
    auto& scrim = Ui::AddBox(canvas, "scrim", {.fill = Theme::GetColour("scrim")}).Owner();
    scrim.Get<Rect>()->Fill();
    // Everything below is added under the scrim, so it is hidden and shown together with it.
    scrim.SetActive(false);
    storage.page = scrim;
    const auto panel = ScreenParts::AddSmallPanel(scrim, "storage", "Storage");
    panel.close.OnClick.Add(&storage, &Hollwick::HWK_StorageUI::Close);
    AddHowFull(panel.content, storage);
    AddPlaces(panel.content, storage);
    auto& hint = Ui::Row(panel.content, "hint");
    hint.Get<Rect>()->Sized(0, 30);
    hint.Get<Stack>()->along = Stack::Place::Middle;
    Ui::AddIcon(hint, "icon", "hand", 24, "textOnDarkMuted");
    ScreenParts::AddText(hint, "Choose a piece to carry it", 18, "textOnDarkMuted", false);
}

}  // namespace Velmora
