/*
 * Has the accountant type from his start until GoToExit sends him away. From then on movingExit is
 * set, and the opening of the shop removes him if he is still there.
 */
#include "legacy/Game/OfficeWorker/Accountant.h"

#include "engine/animation/Animator.h"
#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/People/GoAndVanish.h"

namespace Hollwick {

void Accountant::OnEnable() {
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::ShopOpens, this, &Accountant::TurnOffIfActiveWhenWakeUp);
}

void Accountant::TurnOffIfActiveWhenWakeUp() {
    if (movingExit) Owner().Destroy();
}

void Accountant::OnStart() {
    Owner().Get<Engine::Animator>()->SetBool("Type", true);
    StartSequence(Type());
}

Engine::Sequence Accountant::Type() {
    co_await Engine::Seconds(2);
    if (audioSource) audioSource->Play();
}

void Accountant::GoToExit(Engine::SceneObject& exitPoint) {
    movingExit = true;
    // Also ends Type, which may still be in its two seconds of waiting and would start the sound
    // later. It has to come before the walk is started, or it would stop that too.
    StopAllSequences();
    if (audioSource) audioSource->Stop();
    Owner().Get<Engine::Animator>()->SetBool("Type", false);
    StartSequence(GoAndVanish(Owner(), exitPoint));
}

}  // namespace Hollwick
