#pragma once

#include <map>
#include <string>

#include "engine/core/Math.h"
#include "framework/Pooling/ObjectPool.h"
#include "framework/Utilities/Singleton.h"

namespace Trekmont {

/// Pools for short-lived effects: copies are made up front, handed out, and come back when asked or by themselves.
/// Every scene that shows such effects holds one.
class PoolingManager : public Singleton<PoolingManager> {
public:
    /// The pool of that id if there is one, whatever it was made from; else a new one. Waiting copies hang below
    /// `parent`, or below the manager.
    ObjectPool& CreatePool(const Engine::Template* source, int minSize, int maxSize, const std::string& poolId,
                           float autoReleaseDelay = ObjectPool::NeverRelease, Engine::SceneObject* parent = nullptr);

    /// From the template's own pool, made when it is first asked for.
    PoolableObject* GetObject(const Engine::Template* source, Engine::Vec3 position, Engine::Quat rotation,
                              Engine::SceneObject* parent);
    PoolableObject* GetObject(const Engine::Template* source, Engine::Vec3 position, Engine::Quat rotation,
                              int minCount = 10, int maxCount = 30);
    /// There is one car of each kind, however often it is asked for.
    PoolableObject* GetObject(const Engine::Template* source, Engine::Vec3 position, Engine::Quat rotation,
                              bool isCar) {
        return GetObject(source, position, rotation, isCar ? 1 : 10, isCar ? 1 : 30);
    }
    /// From a pool made before; none when there is none of that id.
    PoolableObject* GetObject(const std::string& poolId);
    PoolableObject* GetObject(const std::string& poolId, Engine::Vec3 position, Engine::Quat rotation);
    PoolableObject* GetObject(const std::string& poolId, Engine::Vec3 position, Engine::Quat rotation,
                              Engine::SceneObject* parent);

    /// Back into its pool; a copy without one is destroyed. False unless it went back.
    bool ReleaseObject(PoolableObject* object);
    /// In game time.
    void QueueObjectRelease(PoolableObject* object, float delay);
    /// For one that is handed out again: what was queued in its last use would cut this one short.
    void ForgetQueuedRelease(const PoolableObject& object);
    bool RemoveFromPool(PoolableObject* object);

    void OnFrame() override;

private:
    ObjectPool* PoolOf(const PoolableObject& object);

    std::map<std::string, ObjectPool> m_Pools;
    std::map<double, Engine::Ref<PoolableObject>> m_ObjectsToRelease;  // by the time when each is due
};

}  // namespace Trekmont
