#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {
class Walker;
}

namespace Hollwick::Motel {

class Room;

enum class CustomerWalkStatus : int { None = 0, Sit = 1, Bed = 2, IdlePoint = 3, GoingToTheExit = 4 };

/// A motel guest. He walks about in and in front of his room, sits down for a while, sleeps at night, and leaves the
/// next morning.
class Customer : public Engine::Component {
public:
    void Setup(Room& newRoom);
    /// Breaks off whatever he was doing.
    void GoToNewPoint(CustomerWalkStatus status);
    void GoingToTheExit() { GoToNewPoint(CustomerWalkStatus::GoingToTheExit); }
    CustomerWalkStatus WalkStatus() const { return walkStatus; }

private:
    Engine::Sequence Stay();
    CustomerWalkStatus WhatNext() const;
    const Engine::SceneObject& Target();
    const Engine::SceneObject& GetIdlePoint();
    /// Moves him onto the chair or the bed, where nobody can walk.
    Engine::Sequence Settle(const char* how, const Engine::SceneObject& place);
    Engine::Sequence GetUp();
    Engine::Sequence Glide(Engine::Vec3 place, Engine::Quat rotation);
    Trekmont::Walker& Legs() const;

    Engine::Ref<Room> room;
    CustomerWalkStatus walkStatus = CustomerWalkStatus::None;
    std::size_t CurrentIdlePoint = 0;
    Engine::Ref<const Engine::SceneObject> beside;  // what he sits or lies on
    Engine::SequenceHandle doing;
};

}  // namespace Hollwick::Motel
