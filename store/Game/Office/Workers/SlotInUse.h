#pragma once

#include "engine/core/Ref.h"

namespace Velmora::Game {

class PlaceableInteract;
class PlaceableInteractInfo;

/// While it exists, a worker has his hands in the slot and the player can't use it.
class SlotInUse {
public:
    explicit SlotInUse(const Engine::Ref<PlaceableInteractInfo>& slot);
    ~SlotInUse();
    SlotInUse(const SlotInUse&) = delete;
    SlotInUse& operator=(const SlotInUse&) = delete;

private:
    Engine::Ref<PlaceableInteract> interact;
};

}  // namespace Velmora::Game
