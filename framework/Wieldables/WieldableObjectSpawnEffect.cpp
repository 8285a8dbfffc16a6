/*
 * Spawns pooled objects at a root on the held item, some time after they were asked for.
 * DoEffect() only notes the due time; OnLateFrame() collects the times that have passed and calls
 * SpawnEffect() for each, which a subclass can extend.
 */
#include "framework/Wieldables/WieldableObjectSpawnEffect.h"

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "framework/Pooling/PoolingManager.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::WieldableSystem {

using Engine::Time;

void WieldableObjectSpawnEffect::OnWake() {
    auto* pools = PoolingManager::Instance();
    if (!m_Template || !pools) return;
    pools->CreatePool(m_Template.Get(), m_MinPoolSize, m_MaxPoolSize, std::to_string(m_Template->InstanceId()),
                      m_RecycleDelay);
}

void WieldableObjectSpawnEffect::DoEffect(ICharacter& character) {
    if (!IsActiveAndEnabled() || !m_Template) return;
    // Kept because the view is read when the object appears, not when it was asked for.
    m_Character = character;
    m_EffectsToSpawn.push_back(Time::Now() + m_SpawnDelay);
}

void WieldableObjectSpawnEffect::OnLateFrame() {
    if (!m_SpawnRoot) return;
    // With a delay of 1, requests at 10.0 and 10.2 are both due in a frame at 11.3, which spawns
    // two. Spawning waits until the list is trimmed, so a listener of m_OnSpawn may safely ask for
    // another effect.
    const auto due = std::erase_if(m_EffectsToSpawn, [](float time) { return time < Time::Now(); });
    for (std::size_t i = 0; i < due; ++i) SpawnEffect();
    if (m_RootFollowMode == RootFollowMode::Continuously) GoToRoot();
}

void WieldableObjectSpawnEffect::GoToRoot() {
    Owner().SetPose(m_SpawnRoot->Position() + m_SpawnRoot->VectorToWorld(m_PositionOffset),
                    m_SpawnRoot->Rotation() * Engine::FromEuler(m_RotationOffset));
}

Engine::Quat WieldableObjectSpawnEffect::RotationOfSpawned() const {
    switch (m_RotationMode) {
        case RotationMode::Random: return Engine::Random::Rotation();
        case RotationMode::View: return m_Character->ViewTransform()->Rotation();
        default: return Owner().Rotation();
    }
}

PoolableObject* WieldableObjectSpawnEffect::SpawnEffect() {
    // The position and the local rotation are read from the owner below, so it has to be moved
    // first.
    GoToRoot();
    m_OnSpawn();
    auto* parent = m_RootFollowMode == RootFollowMode::Continuously ? &Owner() : nullptr;
    auto* pools = PoolingManager::Instance();
    return pools ? pools->GetObject(m_Template.Get(), Owner().Position(), RotationOfSpawned(), parent) : nullptr;
}

}  // namespace Trekmont::WieldableSystem
