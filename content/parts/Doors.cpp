/*
 * Turns leaves that already have a collider into doors that swing and make sounds. Make adds the
 * outline and the door part, then Hang fills in the leaves, the locked shake and the audio source.
 * Both kinds of door share these two steps, and extras such as a second leaf come after them.
 */
#include "content/parts/Doors.h"

#include "engine/audio/AudioSource.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/scene/SceneObject.h"
#include "framework/Building/Placeables/DayNightDoor.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/Building/Placeables/SecondDoorInteract.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Velmora {
namespace {

using Engine::SceneObject;

template <class Part>
Part& Make(SceneObject& leaf) {
    leaf.Add<OutlinableZumo>();
    auto& part = leaf.Add<Part>();
    part.interactType = Trekmont::InteractionType::Door;  // can be used with full hands, too
    return part;
}

void Hang(Trekmont::Door& door) {
    auto& leaf = door.Owner();
    // Replaces the whole list, so a second leaf can only be added after this.
    door.m_Leaves = {{leaf, leaf.Get<Engine::Collider>(), {0, 85, 0}}};
    door.m_AnimationSpeed = 6;
    door.m_DoorOpen = {"door"};
    door.m_DoorLocked = {"place_hard"};
    door.m_LockedAnimationRange = 3;
    door.m_LockedAnimationDuration = 0.5f;
    door.m_LockedRandomRotation = {0.3f, 0.6f};
    auto& sound = leaf.Add<Engine::AudioSource>();
    sound.spatialBlend = 1;
    door.m_AudioSource = sound;
}

}  // namespace

Trekmont::Door& MakeDoor(SceneObject& leaf, SceneObject* secondLeaf) {
    auto& door = Make<Trekmont::Door>(leaf);
    Hang(door);
    if (!secondLeaf) return door;
    // Turns by the opposite angle, so the two leaves open to the same side like a mirrored pair.
    // Using the second leaf goes through its own part, which points to the one door.
    door.m_Leaves.push_back({secondLeaf, secondLeaf->Get<Engine::Collider>(), {0, -85, 0}});
    Make<Trekmont::SecondDoorInteract>(*secondLeaf).m_Door = door;
    return door;
}

void LetPassWhenOpen(Trekmont::Door& door) {
    auto& leaf = door.Owner();
    // The shut layer is read when this function is called, not when the door swings, so the leaf
    // must have its final layer by then.
    door.OnSwung.Add(
        &door, [&leaf, shut = leaf.Layer()](bool isOpen) { leaf.SetLayer(isOpen ? Engine::Layers::Display : shut); });
}

void MakeStoreDoor(SceneObject& leaf) {
    auto& door = Make<Trekmont::DayNightDoor>(leaf);
    Hang(door);
    door.m_Near = 5;
    door.closedDescriptiontext = {"General1", "Closed at night"};
}

}  // namespace Velmora
