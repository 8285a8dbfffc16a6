#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

/// Lets the player into his own houses, and into those whose owners are there to sell them. The room behind the door
/// exists only while he is near, or while the door is open.
class HouseDoorHelper : public Engine::Component {
public:
    int houseNo = 0;
    /// One of the two is active: a painted door with a solid house behind it, or a real one.
    Engine::Ref<Engine::SceneObject> front, inside;

    bool IsOpen() const { return isOpen; }
    bool MayEnter() const;

    void OnEnable() override;

private:
    void Purchased(int number);
    void HouseSoldToCustomer(int number);
    void ComissionEnded(int number);
    /// Locks at once, unless the player is still inside.
    void LockDoor();
    void PlayerCame(bool value);
    /// A player who continues a game in a house that is closed by now would be stuck in its solid front.
    void LetOut();
    void Refresh();
    bool StandsAjar() const;

    bool isNear = false;
    bool isOpen = false;  // once opened, it stays so until he leaves
};

}  // namespace Hollwick
