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
class Template;
class Texture;
}  // namespace Engine

namespace Trekmont::BuildingSystem {

/// Something that can be put into the world. Its box is in its own space, and turns with it.
class Placeable : public Engine::Component {
public:
    int m_PlaceableId = 0;
    std::string m_PlaceableName = "Unnamed Placeable";  // an entry of the table "General1"; sockets know it by this
    std::string m_PlaceableDescription;                 // likewise an entry
    std::shared_ptr<const Engine::Texture> m_PlaceableIcon;
    float m_VerticalOffset = 0;                // how far above what it stands on
    bool m_PlaceOnBuildables = true;           // else only on the ground
    float m_BoundsGroundOffset = 0;            // share of the half height that may sink into the ground
    float m_BoundsScale = 1;                   // of width and depth: below 1, neighbours may touch
    Engine::Bounds m_LocalBounds;              // what must be free
    std::vector<Engine::Bounds> m_SpaceAbove;  // the same for what is built on it later
    SoundPlayer m_PlacementAudio;
    Engine::Ref<const Engine::Template> m_PlacementFX;

    /// Something must reach into each of the boxes, which are in its own space.
    struct StabilitySettings {
        bool CheckStability = true;
        Engine::LayerMask Mask = 0;
        std::vector<Engine::Bounds> Boxes;
        const char* Refusal = "Unsteady";  // an entry of the table of short texts
    };
    StabilitySettings m_Stability;
    /// That box must be clear of the ground.
    struct TerrainCollisionSettings {
        bool CheckTerrainCollision = false;
        Engine::Bounds Bounds;
    };
    TerrainCollisionSettings m_TerrainCollision;
    std::vector<Engine::Bounds> m_Core;                             // where not even the pieces that it joins may reach
    std::vector<Engine::Ref<Engine::Collider>> m_IgnoredColliders;  // on its object, but not part of it

    bool m_LiesUnderfoot = false;  // can be put down where somebody stands

    bool IsPlaced = false;  // put down for good, though perhaps unfinished

    // As players read them.
    Engine::Wording PlaceableName() const { return {"General1", m_PlaceableName}; }
    Engine::Wording PlaceableDescription() const { return {"General1", m_PlaceableDescription}; }

    /// Whether it could stand where it is now, as far as the piece alone can tell.
    virtual bool CanPlace() const;
    virtual void Place();

    /// Its box in the world, which is turned as the piece is.
    Engine::Bounds Bounds() const;
    /// All that its box touches.
    std::vector<Engine::Collider*> Overlaps(Engine::LayerMask mask,
                                            Engine::Triggers triggers = Engine::Triggers::Ignore) const;
    /// All that is in the room above it.
    std::vector<Engine::Collider*> OverlapsAbove(Engine::LayerMask mask) const;
    bool HasCollider(const Engine::Collider& collider) const;
    /// Uses the models on it and below it. Recipes call it when all of them are there.
    void CalculateLocalBounds();
    static bool IsTerrain(const Engine::Collider& collider);
    bool IsBlockedByTerrain() const;
    /// Something is in each of its boxes. `colliders` gets all that they touch.
    bool HasSupport(std::vector<Engine::Collider*>& colliders) const;
    /// Another piece reaches into its core.
    bool IsCutThrough() const;

    void OnWake() override { SetUp(); }

protected:
    /// Shows the effect briefly, where the piece stands.
    void SpawnEffect(const Engine::Template* effect) const;
    /// Finds its own parts.
    virtual void SetUp();
    std::vector<Engine::Ref<Engine::Collider>> m_Colliders;

private:
    std::vector<Engine::Collider*> OverlapsOf(const Engine::Bounds& box, Engine::LayerMask mask,
                                              Engine::Triggers triggers) const;
};

}  // namespace Trekmont::BuildingSystem
