#include "legacy/Game/People/GoAndVanish.h"

#include <algorithm>

#include "engine/animation/Animator.h"
#include "engine/navigation/NavAgent.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/Movement/Walker.h"

namespace Hollwick {

using Engine::Ref;
using Engine::SceneObject;
using Engine::Vec3;

namespace {

/// Walks until he is that near to the exit.
Engine::Sequence Go(Ref<SceneObject> person, Ref<SceneObject> exit, float near) {
    constexpr float Patience = 120;
    person->Get<Engine::NavAgent>()->SetEnabled(true);
    auto* walker = person->Get<Trekmont::Walker>();
    walker->GoTo(exit.Get());
    const float latest = Engine::Time::Now() + Patience;
    // The sequence ends when the person is destroyed, so the walker always exists here.
    co_await Engine::While([=] {
        const auto* target = walker->Target();
        return target && glm::distance(target->Position(), person->Position()) > near && Engine::Time::Now() < latest;
    });
}

}  // namespace

Engine::Sequence GoAndVanish(Ref<SceneObject> person, Ref<SceneObject> exit) {
    co_await Go(person, exit, 1.2f);
    person->Destroy();
}

Engine::Sequence GoInAndVanish(Ref<SceneObject> person, Ref<SceneObject> before, Ref<SceneObject> doorway) {
    constexpr float Seconds = 1, InTheDoor = 0.35f;  // the end of that second, in the doorway
    co_await Go(person, before, 0.3f);
    person->Get<Trekmont::Walker>()->Stop();
    person->Get<Engine::NavAgent>()->SetEnabled(false);
    person->Get<Engine::Animator>()->SetBool("Walk", true);
    const Vec3 from = person->Position(), to = doorway->Position();
    const auto facing = person->Rotation(), in = Engine::LookRotation(Vec3(to.x - from.x, 0, to.z - from.z));
    Trekmont::SoundPlayer({"door"}).PlayAtPosition(to);
    for (float left = 1; left > 0; left -= Engine::Time::Delta() / Seconds) {
        const float done = 1 - left;
        person->SetPose(glm::mix(from, to, done), Engine::Slerp(facing, in, std::min(done / InTheDoor, 1.0f)));
        for (auto* part : person->GetAllInChildren<Engine::MeshRenderer>())
            part->opacity = std::min(left / InTheDoor, 1.0f);
        co_await Engine::NextFrame();
    }
    person->Destroy();
}

}  // namespace Hollwick
