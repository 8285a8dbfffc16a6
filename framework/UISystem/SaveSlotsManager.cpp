/*
 * Runs the page of saved games: it makes the slots if asked to, and switches header and panel
 * together by mode. Both ways of deleting end in OnClearSaveFilesEvent, by which listeners learn
 * that the files are gone.
 */
#include "framework/UISystem/SaveSlotsManager.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/SaveSystem/SaveLoadManager.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/UISystem/SaveSlotUI.h"
#include "framework/_Core/ICustomActionManager.h"

namespace Trekmont::UISystem {

void SaveSlotsManager::OnWake() {
    if (m_SpawnSlotsOnAwake) SpawnSlots();
    SetMode(Mode::Closed);
}

void SaveSlotsManager::SpawnSlots() {
    for (int i = 0; i < m_SaveSlotCount; ++i) {
        const auto& slot = *m_SaveSlotTemplate->Make(m_SlotsRoot.Get()).Get<SaveSlotUI>();
        // `i` is copied, so each button keeps the id of its own slot, from 0 to m_SaveSlotCount -
        // 1.
        slot.clearButton->OnClick.Add(this, [this, i] { DeleteSaveFile(i); });
    }
}

// 5 becomes LoadSlots, -1 becomes Closed.
void SaveSlotsManager::SetMode(int mode) { SetMode(static_cast<Mode>(std::clamp(mode, 0, 2))); }

void SaveSlotsManager::SetMode(Mode mode) {
    m_CurrentMode = mode;
    if (mode == Mode::Closed) m_Header->SetText("");
    else m_Header->SetText({"General", mode == Mode::SaveSlots ? "SaveGameMenu" : "LoadGameMenu"});
    m_Panel->Show(mode != Mode::Closed);
}

void SaveSlotsManager::DeleteSaveFile(int id) {
    SaveLoadManager::DeleteSaveFile(id);
    OnClearSaveFilesEvent();
}

void SaveSlotsManager::ClearAllSlots() {
    for (int id = 0; id < 10; ++id) SaveLoadManager::DeleteSaveFile(id);
    // Raised once, after the last file, so listeners don't refresh ten times.
    OnClearSaveFilesEvent();
}

void SaveSlotsManager::OnGameSaved() {
    // Takes itself off the event first, so a later save doesn't cancel some other action. It must
    // be added again for each save that is to end one.
    LevelEvents::onGameSaved.Remove(this, &SaveSlotsManager::OnGameSaved);
    if (auto* actions = GetModule<ICustomActionManager>()) actions->TryCancelAction();
}

}  // namespace Trekmont::UISystem
