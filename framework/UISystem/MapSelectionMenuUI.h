#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/text/Wording.h"

namespace Engine {
class Template;
class Texture;
}  // namespace Engine

namespace Trekmont::UISystem {

/// Shows the places that can be played in, and leads to the chosen one.
class MapSelectionMenuUI : public Engine::Component {
public:
    struct MapUI {
        std::string Scene;
        Engine::Wording Name;
        std::shared_ptr<const Engine::Texture> Sprite;
        int Slot = -1;  // of the saved game that it continues; none below 0
    };
    float m_LoadDelay = 2;  // seconds that the screen has to turn black in
    Engine::Ref<const Engine::Template> m_MapSelectionTemplate;
    Engine::Ref<Engine::SceneObject> m_SpawnRoot;
    std::vector<MapUI> m_Maps;

    /// The player wants to start over in a place, and would lose his game there: if he agrees, call StartAnew.
    Engine::Event<> OnStartAnew;
    /// The same, because his saved game can't be read.
    Engine::Event<> OnUnreadable;
    void StartAnew();

    void OnWake() override;

private:
    void AddEntry(const MapUI& map);
    void GoOn(const MapUI& map);
    void LoadLevel(const MapUI& map, bool anew);

    const MapUI* m_Wanted = nullptr;
    bool m_IsLoading = false;
};

}  // namespace Trekmont::UISystem
