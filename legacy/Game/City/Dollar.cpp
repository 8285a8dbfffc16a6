/*
 * Turns and bobs a banknote until the player touches it, then pays its value and hides it. The
 * object itself lives on for two seconds, so that its sound can end and onCompletedCollect is
 * raised before it is destroyed.
 */
#include "legacy/Game/City/Dollar.h"

#include "engine/audio/AudioSource.h"
#include "engine/physics/Collider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/_Core/Player.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Engine::Tween;

void Dollar::OnStart() {
    // The model moves and not the owner, so the trigger stays where it was placed.
    auto& note = Owner().GetInChildren<Engine::MeshRenderer>()->Owner();
    Tween::Spin(note, {0, 360, 0}, 4).SetEase(Engine::Ease::Linear).SetLoops(-1);
    Tween::MoveLocal(note, note.LocalPosition() + Engine::Vec3(0, 0.12f, 0), 1.1f)
        .SetEase(Engine::Ease::SineInOut)
        .SetLoops(-1, Engine::Loops::Yoyo);
}

void Dollar::OnTriggerEnter(Engine::Collider& other) {
    // The object still exists for a while after it was taken; without the flag, walking in again
    // would pay again.
    if (collected || !other.Owner().Get<Trekmont::Player>()) return;
    collected = true;
    Collect();
}

void Dollar::Collect() {
    if (auto* source = Owner().Get<Engine::AudioSource>()) source->Play();
    Velmora::Game::PlayerDatabase::Instance()->UpdatePocketMoneyCount(dolarValue, false);
    Owner().GetInChildren<Engine::MeshRenderer>()->SetEnabled(false);
    StartSequence(DestroyAndPlayEventTime());
}

Engine::Sequence Dollar::DestroyAndPlayEventTime() {
    co_await Engine::Seconds(2);  // until the sound has played
    onCompletedCollect();
    Owner().Destroy();
}

}  // namespace Hollwick
