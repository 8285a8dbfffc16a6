/*
 * Carries a person in the street through a conversation and back to his old pose. OnInteract saves
 * his rotation, StartTalk holds him, and StopTalk starts the turn back that finally releases him.
 */
#include "legacy/Game/People/CityTalkable.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick {

using Engine::Tween;

void CityTalkable::Setup() {
    Talkable::Setup();
    SetDescriptionText(characterName);
}

void CityTalkable::OnInteract(Trekmont::ICharacter& who) {
    // Kept if already set: someone addressed while turning back would otherwise save a half-turned
    // pose.
    if (!rotationBefore) rotationBefore = Owner().Rotation();
    Talkable::OnInteract(who);
}

void CityTalkable::StartTalk() {
    held = true;
    DisableInteract();
    Talkable::StartTalk();
    Velmora::GAZumo::SendEvent(Counted());
}

void CityTalkable::SetDialogueVariables() { Dialogue().actors[Actor()] = characterName; }

void CityTalkable::StopTalk() {
    // A second call must not start another turn.
    if (!IsTalking()) return;
    Talkable::StopTalk();
    SetInteractionEnabled(TalksAgain());
    TurnBack();
}

/// Stops at once if the next conversation begins.
void CityTalkable::TurnBack() {
    constexpr float Moment = 0.5f;
    // Half a second's wait, half a second's turn and another half second before he is released, in
    // unscaled time.
    Tween::Rotate(Owner(), *rotationBefore, Moment).SetDelay(Moment).Unscaled().OnComplete([this] {
        rotationBefore.reset();
        Tween::After(Owner(), Moment, [this] { held = false; }).Unscaled();
    });
}

}  // namespace Hollwick
