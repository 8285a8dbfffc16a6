#pragma once

#include <utility>
#include <vector>

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/Inventory/Items/ItemGenerator.h"

namespace Engine {
class Template;
}  // namespace Engine

namespace Trekmont::Demo {

/// Scatters items within the box on its object, one after the other, and clears them away later.
class ItemSpawner : public Engine::Component {
public:
    std::vector<InventorySystem::ItemGenerator> m_ItemsToSpawn;
    std::pair<int, int> m_ItemSpawnCount{1, 1};  // the fewest and the most
    float m_SpawnDelay = 0.5f;                   // seconds, as the next two
    float m_ConsecutiveSpawnDelay = 0.1f;
    float m_ItemDestroyDelay = 15;     // 0: never
    Engine::Vec3 m_RandomRotation{0};  // degrees
    float m_PositionForce = 0;
    float m_AngularForce = 0;
    Engine::Ref<const Engine::Template> m_ParticleEffects;  // where each appears; may be none
    SoundPlayer m_StartSpawnAudio;
    SoundPlayer m_EndSpawnAudio;

    void SpawnItems();
    void OnStart() override;

private:
    using Templates = std::vector<Engine::Ref<const Engine::Template>>;
    Engine::Sequence Spawn(Templates templates);
    void SpawnOne(const Engine::Template& pickup) const;

    float pause = 0, lifetime = 0;  // as authored when it started: a later change leaves its pace alone
};

}  // namespace Trekmont::Demo
