#pragma once

#include "engine/core/Ref.h"

namespace Velmora::Game {

class PlaceableInteractInfo;

/// While it exists, a worker is using the slot and the player can't.
class SlotInUse {
public:
    explicit SlotInUse(const Engine::Ref<PlaceableInteractInfo>& slot);
    ~SlotInUse();
    SlotInUse(const SlotInUse&) = delete;
    SlotInUse& operator=(const SlotInUse&) = delete;

private:
    void Use(bool value) const;

    Engine::Ref<PlaceableInteractInfo> slot;
};

}  // namespace Velmora::Game
