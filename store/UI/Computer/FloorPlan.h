#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "store/Game/Office/FloorArea.h"
#include "store/UI/Computer/OfficeUpgradeContentItem.h"

namespace Engine {
class Template;
}

namespace Velmora::Game::Computer::UI {

/// The building from above, with the player's furniture in it.
class FloorPlan : public Engine::Component {
public:
    struct Room {
        FloorArea floor;
        OfficeUpgradeContentItem::State state = OfficeUpgradeContentItem::State::Unlocked;
        int number = 0;  // as in the list beside the plan; 0 for none
    };
    Engine::Ref<const Engine::Template> roomPrefab, piecePrefab;

    void Show(const std::vector<Room>& rooms);

private:
    void Lay(Engine::SceneObject& object, const FloorArea& place);
    void AddFurniture(const std::vector<Room>& rooms);
    void LayOnTop(Engine::SceneObject& number);

    FloorArea building;
    std::vector<Engine::Ref<Engine::SceneObject>> drawn;
};

}  // namespace Velmora::Game::Computer::UI
