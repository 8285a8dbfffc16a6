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

/// Build mode: one piece of furniture glides to where the player looks, until he places it.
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

    /// Quick fingers press before it has arrived, so the place is tested once more.
    void PlaceWhereAimed();
    /// Without a test.
    void Place();
    /// Only where the hologram is green.
    void PlaceMode_PlaceButtonClick();
    /// Into the hands.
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
    /// How he looked at something that stood there when he took hold of it, and how it was turned.
    struct Beginning {
        Engine::Vec3 look;
        Engine::Quat aim;
    };

    bool CanInput() const;
    bool IsMoving() const;
    /// Until he looks elsewhere.
    bool StaysWhereItStood();
    /// False when there is nothing to be seen, and it stays before his eyes all the same.
    bool FollowLook();
    bool IsOutOfSight(Engine::Vec3 look) const;
    /// It turns there smoothly, and stands so for certain once it is placed.
    void TurnTo(Engine::Quat rotation);
    /// Where the thing goes that is meant for the place looked at. Some places also say which way it faces.
    void AimAt(const Engine::RayHit& hit);
    void StopTurn();
    Placeable& LetGo();
    /// Whatever has come to lie there meanwhile makes room.
    void PutBack(Engine::Vec3 place, Engine::Vec3 euler);
    /// To the nearest side of that part of the moved piece where there is room, else onto it.
    void PutBeside(const Engine::Collider& thing, const Engine::BoxCollider& box) const;
    void Settle();
    /// Shows by its colour whether it can stay where it is meant to go.
    bool Judge();
    /// None if it can.
    const char* ReasonAgainst() const;
    /// Close before his eyes, or around them, it would hide all else.
    void KeepViewClear() const;

    Engine::Ref<Placeable> buildableObject;
    Trekmont::Focus::Hold focus;
    std::optional<Beginning> beginning;
    Engine::Ref<Engine::SceneObject> lastRayHitTransform;
    bool isHidden = false;    // the place that he looks at
    bool comesAlong = false;  // since nothing near is before him
    Engine::Ref<BuildableGround> buildableGround;
    Engine::Vec3 buildObjectMovePosition{0};
    Engine::ValueList cameFrom;  // as saved
    Engine::Quat aim = Engine::NoRotation;
    float F_ButtonLastDowntime = 0;
    const char* refusal = nullptr;  // at the last look
    bool isNotBuildable = false;
};

}  // namespace Velmora::Game
