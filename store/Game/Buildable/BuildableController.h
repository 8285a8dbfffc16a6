#pragma once

#include <optional>
#include <vector>

#include "engine/physics/Layers.h"
#include "framework/Abilities/IPlaceableController.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/Input/Focus.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/_Core/CharacterBehaviour.h"
#include "store/Game/Buildable/BuildEvents.h"

namespace Engine {
class BoxCollider;
class Collider;
struct RayHit;
}  // namespace Engine

namespace Velmora::Game {

class BuildableGround;

/// Build mode: moves a piece of furniture to where the player looks, until he places it.
class BuildableController : public Trekmont::CharacterBehaviour,
                            public IPlaceableController,
                            public BuildEvents,
                            public Trekmont::ISaveableComponent {
public:
    float moveSpeed = 15;
    float rotateDegreeY = 15;
    float rayDistance = 7;
    Engine::LayerMask placeableMask = Engine::RaycastLayers;
    Engine::LayerMask obstacleMask = Engine::AllLayers;
    Trekmont::SoundPlayer placeSound;

    void StartBuildMove(Placeable& placeable) override;
    void PutDown(Placeable& placeable) override;
    void HandOver() override;
    bool notBuildable() const override { return isNotBuildable; }
    const char* WhyNot() const override { return refusal; }
    void SetNotBuildable(bool value) override { isNotBuildable = value; }
    Placeable* BuildableObject() const override { return buildableObject.Get(); }

    /// Tests the place again, since the player may press the button before the piece has arrived.
    void PlaceWhereAimed();
    /// Places it without a test.
    void Place();
    /// Only where the hologram is green.
    void PlaceMode_PlaceButtonClick();
    /// Moves it into the player's hands.
    void ActiveCarryMode();
    void RotateButtonClick();
    /// Back to where it was, whatever stands there now.
    void CancelButtonClick();

    /// Where the moved object came from.
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void OnEnable() override;
    void OnFixedStep() override;
    void OnFrame() override;

private:
    /// For a piece that already stood somewhere: the player's view and its rotation when he took hold of it.
    struct Beginning {
        Engine::Vec3 look;
        Engine::Quat aim;
    };

    bool CanInput() const;
    bool IsMoving() const;
    /// True until he looks elsewhere.
    bool StaysWhereItStood();
    /// False if he aims at nothing and the piece stays where it is.
    bool FollowLook();
    bool IsOutOfSight(Engine::Vec3 look) const;
    /// Turns it smoothly; the rotation is exact once it is placed.
    void TurnTo(Engine::Quat rotation);
    /// Sets the piece's goal from what the player looks at. Some places also determine its rotation.
    void AimAt(const Engine::RayHit& hit);
    void StopTurn();
    Placeable& LetGo();
    /// Pushes aside loose things that are there by now.
    void PutBack(Engine::Vec3 place, Engine::Vec3 euler);
    void PushAside(float lighterThan) const;
    /// Puts the thing at the nearest side of that box where there is room, otherwise on top.
    void PutBeside(const Engine::Collider& thing, const Engine::BoxCollider& box) const;
    void Settle();
    /// Colours the piece by whether it can stay at the place aimed at.
    bool CheckPlacement();
    /// None if it can stay.
    const char* ReasonAgainst() const;
    /// Makes it transparent when it is close to his eyes or around them, where it would hide everything.
    void KeepViewClear() const;

    Engine::Ref<Placeable> buildableObject;
    Trekmont::Focus::Hold focus;
    std::optional<Beginning> beginning;
    Engine::Ref<Engine::SceneObject> lastRayHitTransform;
    bool isHidden = false;    // whether the place aimed at is hidden
    bool comesAlong = false;  // follows the player, as there is nothing near in front of him
    Engine::Ref<BuildableGround> buildableGround;
    Engine::Vec3 buildObjectMovePosition{0};
    Engine::ValueList cameFrom;  // from a saved game
    Engine::Quat aim = Engine::NoRotation;
    float F_ButtonLastDowntime = 0;
    const char* refusal = nullptr;  // the reason at the last test
    bool isNotBuildable = false;
};

}  // namespace Velmora::Game
