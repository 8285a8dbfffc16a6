#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/Input/PlayerActionType.h"
#include "framework/SaveSystem/IResumable.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "store/Game/Carryable/ICarryable.h"

namespace Engine {
class Collider;
class Rigidbody;
}  // namespace Engine
namespace Trekmont {
class ICharacter;
}

namespace Velmora::Game {

class CardboardBoxInteract;
class Openable;
class Placeable;

/// Something that the player can carry. In the hands it hangs in front of the view, without physics.
class Carryable : public Engine::Component,
                  public Trekmont::ISaveableComponent,
                  public Trekmont::IResumable,
                  public ICarryable {
public:
    bool canBeThrow = false;
    /// Relative to the hands.
    Engine::Vec3 carryLocalPositionOffset{0};
    Engine::Vec3 carryMoveLocalEuler{0};
    /// Scales `carryScaleModel` to `carryScale` in the hands, for things that would hide the view.
    bool scaleInCarry = false;
    Engine::Vec3 carryScale{1};
    Engine::Ref<Engine::SceneObject> carryScaleModel;
    Engine::Vec3 startScale{1};  // its scale outside the hands: the one it wakes with
    Trekmont::SoundPlayer carrySound;
    Trekmont::SoundPlayer throwSound;
    float moveCarryPointDuration = 0.2f;
    Inputs::PlayerActionType playerActionType = Inputs::PlayerActionType::Carryable;

    Engine::Event<> OnCarryStarting;  // before anything else happens
    Engine::Event<> OnCarryStarted;
    Engine::Event<> OnCarryEnd;
    Engine::Event<> OnCarryThrow;

    /// Of the same object; each may be none.
    Engine::Ref<Placeable> placeable;
    Engine::Ref<Openable> openable;
    Engine::Ref<CardboardBoxInteract> cardBoardInteract;

    virtual void Carry(Trekmont::ICharacter& character);
    /// Lets go where it is.
    virtual void CarryStop();
    virtual void Throw();
    /// Takes it out of the hands without an event.
    virtual void ResetCarry();

    /// Draws an object like the hands while it is carried, or attached to a carried thing: then no wall cuts into it.
    static void FollowHands(Engine::SceneObject& object);

    bool IsCurrentlyMoving() const { return isCurrentlyMoving; }
    /// Shrinks it for the hands, or back.
    void ScaleForCarry(bool carried);

    bool CanOpenable() const override { return static_cast<bool>(openable); }
    bool IsOpened() const override;
    bool CanPlaceable() const override { return static_cast<bool>(placeable); }
    bool CanBeThrow() const override { return canBeThrow; }
    bool CanSell() const override { return static_cast<bool>(cardBoardInteract); }
    Engine::Wording GetSellButtonText() const override;

    Engine::ValueList SaveMembers() override { return {isCurrentlyMoving}; }
    void LoadMembers(const Engine::ValueList& members) override;
    void Resume(Trekmont::LoadStep step) override;
    void OnWake() override;

private:
    void SetTouchable(bool value);

    std::vector<Engine::Ref<Engine::Collider>> colliders;
    Engine::Ref<Engine::Rigidbody> rigidBody;
    bool isCurrentlyMoving = false;
};

}  // namespace Velmora::Game
