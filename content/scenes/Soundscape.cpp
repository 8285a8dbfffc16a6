/*
 * Places the looping sounds of the street and of the people in the shop. Each loop is a child of
 * the object it belongs to, so moving that object moves its sounds, and one call can set how far
 * all of them carry.
 */
#include "content/scenes/Soundscape.h"

#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/scene/Scenes.h"
#include "framework/World/AmbienceController.h"
#include "legacy/Game/City/OutdoorSounds.h"
#include "settings/FollowsAmbientVolume.h"
#include "store/Game/Customer/ShopCrowd.h"

namespace Velmora {
namespace {

// Reaches only the sources that exist when it is called, so it has to come after the loops are
// added.
void SetHearingDistance(Engine::SceneObject& place, float spatialBlend, Engine::Vec2 distance) {
    for (auto* source : place.GetAllInChildren<Engine::AudioSource>()) {
        source->spatialBlend = spatialBlend;
        source->minDistance = distance.x;
        source->maxDistance = distance.y;
    }
}

}  // namespace

// The clip's name also becomes the name of the child object.
Engine::AudioSource& AddAmbience(Engine::SceneObject& place, const char* clip) {
    auto& source = place.AddChild(clip).Add<Engine::AudioSource>();
    source.clip = Engine::AudioClip::Load(clip);
    source.group = "Ambience";
    source.loop = source.playOnWake = true;
    return source;
}

Engine::SceneObject& AddOutdoorAmbience(Engine::Scene& scene, const char* day) {
    auto& object = scene.Add("open air");
    auto& ambience = object.Add<Trekmont::WorldManagement::AmbienceController>();
    object.Add<Tunewell::FollowsAmbientVolume>();
    ambience.m_DayAudioSrc = AddAmbience(object, day);
    ambience.m_NightAudioSrc = AddAmbience(object, "night");
    return object;
}

void AddTownSounds(Engine::Scene& scene) {
    auto& town = AddOutdoorAmbience(scene, "street");
    town.Add<Hollwick::OutdoorSounds>();
    SetHearingDistance(town, 1, {1.4f, 20});
}

void AddSoundscape(Engine::Scene& scene, Engine::Vec3 door) {
    auto& street = AddOutdoorAmbience(scene, "street");
    // Moves the day and night loops together, as both are children of this object.
    street.SetPosition(door);
    SetHearingDistance(street, 0.7f, {3, 16});

    auto& people = scene.Add("crowd");
    people.SetPosition(door);
    auto& crowd = people.Add<Game::ShopCrowd>();
    crowd.doorway = door.x;
    crowd.murmur = AddAmbience(people, "store_ambience");
    // The loop plays from the start, but silently; the crowd holds the source and with it the
    // volume.
    crowd.murmur->volume = 0;
    // Sits on the crowd's object itself, with neither loop nor playOnWake set, unlike the murmur
    // on its child.
    auto& bell = people.Add<Engine::AudioSource>();
    bell.clip = Engine::AudioClip::Load("door_bell");
    bell.spatialBlend = 0.8f;
    bell.minDistance = 2.5f;
    bell.maxDistance = 18;
    crowd.bell = bell;
}

}  // namespace Velmora
