#include "store/UI/HiddenAtComputer.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "store/Utility/EventManager.h"

namespace Velmora::UI {

void HiddenAtComputer::OnEnable() {
    for (auto* away : {&EventManager::computerScreenEnter, &EventManager::CloseHudUIEvent})
        WhileEnabled(*away, [this] { Show(false); });
    for (auto* back : {&EventManager::computerScreenExit, &EventManager::ActiveHudUIEvent})
        WhileEnabled(*back, [this] { Show(true); });
}

void HiddenAtComputer::Show(bool value) {
    auto& group = Owner().Require<Engine::CanvasGroup>();
    group.alpha = value ? 1.0f : 0.0f;
    group.blocksPointer = value;
}

}  // namespace Velmora::UI
