#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Hollwick {

class Trash;

/// Every morning something new lies in the streets, where nothing lay before.
class TrashCreatManager : public Engine::Component {
public:
    std::vector<Engine::Ref<const Engine::Template>> kinds;
    std::vector<Engine::Ref<Engine::SceneObject>> points;

    void OnEnable() override;

private:
    void CreatTrash();

    std::vector<Engine::Ref<Trash>> lying;  // by point
};

}  // namespace Hollwick
