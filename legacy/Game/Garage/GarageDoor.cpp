/*
 * Moves a door between its shut and open poses by blending scale and position with one share from
 * 0 to 1. Move sets the direction and the speed, OnFrame advances the share until it arrives, and
 * loading a saved state jumps straight to the end.
 */
#include "legacy/Game/Garage/GarageDoor.h"

#include <cmath>

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Hollwick {

void GarageDoor::Move(bool open) {
    if (isOpened == open) return;
    isOpened = open;
    playOpenCloseAnim = true;
    // The speed fits the way that is left: from shut it is 1 / 2.4, about 0.42 a second, and from
    // halfway 0.5 / 2.4, about 0.21.
    pace = std::abs(share - (open ? 1.0f : 0.0f)) / closeOpenDuration;
    if (audioSource) audioSource->Play();
    OnTurned();
}

void GarageDoor::OnFrame() {
    if (!playOpenCloseAnim) return;
    const float wanted = isOpened ? 1.0f : 0.0f;
    share = Engine::MoveTowards(share, wanted, Engine::Time::Delta() * pace);
    Place(share);
    // The exact comparison relies on MoveTowards ending on the wanted value itself.
    if (share != wanted) return;
    playOpenCloseAnim = false;
    if (audioSource) audioSource->Stop();
}

void GarageDoor::Place(float up) const {
    door->SetLocalScale(Engine::Lerp(closeScaleVector, openScaleVector, up));
    door->SetLocalPosition(Engine::Lerp(closePosition, openPosition, up));
}

// Only the direction is saved, so a door saved while moving is loaded at the end of its way.
void GarageDoor::LoadMembers(const Engine::ValueList& members) {
    isOpened = members.at(0).As<bool>();
    share = isOpened ? 1.0f : 0.0f;
    playOpenCloseAnim = false;
    if (audioSource) audioSource->Stop();
    Place(share);
    OnTurned();
}

}  // namespace Hollwick
