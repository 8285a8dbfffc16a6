/*
 * Makes one menu entry for each map and loads the one that is chosen. An entry continues its saved
 * game, or starts the scene if there is none. Starting over, or finding a save that can't be read,
 * only remembers the map and raises an event; StartAnew then does the loading.
 */
#include "framework/UISystem/MapSelectionMenuUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/SaveSystem/GameData.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/SaveSystem/SaveLoadManager.h"
#include "framework/UISystem/FadeScreenUI.h"

namespace Trekmont::UISystem {

void MapSelectionMenuUI::OnWake() {
    // The buttons keep references to these elements, so m_Maps must not be changed or resized
    // afterwards.
    for (const auto& map : m_Maps) AddEntry(map);
}

void MapSelectionMenuUI::AddEntry(const MapUI& map) {
    const auto& entry = m_MapSelectionTemplate->Make(m_SpawnRoot.Get());
    if (auto* name = entry.GetInChildren<Engine::Label>()) name->SetText(map.Name);
    const auto* picture = entry.FindDeep("Sprite");
    if (auto* image = picture ? picture->Get<Engine::Image>() : nullptr) image->texture = map.Sprite;
    if (auto* button = entry.GetInChildren<Engine::Button>()) button->OnClick.Add(this, [this, &map] { GoOn(map); });
    auto* anew = entry.FindDeep("begin anew");
    if (!anew) return;
    anew->SetActive(SaveLoadManager::HasSave(map.Slot));
    anew->Get<Engine::Button>()->OnClick.Add(this, [this, &map] {
        // Set before the event, since a listener may call StartAnew straight away.
        m_Wanted = &map;
        OnStartAnew();
    });
}

void MapSelectionMenuUI::GoOn(const MapUI& map) {
    // A missing file means a new game, whereas a file that is there but fails to load leads to
    // OnUnreadable.
    const bool isNew = !Engine::Files::Read(SaveLoadManager::GetSaveFilePath(map.Slot));
    if (isNew || SaveLoadManager::LoadSave(map.Slot)) return LoadLevel(map, false);
    m_Wanted = &map;  // what can't be read may still be of use to another version
    OnUnreadable();
}

void MapSelectionMenuUI::StartAnew() {
    if (m_Wanted) LoadLevel(*m_Wanted, true);
}

void MapSelectionMenuUI::LoadLevel(const MapUI& map, bool anew) {
    // Further clicks while the screen turns black are ignored. The flag isn't reset here, as the
    // scene is about to be replaced.
    if (m_IsLoading) return;
    m_IsLoading = true;
    if (auto* cover = FadeScreenUI::Instance()) cover->Fade(true, 0.2f, 1, 0);
    After(m_LoadDelay, [&map, anew] {
        auto& levels = *LevelManager::Instance();
        if (!anew && SaveLoadManager::HasSave(map.Slot)) levels.LoadGame(map.Slot);
        else levels.LoadScene(map.Scene);
    });
}

}  // namespace Trekmont::UISystem
