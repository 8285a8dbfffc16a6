#pragma once

#include <limits>
#include <string>
#include <vector>

#include "engine/core/Ref.h"
#include "framework/Pooling/PoolableObject.h"

namespace Engine {
class SceneObject;
class Template;
}  // namespace Engine

namespace Trekmont {

/// Ready-made copies of one template. Once it is at its largest and all of them are in use, it takes one back.
class ObjectPool {
public:
    static constexpr int LargestSize = 100;
    static constexpr float NeverRelease = std::numeric_limits<float>::infinity();

    /// `source` must outlive the pool. Without one, or with a minimum below 1, the pool is refused and stays empty.
    ObjectPool(std::string id, const Engine::Template* source, int minSize, int maxSize, float autoReleaseDelay,
               Engine::SceneObject* parent);

    const std::string& Id() const { return m_Id; }
    /// An active copy, or none from a refused pool.
    PoolableObject* GetObject();
    /// Switches a copy off and keeps it for the next use. False when it isn't this pool's, or waits here already.
    bool TryPoolObject(PoolableObject* object);
    /// The copy lives on without a pool, and the pool may make another one.
    void RemoveFromPool(const PoolableObject& object);

private:
    using Copies = std::vector<Engine::Ref<PoolableObject>>;

    PoolableObject* CreateNewObject();
    PoolableObject* TakeCopy();
    /// Copies that hung on something destroyed are gone with it.
    void ForgetDestroyed();

    std::string m_Id;
    const Engine::Template* m_Template = nullptr;
    Engine::Ref<Engine::SceneObject> m_Parent;
    Copies m_AvailableObjects;
    Copies m_InUseObjects;
    int m_MaxSize = 0;
    int m_CurrentSize = 0;
    float m_AutoReleaseDelay = NeverRelease;
    bool m_Initialized = false;
};

}  // namespace Trekmont
