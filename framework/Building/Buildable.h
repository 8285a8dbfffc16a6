#pragma once

#include <limits>
#include <vector>

#include "engine/core/Event.h"
#include "framework/Building/BuildRequirement.h"
#include "framework/Building/BuildableActivationState.h"
#include "framework/Building/BuildableType.h"
#include "framework/Building/Placeable.h"
#include "framework/Building/SocketType.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Engine {
class AudioSource;
}

namespace Trekmont {
class MaterialChanger;
}

namespace Trekmont::BuildingSystem {

class Socket;
class StructureManager;

/// A piece to build: a see-through shape until it has all its materials, or is paid for.
class Buildable : public Placeable, public ISaveableComponent {
public:
    Engine::Ref<StructureManager> ParentStructure;  // none for pieces that stand alone
    bool requirementMoney = false;                  // costs `buyPrice` instead of materials
    int buyPrice = 0;
    bool isDogCage = false;                         // only for players who may keep pets
    bool playerCannotBuild_AccessByScript = false;  // the game builds it, as it does houses
    bool disableCancelButton = false;               // building it can't be cancelled
    std::vector<BuildRequirementInfo> m_BuildRequirements;
    BuildableType m_BuildableType = BuildableType::Free;
    bool m_RequiresSockets = false;
    SocketType m_NeededSpace = SocketType::None;  // without any, it fits no socket
    SocketType m_SpacesToOccupy = SocketType::None;
    Engine::Ref<MaterialChanger> m_MaterialChanger;
    SoundPlayer m_BuildAudio;
    Engine::Ref<const Engine::Template> m_BuildFX;

    /// A piece was finished, or came back finished with a loaded game, or a finished one is gone.
    inline static Engine::StaticEvent<> OnFinishedChanged;

    bool NoRequireMaterials() const { return m_BuildRequirements.empty(); }
    BuildableActivationState ActivationState() const { return m_ActivationState; }
    /// Works even before it wakes.
    void SetActivationState(BuildableActivationState state, bool playEffects);
    // For pieces that aren't placed by hand. They need a FreeBuildablePreview of their own.
    void EnablePreviewMode();
    void DisablePreviewMode();
    void CompleteBuilding();
    /// Adds what the above need, if the piece is bought or built by the game.
    void SetReferances();

    /// Shows whether it may stand where it is.
    void ShowAllowed(bool allowed);
    void Show(bool visible) const;

    /// Whether the line of sight crosses its box: a player who looks out of a window aims at its wall.
    bool IsAimedAt(const Engine::SceneObject& view, float reach = std::numeric_limits<float>::infinity()) const;

    /// True while the piece that it rests against is itself unfinished, such as the roof above a gable.
    bool WaitsForItsSupport() const;

    const std::vector<Engine::Ref<Socket>>& Sockets() const { return m_Sockets; }
    /// Zero while it is in none.
    Engine::Vec3 OccupiedSocketPosition() const { return m_OccupiedSocketPosition; }
    void SetOccupiedSocketPosition(Engine::Vec3 position) { m_OccupiedSocketPosition = position; }
    /// The piece that already has this one's place, though another socket may offer it again: a corner has two walls
    /// for one roof, and the floors on both sides of a wall would each have one there.
    const Buildable* FindOccupant(Engine::LayerMask layers) const;
    /// Takes its space in all sockets that it covers.
    void OccupySurroundingSockets();
    /// Gives that space back.
    void LeaveSurroundingSockets(Engine::LayerMask layers);

    void OnDestroy() override;

    Engine::ValueList SaveMembers() override { return {m_OccupiedSocketPosition}; }
    void LoadMembers(const Engine::ValueList& members) override;

protected:
    void SetUp() override;

private:
    void PlayBuildEffects();
    void LiftWhatLiesInside() const;
    std::vector<Socket*> SocketsAround(Engine::LayerMask layers) const;

    Engine::Ref<Engine::AudioSource> audioSource;
    Engine::Vec3 m_OccupiedSocketPosition{0};
    std::vector<Engine::Ref<Socket>> m_Sockets;
    BuildableActivationState m_ActivationState = BuildableActivationState::Preview;
    bool m_Initialized = false;
};

}  // namespace Trekmont::BuildingSystem
