/*
 * Shoots projectiles that fly as objects of their own. For each one the firearm supplies a ray,
 * from which the place, the rotation and the velocity follow; then it gets its damage and perhaps
 * an item to be picked up again, and is launched in the user's name. Wear and the event come once
 * for each shot, however many projectiles there are.
 */
#include "framework/Wieldables/Firearms/FirearmProjectileShooter.h"

#include "engine/core/Random.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/ShaftedProjectile.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::WieldableSystem {

void FirearmProjectileShooter::Shoot(float speedMod) {
    for (int i = 0; i < m_ProjectilesCount; ++i) SpawnProjectile(m_Firearm->GetShootRay(m_ShootSpread), speedMod);
    m_Firearm->TakeDurability(m_DurabilityRemove);
    Announce(m_Firearm->IsAiming() ? m_AimShootEvent : m_ShootEvent);
}

void FirearmProjectileShooter::SpawnProjectile(const Engine::Ray& ray, float speedMod) const {
    constexpr float ShareOfOwnSpeed = 0.1f;
    // Without a template nothing flies, but Shoot still takes durability and announces the shot.
    if (!m_Projectile) return;
    auto& user = *m_Firearm->Character();
    // The offset is measured along the axes of the view, so the starting point turns with the
    // user's gaze.
    const auto position = ray.origin + user.ViewTransform()->VectorToWorld(m_SpawnPositionOffset);
    // The offset is applied within the ray's rotation, so it turns the projectile about its own
    // axes.
    const auto rotation = Engine::LookRotation(ray.direction) * Engine::FromEuler(m_SpawnRotationOffset);
    auto& object = m_Projectile->Make(position, rotation);
    auto& body = *object.Get<Engine::Rigidbody>();
    const auto* motor = user.GetModule<ICharacterMotor>();
    // Flies along its own forward direction, so the rotation offset bends the path as well. A
    // spawn velocity of 50 with speedMod 0.5 gives 25, and a user moving at 5 adds 0.5 in the
    // direction of movement.
    body.SetVelocity(object.Forward() * m_SpawnVelocity * speedMod +
                     (motor ? motor->Velocity() * ShareOfOwnSpeed : Engine::Vec3(0)));
    body.SetAngularVelocity(Engine::Random::OnUnitSphere() * m_SpawnTorque);

    auto& projectile = *object.Get<ShaftedProjectile>();
    projectile.SetDamageMod(m_DamageMod);
    const auto* item = m_ProjectileItem.GetItem();
    if (item && item->m_Id != ItemDatabase::NullItem.m_Id) {
        // A new item for each projectile, so that several from one shot don't share one.
        projectile.AttachItem(std::make_shared<InventorySystem::Item>(*item, 1));
    } else if (projectile.m_Pickup) {
        projectile.m_Pickup->SetEnabled(false);  // a pickup that starts without an item removes its whole object
        projectile.m_Pickup->Destroy();
    }
    projectile.Launch(user);
    // Starts from the ray's origin, not from the offset position, so that a surface between the
    // two can be noticed too.
    projectile.CheckForSurfaces(ray.origin, ray.direction);
}

}  // namespace Trekmont::WieldableSystem
