#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

/// Lets the player into his own houses, and into those whose owners are there to sell them. Nobody has to build a room
/// that can't be seen: it is there while he is near, or has left the door open.
class HouseDoorHelper : public Engine::Component {
public:
    int houseNo = 0;
    /// One of them is there: a painted door with a solid house behind it, or a real one.
    Engine::Ref<Engine::SceneObject> front, inside;

    bool IsOpen() const { return isOpen; }
    bool MayEnter() const;

    void OnEnable() override;

private:
    void Purchased(int number);
    void HouseSoldToCustomer(int number);
    void ComissionEnded(int number);
    /// At once, unless he is still inside.
    void LockDoor();
    void PlayerCame(bool value);
    void Refresh();
    bool StandsAjar() const;

    bool isNear = false;
    bool isOpen = false;  // once it was, for as long as he stays
};

}  // namespace Hollwick
