/*
 * Lets a thing shrink to nothing inside smoke from a pool, then returns the smoke and destroys the
 * thing after 0.2 s.
 */
#include "legacy/Game/Rycle/WaitAndPrint.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "framework/Pooling/ObjectPoolManager.h"

namespace Hollwick {

// The arguments are taken by value, because the coroutine still needs them after its caller has
// gone on.
Engine::Sequence WaitAndPrint(Engine::Ref<Engine::SceneObject> thing, Engine::Ref<const Engine::Template> smokePrefab) {
    constexpr float Seconds = 0.2f;
    auto& pool = *Trekmont::ObjectPoolManager::Instance;
    const Engine::Ref<Engine::SceneObject> spawnedSmoke = pool.GetItem(*smokePrefab, 5, 5, false);
    spawnedSmoke->SetPose(thing->Position(), thing->Rotation());
    spawnedSmoke->SetActive(true);
    Engine::Tween::Scale(*thing, Engine::Vec3(0), Seconds);
    co_await Engine::Seconds(Seconds);
    pool.SendPool(*spawnedSmoke);
    if (thing) thing->Destroy();  // a second call may have destroyed it
}

}  // namespace Hollwick
