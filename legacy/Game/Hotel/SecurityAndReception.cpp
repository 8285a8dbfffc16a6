/*
 * Sends a worker to his post, with talking switched off until the walk is over.
 */
#include "legacy/Game/Hotel/SecurityAndReception.h"

#include "engine/scene/SceneObject.h"
#include "framework/Movement/Walker.h"
#include "legacy/Game/Hotel/MotelSecurityTalk.h"

namespace Hollwick::Motel {

void SecurityAndReception::MoveToIdlePosition(const Engine::SceneObject& idlePoint) {
    StartSequence(GoAndStay(idlePoint));
}

// Takes its own reference to the post, since a sequence can outlive the arguments of the call that
// started it.
Engine::Sequence SecurityAndReception::GoAndStay(Engine::Ref<const Engine::SceneObject> post) {
    auto* talk = Owner().Get<MotelSecurityTalk>();
    if (talk) talk->SetInteractionEnabled(false);
    co_await Owner().Get<Trekmont::Walker>()->GoTo(post.Get());
    if (talk) talk->SetInteractionEnabled(true);
}

}  // namespace Hollwick::Motel
