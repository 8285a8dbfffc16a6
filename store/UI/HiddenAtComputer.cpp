/*
 * Hides its object through the canvas group while the computer is in use or the HUD is closed, and
 * shows it again on either opposite event. Enabling also reads the current focus, because events
 * sent earlier were missed.
 */
#include "store/UI/HiddenAtComputer.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/Input/Focus.h"
#include "store/Utility/EventManager.h"

namespace Velmora::UI {

void HiddenAtComputer::OnEnable() {
    for (auto* away : {&EventManager::computerScreenEnter, &EventManager::CloseHudUIEvent})
        WhileEnabled(*away, [this] { Show(false); });
    for (auto* back : {&EventManager::computerScreenExit, &EventManager::ActiveHudUIEvent})
        WhileEnabled(*back, [this] { Show(true); });
    if (const auto& focus = Trekmont::Focus::Current) Show(!focus->Hidden().hud);  // it may have been away meanwhile
}

void HiddenAtComputer::Show(bool value) {
    auto& group = Owner().Require<Engine::CanvasGroup>();
    group.alpha = value ? 1.0f : 0.0f;
    // An invisible group would otherwise still catch clicks.
    group.blocksPointer = value;
}

}  // namespace Velmora::UI
