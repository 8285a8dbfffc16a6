#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Bounds.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"
#include "engine/text/Wording.h"
#include "framework/Audio/SoundPlayer.h"

namespace Engine {
class Texture;
}

namespace Trekmont::BuildingSystem {

/// Something that can be put into the world. Its box is in its own space, and turns with it.
class Placeable : public Engine::Component {
public:
    int m_PlaceableId = 0;
    std::string m_PlaceableName;         // an entry of the table "General1"; empty: its template's
    std::string m_PlaceableDescription;  // likewise
    std::shared_ptr<const Engine::Texture> m_PlaceableIcon;
    float m_BoundsGroundOffset = 0;  // share of the half height that may sink into the ground
    float m_BoundsScale = 1;         // of width and depth: below 1, neighbours may touch
    Engine::Bounds m_LocalBounds;    // what must be free
    SoundPlayer m_PlacementAudio;

    Engine::Wording DisplayName() const { return {"General1", m_PlaceableName}; }
    Engine::Wording DisplayDescription() const { return {"General1", m_PlaceableDescription}; }

    virtual void Place();

    /// All that its box touches.
    std::vector<Engine::Collider*> Overlaps(Engine::LayerMask mask,
                                            Engine::Triggers triggers = Engine::Triggers::Ignore) const;
    bool HasCollider(const Engine::Collider& collider) const;
    /// From the models on it and below it. Recipes call it when all of them are there.
    void CalculateLocalBounds();
    static bool IsTerrain(const Engine::Collider& collider);

    void OnWake() override { SetUp(); }

protected:
    /// Gets to know its own parts.
    virtual void SetUp();
    std::vector<Engine::Ref<Engine::Collider>> m_Colliders;
};

}  // namespace Trekmont::BuildingSystem
