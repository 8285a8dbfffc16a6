#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Engine {
class Template;
}
namespace Trekmont {
class Interactable;
}

namespace Velmora::Game {

class FittingRoomAsk;
class Placeable;
class ProductsInfo;

/// Where customers try clothes on. They may leave one behind on a hanger.
class FittingRoom : public Engine::Component {
public:
    enum class OpenType : int { Curtain = 0, Door = 1 };

    OpenType openType = OpenType::Curtain;
    Engine::Ref<Engine::SceneObject> door;  // the hinge; if not set, the child of that name
    /// Makes the closed door solid. It is switched off otherwise.
    Engine::Ref<Engine::SceneObject> doorBody;
    /// The curtain opens by getting narrower, so that its folds stay together.
    Engine::Ref<Engine::SceneObject> curtainSkinned;
    float curtainOpenWidth = 0.32f;  // of its full width
    std::vector<Engine::Ref<FittingRoomAsk>> hangarProductsPoints;
    static constexpr float OpenAngle = -15, ClosedAngle = 90;  // of the door
    Trekmont::SoundPlayer moveSound;

    /// A customer is in it, or on the way. He turns back if the room is moved before he is there.
    bool HasCustomer = false;

    /// Nobody else can use the room while the curtain or door is closed.
    void Open() { Move(true); }
    void Close() { Move(false); }
    /// False if it isn't a garment for the body, or if all hangers are taken.
    bool TryAddProductToHangar(ProductsInfo* productsInfo);
    /// Creates a garment that hangs here from the start.
    void AddDressFittingRoom(const Engine::Template& garment);

    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;
    void OnDisable() override;

private:
    void AddFittingRoomsToList();
    void RemoveFittingRoomFromList();
    /// Makes empty hangers impossible to aim at.
    void UpdateHangerPointsColliders(float delay);
    void UpdateHangerPointsCollidersOnLoad() { UpdateHangerPointsColliders(0); }
    void OnDailyReportClose();
    void Move(bool open);
    void OpenCurtain() { MoveCurtain(curtainOpenWidth); }
    void CloseCurtain() { MoveCurtain(1); }
    void MoveCurtain(float width);
    void OpenDoor() { MoveDoor(OpenAngle); }
    void CloseDoor() { MoveDoor(ClosedAngle); }
    void MoveDoor(float angle);
    /// Waits until the player is out: he would be shut in.
    Engine::Sequence ShutDoor();
    bool IsPlayerWithin() const;

    Engine::Ref<Placeable> placeable;
    Engine::Ref<Trekmont::Interactable> interactable;
    bool isOpen = true;
};

}  // namespace Velmora::Game
