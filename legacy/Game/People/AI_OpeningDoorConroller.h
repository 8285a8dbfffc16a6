#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {
class Door;
}

namespace Hollwick {

/// Opens a door to somebody who comes to it on his way, and shuts it behind him, but not in the player's face. Belongs
/// on the walking person.
class AI_OpeningDoorConroller : public Engine::Component {
public:
    Engine::Ref<Trekmont::Door> door;  // may be none

    void OnFrame() override;

private:
    bool IsAtIt(const Engine::SceneObject& somebody) const;

    bool openedDoor = false;
};

}  // namespace Hollwick
