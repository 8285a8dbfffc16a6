#include "legacy/Game/OfficeWorker/Accountant.h"

#include "engine/animation/Animator.h"
#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "framework/Movement/Walker.h"
#include "framework/World/WorldEvents.h"

namespace Hollwick {

void Accountant::OnEnable() {
    // Whoever was still on his way home in the morning isn't any more, and the desk is taken anew.
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::ShopOpens, [this] { Owner().Destroy(); });
}

void Accountant::OnStart() {
    Owner().Get<Engine::Animator>()->SetBool("Sit", true);
    StartSequence(Type());
}

Engine::Sequence Accountant::Type() {
    co_await Engine::Seconds(2);
    if (audioSource) audioSource->Play();
}

void Accountant::GoToExit(const Engine::SceneObject& exitPoint) {
    StopAllSequences();
    if (audioSource) audioSource->Stop();
    Owner().Get<Engine::Animator>()->SetBool("Sit", false);
    StartSequence(WalkOut(&exitPoint));
}

Engine::Sequence Accountant::WalkOut(Engine::Ref<const Engine::SceneObject> exitPoint) {
    co_await Owner().Get<Trekmont::Walker>()->GoTo(exitPoint.Get());
    Owner().Destroy();
}

}  // namespace Hollwick
