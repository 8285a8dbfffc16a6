#pragma once

#include "engine/core/Ref.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

/// The tree of all objects, and the chosen one's switches, pose and components.
class ObjectPanel {
public:
    void Draw();

private:
    void DrawBranch(SceneObject& object);
    static void DrawChosen(SceneObject& object);

    Ref<SceneObject> chosen;
};

}  // namespace Engine
