#include "framework/Wieldables/Melee/ThrowMeleeSwing.h"

#include "engine/physics/Rigidbody.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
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
    m_Wieldable->onEquippingStarted.Add(this, [this] { m_HeldModel->SetActive(true); });
}

bool ThrowMeleeSwing::CanSwing() const { return Owner().Get<IAimHandler>()->IsAiming(); }

void ThrowMeleeSwing::DoSwing(ICharacter& user) {
    Owner().Get<IAimHandler>()->EndAiming();
    m_Wieldable->Announce("On Throw Start", m_ThrowAudio);
    StartSequence(ThrowLater(user));
}

Engine::Sequence ThrowMeleeSwing::ThrowLater(Engine::Ref<ICharacter> user) {
    co_await Engine::Seconds(m_SpawnDelay);
    if (m_Wieldable->AttachedItem()) ThrowPolearm(*user);  // else it has been put away meanwhile
}

void ThrowMeleeSwing::ThrowPolearm(ICharacter& user) {
    const auto item = m_Wieldable->AttachedItem()->shared_from_this();
    const auto ray = m_Wieldable->RayGenerator->GenerateRay(m_SpawnDirectionSpread, {});
    const auto place = ray.origin + user.ViewTransform()->VectorToWorld(m_SpawnPositionOffset);
    auto& thrown = m_Projectile->Make(place, Engine::LookRotation(ray.direction));
    const auto running = user.GetModule<ICharacterMotor>()->Velocity();
    thrown.Get<Engine::Rigidbody>()->SetVelocity(thrown.Forward() * m_ThrowVelocity + running);

    auto& projectile = *thrown.Get<ShaftedProjectile>();
    projectile.Launch(user);
    projectile.AttachItem(item);
    projectile.CheckForSurfaces(ray.origin, ray.direction);

    m_HeldModel->SetActive(false);
    ConsumeItemDurability();
    m_Wieldable->Announce("On Throw");
    user.Inventory()->RemoveItem(*item, InventorySystem::ItemContainerFlags::Everything);
}

}  // namespace Trekmont::WieldableSystem
