#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Hollwick {

class TrashPoint;

/// Every morning something new lies in the streets, where nothing lay before.
class TrashCreatManager : public Engine::Component {
public:
    std::vector<Engine::Ref<const Engine::Template>> kinds;
    std::vector<Engine::Ref<TrashPoint>> points;

    void OnEnable() override;

private:
    void CreatTrash();
    /// Finds out where there is room.
    void TriggerCreatTrash();
    /// Any of those places; nobody else gets it.
    TrashPoint& GetUsablePoint();

    std::vector<Engine::Ref<TrashPoint>> usablePoints;
};

}  // namespace Hollwick
