/*
 * Unfolds an info object when a player enters the trigger and folds it up when he leaves, each
 * with its own sound. Other colliders are ignored. Leaving also recolours the icon, and nothing
 * here changes it back.
 */
#include "framework/_Demo/MessagePopup.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Graphic.h"
#include "framework/_Core/Player.h"

namespace Trekmont::Demo {

using Engine::Tween;

// Starts folded, so the first entry has something to unfold.
void MessagePopup::OnWake() { m_Info->SetLocalScale(0); }

void MessagePopup::OnTriggerEnter(Engine::Collider& other) {
    if (!other.Owner().Get<Player>()) return;
    Unfold(true);
    m_ProximityEnterAudio.Play2D();
}
void MessagePopup::OnTriggerExit(Engine::Collider& other) {
    if (!other.Owner().Get<Player>()) return;
    Unfold(false);
    m_Icon->colour = m_MessageSeenIconColor;
    m_ProxmityExitAudio.Play2D();
}

void MessagePopup::Unfold(bool value) const {
    // Ends a running animation first, or a quick exit after an entry would leave two of them
    // working on the same scale.
    Tween::KillAll(*m_Info);
    Tween::Scale(*m_Info, Engine::Vec3(value ? 1.0f : 0.0f), 0.3f)
        .SetEase(value ? Engine::Ease::BackOut : Engine::Ease::QuadIn);
}

}  // namespace Trekmont::Demo
