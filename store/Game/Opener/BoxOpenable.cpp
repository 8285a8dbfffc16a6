/*
 * Adds moving flaps to Openable: the base class changes the state, then Swing turns the hinges one
 * shortly after the other.
 */
#include "store/Game/Opener/BoxOpenable.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"

namespace Velmora::Game {

void BoxOpenable::Open() {
    Openable::Open();
    Swing(true);
}

void BoxOpenable::Close() {
    Openable::Close();
    Swing(false);
}

void BoxOpenable::ResetOpenable() {
    Openable::ResetOpenable();
    Swing(false);
}

void BoxOpenable::OnGameLoad() {
    // A loaded box shows its state at once, without the movement.
    for (const auto& [hinge, openEuler] : flaps)
        if (hinge) hinge->SetLocalEuler(IsOpened() ? openEuler : Engine::Vec3(0));
}

/// The last ones to close lie on top, so they open first.
void BoxOpenable::Swing(bool open) {
    float delay = 0;
    // With three flaps and 0.35 seconds, opening starts flap 2 at 0, flap 1 at 0.0525 and flap 0
    // at 0.105 seconds.
    for (std::size_t i = 0; i < flaps.size(); ++i) {
        const auto& [hinge, openEuler] = flaps[open ? flaps.size() - 1 - i : i];
        if (!hinge) continue;
        // A swing still under way would pull against the new one.
        Engine::Tween::KillAll(*hinge);
        Engine::Tween::RotateLocal(*hinge, Engine::FromEuler(open ? openEuler : Engine::Vec3(0)), seconds)
            .SetDelay(delay);
        delay += seconds * 0.15f;
    }
}

}  // namespace Velmora::Game
