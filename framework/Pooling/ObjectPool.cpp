/*
 * Hands out copies of one template and takes them back, so that they needn't be made anew for each
 * use. GetObject puts a copy among those in use and activates it; TryPoolObject puts it among the
 * waiting and switches it off. When none waits, TakeCopy makes one as long as m_MaxSize allows,
 * and after that reuses one still in use. Timed releases are left to PoolingManager.
 */
#include "framework/Pooling/ObjectPool.h"

#include <algorithm>
#include <utility>

#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Pooling/PoolingManager.h"

namespace Trekmont {

using Engine::Log;

ObjectPool::ObjectPool(std::string id, const Engine::Template* source, int minSize, int maxSize, float autoReleaseDelay,
                       Engine::SceneObject* parent)
    : m_Id(std::move(id)), m_Template(source), m_Parent(parent), m_AutoReleaseDelay(autoReleaseDelay) {
    if (!source || minSize < 1) {
        Log::Error("You want to create an object pool for an object that is null!!");
        return;
    }
    // A maxSize below minSize is raised to it, and LargestSize caps the result: 10 and 5 give 10,
    // 10 and 300 give 100.
    m_MaxSize = std::min(std::max(minSize, maxSize), LargestSize);
    m_AvailableObjects.reserve(m_MaxSize);
    m_InUseObjects.reserve(m_MaxSize);
    m_Initialized = true;
    for (m_CurrentSize = 0; m_CurrentSize < minSize; ++m_CurrentSize) {
        auto* copy = CreateNewObject();
        copy->Owner().SetActive(false);
        m_AvailableObjects.push_back(copy);
    }
}

PoolableObject* ObjectPool::CreateNewObject() {
    auto& copy = m_Template->Make(m_Parent.Get()).Require<PoolableObject>();
    copy.Init(m_Id);
    return &copy;
}

PoolableObject* ObjectPool::GetObject() {
    if (!m_Initialized) {
        Log::Error("This pool can not be used, it's not initialized properly!");
        return nullptr;
    }
    auto* copy = TakeCopy();
    copy->Owner().SetActive(true);
    // Runs before the copy has its new pose and parent, since PoolingManager sets those on what
    // this method returns.
    copy->OnUse();
    auto* manager = PoolingManager::Instance();
    if (manager && m_AutoReleaseDelay != NeverRelease) manager->QueueObjectRelease(copy, m_AutoReleaseDelay);
    return copy;
}

PoolableObject* ObjectPool::TakeCopy() {
    ForgetDestroyed();
    if (!m_AvailableObjects.empty()) {
        m_InUseObjects.push_back(m_AvailableObjects.back());
        m_AvailableObjects.pop_back();
    } else if (m_CurrentSize < m_MaxSize) {
        ++m_CurrentSize;
        m_InUseObjects.push_back(CreateNewObject());
        return m_InUseObjects.back().Get();
    } else {
        std::swap(m_InUseObjects.front(), m_InUseObjects.back());
    }
    auto* copy = m_InUseObjects.back().Get();
    // Must come before GetObject queues the new release, or that would be dropped as well. A copy
    // just made has nothing queued and returns earlier.
    if (auto* manager = PoolingManager::Instance()) manager->ForgetQueuedRelease(*copy);
    return copy;
}

// Lowers the count too, so that lost copies can be replaced: with 30 of 30 made and 4 gone, it
// falls to 26.
void ObjectPool::ForgetDestroyed() {
    const auto isGone = [](const auto& copy) { return !copy || copy->Owner().IsBeingDestroyed(); };
    m_CurrentSize -= static_cast<int>(std::erase_if(m_AvailableObjects, isGone));
    m_CurrentSize -= static_cast<int>(std::erase_if(m_InUseObjects, isGone));
}

bool ObjectPool::TryPoolObject(PoolableObject* object) {
    const auto refuse = [](const char* reason) {
        Log::Error(reason);
        return false;
    };
    if (!m_Initialized) return refuse("This pool can not be used, it's not initialized properly!");
    if (!object) return refuse("The object you want to pool is null!!");
    if (object->PoolId() != m_Id) {
        return refuse("You want to put an object back in this pool, but it doesn't belong here!!");
    }
    // A timed release may come after somebody gave the copy back by hand.
    if (std::ranges::find(m_AvailableObjects, object) != m_AvailableObjects.end()) return false;

    std::erase(m_InUseObjects, object);
    m_AvailableObjects.push_back(object);
    // Called before the copy is moved and switched off. It then goes back below the pool's parent,
    // so that it isn't destroyed along with its last user's object while it waits.
    object->OnReleased();
    object->Owner().SetParent(m_Parent.Get());
    object->Owner().SetActive(false);
    return true;
}

void ObjectPool::RemoveFromPool(const PoolableObject& object) {
    m_CurrentSize -= static_cast<int>(std::erase(m_AvailableObjects, &object) + std::erase(m_InUseObjects, &object));
}

}  // namespace Trekmont
