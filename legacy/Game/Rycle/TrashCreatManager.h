#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Hollwick {

class TrashPoint;

/// Puts new rubbish into the streets every morning, at places that are free.
class TrashCreatManager : public Engine::Component {
public:
    std::vector<Engine::Ref<const Engine::Template>> kinds;
    std::vector<Engine::Ref<TrashPoint>> points;

    void OnEnable() override;

private:
    void CreatTrash();
    /// Looks for free places.
    void TriggerCreatTrash();
    /// A random free place, which is then taken.
    TrashPoint& GetUsablePoint();

    std::vector<Engine::Ref<TrashPoint>> usablePoints;
};

}  // namespace Hollwick
