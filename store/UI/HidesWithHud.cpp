/*
 * Keeps a canvas group's visibility in step with the HUD. Events switch it directly, whereas
 * enabling it and loading a game read the state from the current focus. Leaving the computer
 * checks that state first, so the part doesn't appear while the HUD is still hidden.
 */
#include "store/UI/HidesWithHud.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/Input/Focus.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "store/Utility/EventManager.h"

namespace Velmora::UI {

void HidesWithHud::OnEnable() {
    for (auto* away : {&EventManager::computerScreenEnter, &EventManager::CloseHudUIEvent})
        WhileEnabled(*away, [this] { Show(false); });
    WhileEnabled(EventManager::ActiveHudUIEvent, [this] { Show(true); });
    WhileEnabled(EventManager::computerScreenExit, [this] {
        const auto& focus = Trekmont::Focus::Current;
        if (!focus || !focus->Hidden().hud) Show(true);  // else ActiveHudUIEvent follows
    });
    // It may have been inactive meanwhile, or have outlived the scene that hid it.
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &HidesWithHud::Follow);
    Follow();
}

void HidesWithHud::Follow() {
    // Without a current focus, the group keeps the visibility it had.
    if (const auto& focus = Trekmont::Focus::Current) Show(!focus->Hidden().hud);
}

void HidesWithHud::Show(bool value) {
    auto& group = Owner().Require<Engine::CanvasGroup>();
    group.alpha = value ? 1.0f : 0.0f;
    group.blocksPointer = value;
}

}  // namespace Velmora::UI
