#pragma once

#include <utility>
#include <vector>

#include "engine/core/Static.h"
#include "engine/scene/Component.h"
#include "framework/Building/BuildRequirement.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Trekmont::BuildingSystem {

class Buildable;

/// Something unfinished, which takes materials until it has them all.
///
/// How a log gets from its tree to a wall: hit by hit the tree is worn down (Gatherable), falls and breaks into logs
/// (TreeFallBehaviour). They go into the pack (ItemPickup), and from there (InventoryMaterialsHandler) to the site that
/// the player placed before (CharacterBuildController). With the last one it needs, the piece is finished (Buildable).
class BuildablePreview : public Engine::Component, public ISaveableComponent {
public:
    using Requirements = std::vector<BuildRequirement>;

    /// Those that still wait for materials.
    inline static Engine::Static<std::vector<Engine::Ref<BuildablePreview>>> AllPreviewsInScene;

    Engine::Ref<Buildable> buildable;  // the unfinished piece that was added last

    Engine::Event<BuildablePreview&> onMaterialAdded;
    Engine::Event<> onBuildCompleted;

    /// The point that the player must look towards to add materials.
    Engine::Vec3 PreviewCenter() const { return m_PreviewCenter; }
    bool PreviewEnabled() const { return m_PreviewEnabled; }
    bool IsRequirementMoney() const;

    virtual void EnablePreview();
    void DisablePreview();
    /// Takes away what isn't finished.
    virtual void CancelPreview() = 0;

    /// Of all its unfinished pieces together.
    Requirements GetAllBuildRequirements() const;
    std::size_t UnfinishedPieces() const { return m_BuildableRequirements.size(); }
    /// The middle of each of them.
    std::vector<Engine::Vec3> UnfinishedPlaces() const;
    /// The line of sight meets one of them within reach.
    bool IsAimedAt(const Engine::SceneObject& eyes, float reach) const;
    /// Degrees between the line of sight and the nearest unfinished piece.
    float AngleFrom(const Engine::SceneObject& eyes) const;
    /// False while somebody stands in the way.
    virtual bool CanAddBuildMaterials() const = 0;
    /// Takes one; false when none is needed, or none can be added.
    bool TryAddBuildingMaterial(const BuildingMaterialInfo& matInfo);
    /// At once, whatever is missing.
    void CompleteBuildingNew();

    void OnDestroy() override { DisablePreview(); }

protected:
    /// Does nothing for a finished one.
    void RegisterBuildable(Buildable& piece);
    void UnregisterBuildable(Buildable& piece);
    /// None while the piece isn't registered.
    Requirements* RequirementsOf(const Buildable& piece);
    /// It has its materials, and what it was fitted to is finished.
    static bool IsReady(const Engine::Ref<Buildable>& piece, const Requirements& requirements);

    Engine::Value SaveRequirements(const Buildable& piece);
    /// Does nothing for a piece that was saved without any.
    void LoadRequirements(Buildable& piece, const Engine::Value& saved);

    static bool IsOccupied(const Buildable& piece);
    virtual void OnBuildComplete(Buildable&) {}
    virtual void OnAllBuildablesComplete() = 0;
    virtual Engine::Vec3 CalculateCenter() const = 0;

private:
    void OnMaterialAdded(const BuildingMaterialInfo& matInfo);

    Engine::Vec3 m_PreviewCenter{0};
    bool m_PreviewEnabled = false;
    std::vector<std::pair<Engine::Ref<Buildable>, Requirements>> m_BuildableRequirements;  // in the order of adding
};

}  // namespace Trekmont::BuildingSystem
