/*
 * Switches the scale of each direct child between 0 and 1 on F5, without deactivating the objects.
 */
#include "store/Developer/DebugConsoleHelper.h"

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "framework/SaveSystem/LevelManager.h"

namespace Velmora {

void DebugConsoleHelper::OnFrame() {
    if (!Trekmont::LevelManager::isAdmin || !Engine::Input::WentDown(Engine::KeyCode::F5)) return;
    for (std::size_t i = 0; i < Owner().ChildCount(); ++i) {
        auto& part = Owner().Child(i);
        // Below this length a scale counts as zero; each child is judged by itself.
        const bool isHidden = glm::length(part.LocalScale()) < 1e-5f;
        part.SetLocalScale(isHidden ? 1.0f : 0.0f);
    }
}

}  // namespace Velmora
