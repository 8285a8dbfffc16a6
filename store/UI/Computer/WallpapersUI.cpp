/*
 * Lists the wallpapers from the game settings and stores the chosen index in the player's profile.
 * Fill marks the current entry and attaches its click, which leads to SelectWallpapaer and from
 * there to a refresh of the list.
 */
#include "store/UI/Computer/WallpapersUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Picture.h"
#include "store/UI/Computer/ComputerUI.h"
#include "store/UI/Computer/WallpaperEmptySlot.h"

namespace Velmora::Game::Computer::UI {

void WallpapersUI::OnWake() {
    // Chosen reads isComputer through this, so it has to be found before a row is filled.
    computerUI = Owner().GetInParents<ComputerUI>();
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, entry); };
}

void WallpapersUI::OpenUI() {
    ComputerWindowTab::OpenUI();
    list->SetCount(Hollwick::GameSettings::Instance->wallPapers.size());
}

/// Computer and tablet have different wallpapers.
int& WallpapersUI::Chosen() const {
    auto& profile = *PlayerDatabase::Instance();
    return computerUI->isComputer ? profile.computerWallpaperIndex : profile.tabletWallpaperIndex;
}

void WallpapersUI::Fill(Engine::SceneObject& row, int entry) {
    const auto& slot = *row.Get<WallpaperEmptySlot>();
    Hollwick::GameSettings::Instance->wallPapers[static_cast<std::size_t>(entry)].ShowIn(*slot.image);
    slot.check->SetActive(entry == Chosen());
    auto& button = *slot.button;
    button.SetSelected(entry == Chosen());
    button.OnClick.Set(this, [this, entry] { SelectWallpapaer(entry); });
}

void WallpapersUI::SelectWallpapaer(int wallpaperIndex) {
    // Chosen gives a reference, so this writes to the profile. It comes before the refresh because
    // Fill compares each entry with the stored index.
    Chosen() = wallpaperIndex;
    computerUI->UpdateWallPaper();
    list->Refresh();
}

}  // namespace Velmora::Game::Computer::UI
