/*
 * Draws pickups at random and makes them appear one by one inside the object's box collider.
 * SpawnItems does the drawing at once; the sequence it starts then waits, plays the sounds and
 * calls SpawnOne for each pickup. Each object gets a random place and rotation, and on request a
 * push and a limited lifetime.
 */
#include "framework/_Demo/ItemSpawner.h"

#include <algorithm>

#include "engine/core/Bounds.h"
#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "framework/Effects/SpawnEffect.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Utilities/GenericExtensions.h"
#include "framework/Utilities/ItemSelection.h"

namespace Trekmont::Demo {

using Engine::Random;
using Engine::Vec3;

// Until this has run, both values are 0.
void ItemSpawner::OnStart() {
    pause = m_ConsecutiveSpawnDelay;
    lifetime = m_ItemDestroyDelay;
}

void ItemSpawner::SpawnItems() {
    const auto [fewest, most] = m_ItemSpawnCount;
    // Never more than the list has entries: a draw of 6 with 4 entries gives 4. An empty list
    // gives 0 at most, so the loop below doesn't touch it.
    int count = std::min(Random::RangeInclusive(fewest, most), static_cast<int>(m_ItemsToSpawn.size()));
    Templates templates;
    for (int i = 0; i < count; ++i) {
        const auto* item = ItemSelection::SelectRandom(m_ItemsToSpawn)->GetItemInfo();
        // With a count of 4 and a failed first draw, the count falls to 3 and two draws remain.
        if (item && item->m_Pickup) templates.push_back(item->m_Pickup);
        else --count;  // a draw without an item costs the next one, too
    }
    StartSequence(Spawn(std::move(templates)));
}

// Takes the list by value, because the sequence goes on after SpawnItems has returned.
Engine::Sequence ItemSpawner::Spawn(Templates templates) {
    co_await Engine::Seconds(m_SpawnDelay);
    m_StartSpawnAudio.PlayAtPosition(Owner().Position());
    for (const auto& pickup : templates) {
        SpawnOne(*pickup);
        // Also waits after the last one. With the default delays, three items come at 0.5, 0.6 and
        // 0.7 seconds and the end sound at 0.8.
        co_await Engine::Seconds(pause);
    }
    m_EndSpawnAudio.PlayAtPosition(Owner().Position());
}

void ItemSpawner::SpawnOne(const Engine::Template& pickup) const {
    // The object must have a BoxCollider.
    const Vec3 place = GetRandomPoint(Owner().Get<Engine::BoxCollider>()->WorldBounds());
    // A setting of 90 on an axis gives an angle from -90 to 90.
    const Vec3 turn = GetRandomPoint({-m_RandomRotation, m_RandomRotation});
    auto& object = pickup.Make(place, Engine::FromEuler(turn));
    if (m_ParticleEffects) SpawnEffect(*m_ParticleEffects, place, Engine::FromEuler(turn));
    auto* body = object.Get<Engine::Rigidbody>();
    if (body && m_PositionForce > 0.01f) {
        body->SetVelocity(Random::OnUnitSphere() * m_PositionForce);
        body->SetAngularVelocity(object.Euler() * m_AngularForce);
    }
    // The current setting decides whether the object is cleared away, the value kept at the start
    // decides when.
    if (m_ItemDestroyDelay > 0.01f) Engine::Tween::After(object, lifetime, [&object] { object.Destroy(); });
}

}  // namespace Trekmont::Demo
