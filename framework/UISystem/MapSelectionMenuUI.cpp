#include "framework/UISystem/MapSelectionMenuUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/FadeScreenUI.h"

namespace Trekmont::UISystem {

void MapSelectionMenuUI::OnWake() {
    for (const auto& map : m_Maps) AddEntry(map);
}

void MapSelectionMenuUI::AddEntry(const MapUI& map) {
    const auto& entry = m_MapSelectionTemplate->Make(m_SpawnRoot.Get());
    if (auto* name = entry.GetInChildren<Engine::Label>()) name->SetText(map.Name);
    const auto* picture = entry.FindDeep("Sprite");
    if (auto* image = picture ? picture->Get<Engine::Image>() : nullptr) image->texture = map.Sprite;
    if (auto* button = entry.GetInChildren<Engine::Button>())
        button->OnClick.Add(this, [this, scene = map.Scene] { LoadLevel(scene); });
}

void MapSelectionMenuUI::LoadLevel(const std::string& sceneName) {
    if (m_IsLoading) return;
    m_IsLoading = true;
    if (auto* cover = FadeScreenUI::Instance()) cover->Fade(true, 0.2f, 1, 0);
    After(m_LoadDelay, [sceneName] {
        if (auto* levels = LevelManager::Instance()) levels->LoadScene(sceneName);
    });
}

}  // namespace Trekmont::UISystem
