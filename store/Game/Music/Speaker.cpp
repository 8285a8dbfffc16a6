/*
 * Ties the speaker's place in the shop to the music: it joins the manager when it starts or is put
 * down, and leaves when it is picked up or disabled. The manager in turn calls the two animation
 * methods.
 */
#include "store/Game/Music/Speaker.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "store/Game/Music/MusicManager.h"

namespace Velmora::Game {

void Speaker::Setup() {
    Placeable::Setup();
    audioSource = Owner().Get<Engine::AudioSource>();
}

void Speaker::OnStart() {
    if (!BuildingMoveActive()) Join();
}

void Speaker::OnDisable() { Leave(); }

void Speaker::StartMove(bool resetLastPosition) {
    Placeable::StartMove(resetLastPosition);
    Leave();
}

void Speaker::PlaceOperation() {
    Placeable::PlaceOperation();
    Join();
}

void Speaker::Join() {
    if (auto* music = Music::MusicManager::OfShop()) music->AddSpeaker(*audioSource);
}

void Speaker::Leave() {
    if (auto* music = Music::MusicManager::OfShop()) music->RemoveSpeaker(*audioSource);
}

void Speaker::PlaySpeakerAnim() {
    constexpr float Swell = 1.025f, Beat = 0.26f;
    // Begin runs for every new track, so a membrane that already pulses must not get a second
    // tween. Without a membrane the flag stays false, which lets StopSpeakerAnim return before
    // using it.
    if (!membrane || std::exchange(isPulsing, true)) return;
    Engine::Tween::Scale(*membrane, Engine::Vec3(Swell), Beat)
        .SetEase(Engine::Ease::SineInOut)
        .SetLoops(-1, Engine::Loops::Yoyo);
}

void Speaker::StopSpeakerAnim() {
    if (!std::exchange(isPulsing, false)) return;
    Engine::Tween::KillAll(*membrane);
    membrane->SetLocalScale(1);
}

}  // namespace Velmora::Game
