/*
 * Throws the held weapon as a projectile. DoSwing ends the aim and announces the start; after
 * m_SpawnDelay a sequence makes the projectile, sets it moving, gives it an item and hides the
 * held parts. The inventory loses the item last, if it is to lose it at all. The weapon needs a
 * RayGenerator, and the template both a Rigidbody and a ShaftedProjectile.
 */
#include "framework/Wieldables/Melee/ThrowMeleeSwing.h"

#include "engine/core/Random.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Audio/IAudioPlayer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Wieldables/IAimHandler.h"
#include "framework/Wieldables/IRayGenerator.h"
#include "framework/Wieldables/ShaftedProjectile.h"
#include "framework/Wieldables/Wieldable.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::WieldableSystem {

void ThrowMeleeSwing::OnWake() {
    MeleeSwingBehaviour::OnWake();
    m_AimHandler = Owner().Get<IAimHandler>();
    // Shows the parts again that the last throw has hidden.
    m_Wieldable->onEquippingStarted.Add(this, &ThrowMeleeSwing::OnEquipStart);
}

void ThrowMeleeSwing::ShowHeld(bool show) const {
    for (const auto& part : m_ObjectsToDisableOnThrow) part->SetActive(show);
}

bool ThrowMeleeSwing::CanSwing() const { return m_AimHandler && m_AimHandler->IsAiming(); }

void ThrowMeleeSwing::DoSwing(ICharacter& user) {
    // This also makes CanSwing false, so one aim gives one throw even while the button stays down.
    m_AimHandler->EndAiming();
    if (m_Wieldable->AudioPlayer) m_Wieldable->AudioPlayer->PlaySounds(m_ThrowAudio);
    m_Wieldable->Announce(m_ThrowStartEvent);
    StartSequence(ThrowLater(user));
}

Engine::Sequence ThrowMeleeSwing::ThrowLater(Engine::Ref<ICharacter> user) {
    // Noted before the wait, to tell a weapon that lost its item from one that never had any; the
    // latter may still be thrown.
    const bool stoodForItem = m_Wieldable->AttachedItem() != nullptr;
    co_await Engine::Seconds(m_SpawnDelay);
    auto* held = m_Wieldable->AttachedItem();
    if (stoodForItem && !held) co_return;  // it has been put away meanwhile
    // Shared ownership keeps the item alive until it has been removed below.
    const auto item = held ? held->shared_from_this() : nullptr;
    ThrowPolearm(*user, m_Wieldable->RayGenerator->GenerateRay(m_SpawnDirectionSpread, {}));
    // Only after the throw, which still reads the attached item.
    if (item && m_RemoveFromInventory) {
        user->Inventory()->RemoveItem(*item, InventorySystem::ItemContainerFlags::Everything);
    }
}

void ThrowMeleeSwing::ThrowPolearm(ICharacter& user, const Engine::Ray& ray) const {
    const auto place = ray.origin + user.ViewTransform()->VectorToWorld(m_SpawnPositionOffset);
    // The offset turns it relative to the aim, and the flight follows the turned forward
    // direction.
    const auto direction = Engine::LookRotation(ray.direction) * Engine::FromEuler(m_SpawnRotationOffset);
    auto& thrown = m_Projectile->Make(place, direction);
    auto& body = *thrown.Get<Engine::Rigidbody>();
    const auto* motor = user.GetModule<ICharacterMotor>();
    // The user's own motion is added: running at 5 straight along a throw of 50 gives 55.
    body.SetVelocity(thrown.Forward() * m_ThrowVelocity + (motor ? motor->Velocity() : Engine::Vec3(0)));
    body.SetAngularVelocity(Engine::Random::OnUnitSphere() * m_ThrowTorque);
    auto& projectile = *thrown.Get<ShaftedProjectile>();
    projectile.Launch(user);
    if (auto* item = m_Wieldable->AttachedItem()) {
        // Either the very item flies off, or a new one of the same kind does while the user keeps
        // his.
        projectile.AttachItem(m_RemoveFromInventory ? item->shared_from_this()
                                                    : std::make_shared<InventorySystem::Item>(item->Info(), 1));
    }
    projectile.CheckForSurfaces(ray.origin, ray.direction);
    ShowHeld(false);
    ConsumeItemDurability(m_DurabilityRemove);
    m_Wieldable->Announce(m_ThrowEvent);
}

}  // namespace Trekmont::WieldableSystem
