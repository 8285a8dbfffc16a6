/*
 * Keeps switched-off objects in one list per template, with the template's instance id as the key.
 * GetItem takes from the front and SendPool appends at the back. Objects in use are in no list;
 * only the id in their PoolableObject leads them home. They are registered for saving on the way
 * out if the caller asks, and unregistered on the way in.
 */
#include "framework/Pooling/ObjectPoolManager.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Pooling/IPoolObjectReset.h"
#include "framework/Pooling/PoolableObject.h"
#include "framework/SaveSystem/SaveableObject.h"

namespace Trekmont {

using Engine::SceneObject;

void ObjectPoolManager::OnWake() {
    if (Instance) Owner().Destroy();
    else Instance = this;
}

void ObjectPoolManager::CreatePool(const Engine::Template& source, int spawnCount) {
    const auto id = std::to_string(source.InstanceId());
    // The entry must exist first, as SpawnObjects ignores unknown ids. For a known template this
    // call only adds more copies.
    pools.try_emplace(id);
    SpawnObjects(id, spawnCount, source);
}

void ObjectPoolManager::SpawnObjects(const std::string& id, int spawnCount, const Engine::Template& source) {
    const auto pool = pools.find(id);
    if (pool == pools.end()) return;
    for (int i = 0; i < spawnCount; ++i) {
        auto& item = source.Make();
        item.Require<PoolableObject>().Init(id);
        if (auto* saveable = item.Get<SaveableObject>()) saveable->UnRegisterSaveable();
        pool->second.poolList.push_back(item);
        item.SetActive(false);
    }
}

SceneObject& ObjectPoolManager::GetItem(const Engine::Template& source, int minCount, int spawnCount,
                                        bool registerSaveable) {
    const auto id = std::to_string(source.InstanceId());
    if (!pools.contains(id)) CreatePool(source, spawnCount);
    auto& poolList = pools[id].poolList;
    std::erase_if(poolList, [](const auto& item) { return !item || item->IsBeingDestroyed(); });
    // With 2 waiting, minCount 3 and spawnCount 5, the list grows to 7 and 6 stay behind. The
    // lower limits of 1 make sure that there is a front item, even when both counts are 0.
    if (std::ssize(poolList) < std::max(minCount, 1)) SpawnObjects(id, std::max(spawnCount, 1), source);

    auto& item = *poolList.front();
    poolList.erase(poolList.begin());
    auto* saveable = item.Get<SaveableObject>();
    if (registerSaveable && saveable) saveable->RegisterSaveable();
    return item;
}

void ObjectPoolManager::SendPool(SceneObject& item) {
    const auto* mark = item.Get<PoolableObject>();
    const auto pool = mark ? pools.find(mark->PoolId()) : pools.end();
    const bool hasPool = pool != pools.end();
    // A second entry would hand the same object to two users.
    if (hasPool && std::ranges::find(pool->second.poolList, &item) != pool->second.poolList.end()) return;

    if (auto* saveable = item.Get<SaveableObject>()) saveable->UnRegisterSaveable();
    if (auto* reset = item.Get<IPoolObjectReset>()) reset->ResetWhenSendingPool();
    if (!hasPool) return item.Destroy();
    pool->second.poolList.push_back(item);
    item.SetActive(false);
}

}  // namespace Trekmont
