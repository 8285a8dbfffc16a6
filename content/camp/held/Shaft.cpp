/*
 * Makes an object into a projectile that can be picked up and saved, with a collider, a body and a
 * sound source of its own. The caller adds the model and then sets speed, damage and the rest on
 * the projectile it gets back.
 */
#include "content/camp/held/Shaft.h"

#include "content/camp/StaysInCamp.h"
#include "engine/audio/AudioSource.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "framework/Audio/AudioManager.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/Wieldables/ShaftedProjectile.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Velmora::HeldParts {

Trekmont::WieldableSystem::ShaftedProjectile& AddShaft(Engine::SceneObject& object, float length, float mass) {
    constexpr float Thick = 0.09f;
    object.SetLayer(Engine::Layers::Interactable);
    auto& shape = object.Add<Engine::BoxCollider>();
    shape.SetSize({Thick, Thick, length});
    // The box reaches from the origin back along z: a length of 1.96 puts its centre at -0.98 and
    // its front face at the tip.
    shape.SetCentre({0, 0, -length / 2});
    object.Add<Engine::Rigidbody>().SetMass(mass);
    object.Add<OutlinableZumo>();
    auto& pickup = object.Add<Trekmont::ItemPickup>();
    pickup.m_PickUpSound = {"pickup"};
    // The name is read now, so the object must have its final one before this call.
    object.Add<Trekmont::SaveableObject>().m_PrefabID = object.name;
    object.Add<StaysInCamp>();
    auto& projectile = object.Add<Trekmont::WieldableSystem::ShaftedProjectile>();
    // The link also lets a caller reach the pickup through the projectile, as the thrown spear
    // does for its flags.
    projectile.m_Pickup = pickup;
    projectile.m_BluntMask = Engine::MaskOf(Engine::Layers::People);  // nobody comes to harm among friends
    projectile.m_AudioSource = Trekmont::AudioManager::CreateAudioSource(object);
    return projectile;
}

}  // namespace Velmora::HeldParts
