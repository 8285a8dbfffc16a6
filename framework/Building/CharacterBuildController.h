#pragma once

#include <memory>
#include <vector>

#include "engine/physics/Layers.h"
#include "framework/Building/IBuildingController.h"
#include "framework/Camera/CameraEffectSettings.h"
#include "framework/Motion/ShakeSettings.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Engine {
class Collider;
}

namespace Trekmont {
class ISound;
}

namespace Trekmont::BuildingSystem {

class Buildable;
class Socket;

/// The piece in hand follows the view: into the socket nearest to the line of sight, or over the ground. Placed, it
/// waits there for its materials.
class CharacterBuildController : public CharacterBehaviour, public IBuildingController {
public:
    // These two don't limit what goes on top of a piece that the player aims at.
    float m_ViewAngleThreshold = 35;         // degrees between the line of sight and a socket
    float m_AsideThreshold = 35;             // the same to its left or right, where a piece is soon out of sight
    bool m_FollowCharacterRotation = false;  // free-standing pieces turn with the character
    float m_RotationSpeed = 45;
    float m_BuildRange = 4;
    Engine::LayerMask m_BuildableMask = 0;      // what has sockets
    Engine::LayerMask m_FreePlacementMask = 0;  // what can be built on
    Engine::LayerMask m_OverlapCheckMask = 0;   // what is in the way
    std::shared_ptr<ISound> m_PlaceSound, m_InvalidPlaceSound;
    ShakeSettings m_CameraShake;
    CameraEffectSettings m_CameraEffect;

    Placeable* CurrentPlaceable() const override;
    BuildableType BuildingMode() const override;
    bool CanPlace() const override { return m_PlacementAllowed; }
    bool CanRotate() const override { return m_Buildable && !m_Socket; }
    void StartBuilding(const Engine::Template* placeable) override;
    void EndBuilding() override;
    void SetPlaceable(const Engine::Template* placeable) override;
    void SelectNextPlaceable(bool next) override;
    void RotateObject(float rotationDelta) override;
    void PlaceObject() override;

protected:
    void OnInitialized() override;

private:
    void CreatePlaceable(const Engine::Template& piece);
    void ResetInfo();

    void UpdateObjectPlacement();
    /// What keeps it from standing where it is: an entry of the table of short texts, none when nothing does.
    const char* FindPlacementProblem() const;
    bool IsOnWrongSurface() const;
    bool WouldCoverWhatIsUsed() const;
    bool FitsNowhereHere() const;
    /// Leaves out what the piece may touch there.
    std::vector<Engine::Collider*> ObstaclesAmong(std::vector<Engine::Collider*> found) const;
    std::vector<Engine::Collider*> FindObstacles() const;
    std::vector<Engine::Collider*> FindObstaclesAbove() const;
    bool CheckForCollisions() const { return !FindObstacles().empty(); }
    void PointOutObstacles();

    void Refuse();
    void PlacePiece() const;
    void JoinStructure() const;
    void FoundStructure() const;
    void PlaceAlone() const;

    const Engine::Template* m_PlaceableTemplate = nullptr;
    Engine::Ref<Buildable> m_Buildable;
    Engine::Ref<Socket> m_Socket;
    Engine::Ref<Engine::Collider> m_Surface;
    bool m_JoinsUnseen = false;
    float m_RotationOffset = 0;
    float m_NextTimeCanPlace = 0;
    float m_ObstaclesSeenUntil = 0;
    bool m_PlacementAllowed = false;
    const char* m_PlacementProblem = nullptr;
};

}  // namespace Trekmont::BuildingSystem
