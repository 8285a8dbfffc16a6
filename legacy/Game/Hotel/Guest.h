#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {
class Walker;
}

namespace Hollwick::Motel {

class Room;

/// Strolls about before his room until the next morning.
class Guest : public Engine::Component {
public:
    void Setup(Room& room);
    void GoingToTheExit();

private:
    Engine::Sequence Stay(Engine::Ref<Room> room);
    Engine::Sequence Leave();
    Trekmont::Walker& Legs() const;

    Engine::SequenceHandle doing;
};

}  // namespace Hollwick::Motel
