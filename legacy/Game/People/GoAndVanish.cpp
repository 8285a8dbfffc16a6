/*
 * Walks a person off and destroys him at the end. Both sequences begin with Go, which switches on
 * his NavAgent and waits until he is near his goal or 120 seconds have passed. GoAndVanish then
 * keeps him walking from point to point while the player could see him. GoInAndVanish stops the
 * navigation and moves him through the doorway itself while he fades.
 */
#include "legacy/Game/People/GoAndVanish.h"

#include <algorithm>
#include <limits>

#include "engine/animation/Animator.h"
#include "engine/navigation/NavAgent.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/Movement/Walker.h"
#include "framework/_Core/Player.h"
#include "legacy/Utility/ExtensionMethods.h"
#include "store/Game/StuckTeleport/StuckTeleportController.h"
#include "store/Game/StuckTeleport/TownSpawnPoint.h"

namespace Hollwick {

using Engine::Ref;
using Engine::SceneObject;
using Engine::Vec3;

namespace {

constexpr float Far = 30;  // metres, from where the player misses nobody

/// Walks until he is that near to the exit.
Engine::Sequence Go(Ref<SceneObject> person, Ref<SceneObject> exit, float near) {
    constexpr float Patience = 120;
    person->Get<Engine::NavAgent>()->SetEnabled(true);
    auto* walker = person->Get<Trekmont::Walker>();
    walker->GoTo(exit.Get());
    const float latest = Engine::Time::Now() + Patience;
    // The sequence ends when the person is destroyed, so the walker always exists here.
    co_await Engine::While([=] {
        // Losing the target ends the wait too, so a caller can't take it that he has arrived.
        const auto* target = walker->Target();
        return target && glm::distance(target->Position(), person->Position()) > near && Engine::Time::Now() < latest;
    });
}

/// Whether the player would notice if he were gone.
bool IsWatched(const SceneObject& person) {
    const auto* player = Trekmont::Player::LocalPlayer();
    // Without a player nobody watches, and he disappears at once.
    return player && glm::distance(player->Owner().Position(), person.Position()) < Far &&
           Velmora::ExtensionMethods::IsSeenAt(person.Position());
}

/// The next place on the pavements that leads away from the player.
const SceneObject* FindWayOn(const SceneObject& person) {
    // The player isn't checked here, because GoAndVanish calls this only right after IsWatched was
    // true, which needs one.
    const Vec3 here = person.Position(), player = Trekmont::Player::LocalPlayer()->Owner().Position();
    const SceneObject* next = nullptr;
    float nearest = std::numeric_limits<float>::max();
    for (const auto& point : Velmora::Game::StuckTeleportController::teleportPoints) {
        const Vec3 place = point->Owner().Position();
        const float way = glm::distance(place, here), fromPlayer = glm::distance(place, player);
        // Skips a point within 30 metres of the player, one that the player is nearer to than he
        // is, and one farther off than the best so far. At 10 metres from him and 40 from the
        // player a point will do; at 50 and 40 it won't.
        if (fromPlayer < Far || fromPlayer < way || way > nearest) continue;
        nearest = way;
        next = &point->Owner();
    }
    return next;
}

}  // namespace

Engine::Sequence GoAndVanish(Ref<SceneObject> person, Ref<SceneObject> exit) {
    constexpr float Patience = 120;
    co_await Go(person, exit, 1.2f);
    auto* walker = person->Get<Trekmont::Walker>();
    walker->Stop();
    // A second patience, counted from the end of Go, so both together last about four minutes at
    // most.
    const float latest = Engine::Time::Now() + Patience;
    while (IsWatched(*person) && Engine::Time::Now() < latest) {
        if (!walker->Target()) {
            const auto* next = FindWayOn(*person);
            // With nowhere to go on to, he disappears even in plain sight.
            if (!next) break;
            walker->GoTo(next);
        }
        co_await Engine::NextFrame();
    }
    person->Destroy();
}

Engine::Sequence GoInAndVanish(Ref<SceneObject> person, Ref<SceneObject> before, Ref<SceneObject> doorway) {
    constexpr float Seconds = 1, InTheDoor = 0.35f;  // the end of that second, in the doorway
    co_await Go(person, before, 0.3f);
    person->Get<Trekmont::Walker>()->Stop();
    // From here SetPose moves him, so the agent must not steer him as well.
    person->Get<Engine::NavAgent>()->SetEnabled(false);
    person->Get<Engine::Animator>()->SetBool("Walk", true);
    const Vec3 from = person->Position(), to = doorway->Position();
    // The height is left out, so he turns without leaning towards a higher or lower doorway.
    const auto facing = person->Rotation(), in = Engine::LookRotation(Vec3(to.x - from.x, 0, to.z - from.z));
    Trekmont::SoundPlayer({"door"}).PlayAtPosition(to);
    // He has finished turning after 0.35 seconds and stays opaque until 0.65. With 0.175 left, his
    // opacity is one half.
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
