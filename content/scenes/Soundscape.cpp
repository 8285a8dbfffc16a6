#include "content/scenes/Soundscape.h"

#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/scene/Scenes.h"
#include "framework/World/AmbienceController.h"
#include "settings/FollowsAmbientVolume.h"
#include "store/Game/Customer/ShopCrowd.h"

namespace Velmora {
namespace {

Engine::AudioSource& AddLoop(Engine::SceneObject& object, const char* clip) {
    auto& source = object.AddChild(clip).Add<Engine::AudioSource>();
    source.clip = Engine::AudioClip::Load(clip);
    source.group = "Ambience";
    source.volume = 0;
    source.loop = source.playOnWake = true;
    return source;
}

}  // namespace

void AddSoundscape(Engine::Scene& scene, Engine::Vec3 door) {
    auto& street = scene.Add("street sounds");
    street.SetPosition(door);
    auto& ambience = street.Add<Trekmont::WorldManagement::AmbienceController>();
    street.Add<Tunewell::FollowsAmbientVolume>();
    ambience.m_DayAudioSrc = AddLoop(street, "street");
    ambience.m_NightAudioSrc = AddLoop(street, "night");
    for (auto* source : {ambience.m_DayAudioSrc.Get(), ambience.m_NightAudioSrc.Get()}) {
        source->spatialBlend = 0.7f;
        source->minDistance = 3;
        source->maxDistance = 16;
    }

    auto& people = scene.Add("crowd");
    people.SetPosition(door);
    auto& crowd = people.Add<Game::ShopCrowd>();
    crowd.doorway = door.x;
    crowd.murmur = AddLoop(people, "store_ambience");
    auto& bell = people.Add<Engine::AudioSource>();
    bell.clip = Engine::AudioClip::Load("door_bell");
    bell.spatialBlend = 0.8f;
    bell.minDistance = 2.5f;
    bell.maxDistance = 18;
    crowd.bell = bell;
}

}  // namespace Velmora
