#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Trekmont::UISystem {

/// Mirrors everything below its object while the player reads from the right.
class RightToLeftMirror : public Engine::Component {
public:
    /// Only these, when there are any.
    std::vector<Engine::Ref<Engine::SceneObject>> parts;

    void OnEnable() override;
    /// For rows that are made later, in a list that may be mirrored by then.
    static Engine::SceneObject& Make(const Engine::Template& row, Engine::SceneObject& list);

private:
    void Follow();
    bool turned = false;
};

}  // namespace Trekmont::UISystem
