#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Image;
class Label;
}  // namespace Engine

namespace Hollwick::Motel {

class MotelRoomData;

/// The card of a room.
class RoomUI : public Engine::Component {
public:
    Engine::Ref<Engine::Label> roomNoText, dirtvalueText;
    Engine::Ref<Engine::SceneObject> full, empty;  // one of them is shown
    Engine::Ref<Engine::Image> bed;                // faded while the room is free
    Engine::Ref<Engine::Box> dirt;

    void Show(const MotelRoomData& room) const;
};

}  // namespace Hollwick::Motel
