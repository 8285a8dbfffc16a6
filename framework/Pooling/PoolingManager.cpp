/*
 * Looks up pools by id, hands out their copies with pose and parent, and brings them back.
 * Requests by template use its instance id as the pool's id and create the pool if needed.
 * ObjectPool::GetObject calls back into QueueObjectRelease when its pool has a release delay;
 * OnFrame later passes the copy to ReleaseObject, which offers it to its pool again.
 */
#include "framework/Pooling/PoolingManager.h"

#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"

namespace Trekmont {
namespace {

// A missing copy passes through here and through Hang, so the overloads can be nested without
// checks of their own.
PoolableObject* Place(PoolableObject* copy, Engine::Vec3 position, Engine::Quat rotation) {
    if (copy) copy->Owner().SetPose(position, rotation);
    return copy;
}

PoolableObject* Hang(PoolableObject* copy, Engine::SceneObject* parent) {
    if (copy) copy->Owner().SetParent(parent);
    return copy;
}

}  // namespace

ObjectPool& PoolingManager::CreatePool(const Engine::Template* source, int minSize, int maxSize,
                                       const std::string& poolId, float autoReleaseDelay, Engine::SceneObject* parent) {
    const auto known = m_Pools.find(poolId);
    // Sizes, delay and parent of the first call stay in force: a pool made with 10 and 30 keeps
    // them when asked for with 1 and 1. The reference stays valid as pools are added, since
    // std::map doesn't move its entries.
    if (known != m_Pools.end()) return known->second;
    ObjectPool pool(poolId, source, minSize, maxSize, autoReleaseDelay, parent ? parent : &Owner());
    return m_Pools.emplace(poolId, std::move(pool)).first->second;
}

PoolableObject* PoolingManager::GetObject(const Engine::Template* source, Engine::Vec3 position, Engine::Quat rotation,
                                          Engine::SceneObject* parent) {
    return Hang(GetObject(source, position, rotation), parent);
}

PoolableObject* PoolingManager::GetObject(const Engine::Template* source, Engine::Vec3 position, Engine::Quat rotation,
                                          int minCount, int maxCount) {
    if (!source) return nullptr;
    auto& pool = CreatePool(source, minCount, maxCount, std::to_string(source->InstanceId()));
    return Place(pool.GetObject(), position, rotation);
}

PoolableObject* PoolingManager::GetObject(const std::string& poolId) {
    const auto pool = m_Pools.find(poolId);
    return pool == m_Pools.end() ? nullptr : pool->second.GetObject();
}

PoolableObject* PoolingManager::GetObject(const std::string& poolId, Engine::Vec3 position, Engine::Quat rotation) {
    return Place(GetObject(poolId), position, rotation);
}

PoolableObject* PoolingManager::GetObject(const std::string& poolId, Engine::Vec3 position, Engine::Quat rotation,
                                          Engine::SceneObject* parent) {
    return Hang(GetObject(poolId, position, rotation), parent);
}

ObjectPool* PoolingManager::PoolOf(const PoolableObject& object) {
    const auto pool = m_Pools.find(object.PoolId());
    if (pool != m_Pools.end()) return &pool->second;
    Engine::Log::Debug("key not found: " + object.PoolId(), &object);
    return nullptr;
}

bool PoolingManager::ReleaseObject(PoolableObject* object) {
    if (!object) return false;
    if (object->PoolId().empty()) {
        object->Owner().Destroy();
        return false;
    }
    // A copy whose id this manager doesn't know isn't destroyed: PoolOf finds nothing and the
    // result is just false.
    auto* pool = PoolOf(*object);
    return pool && pool->TryPoolObject(object);
}

void PoolingManager::QueueObjectRelease(PoolableObject* object, float delay) {
    // The due time is the map's key and must be unique, or emplace would drop the release. If 12.0
    // is taken, the first retry falls between 12.05 and 12.5.
    double due = Engine::Time::Precise() + delay;
    while (m_ObjectsToRelease.contains(due)) due += Engine::Random::Range(0.05f, 0.5f);
    m_ObjectsToRelease.emplace(due, object);
}

void PoolingManager::ForgetQueuedRelease(const PoolableObject& object) {
    std::erase_if(m_ObjectsToRelease, [&object](const auto& due) { return due.second == &object; });
}

bool PoolingManager::RemoveFromPool(PoolableObject* object) {
    auto* pool = object ? PoolOf(*object) : nullptr;
    if (pool) pool->RemoveFromPool(*object);
    return pool != nullptr;
}

/// One a frame, so that a burst of effects that ends together doesn't slow any frame much.
void PoolingManager::OnFrame() {
    if (m_ObjectsToRelease.empty() || Engine::Time::Precise() <= m_ObjectsToRelease.begin()->first) return;
    // Taken out before the release, as an OnReleased override may change the queue. If the copy
    // has been destroyed meanwhile, ReleaseObject gets null and does nothing.
    const auto due = m_ObjectsToRelease.extract(m_ObjectsToRelease.begin());
    ReleaseObject(due.mapped().Get());
}

}  // namespace Trekmont
