#pragma once

#include "store/Game/ShelfStorage/ShelfStorageBase.h"

namespace Velmora::Game {

class Placeable;

/// A storage that is a piece of furniture: it can't be packed while anything is on it.
class ShelfStorage : public ShelfStorageBase {
public:
    Engine::Ref<Placeable> placeable;  // the nearest above, unless set

    void OnWake() override;
    void OnEnable() override;
};

}  // namespace Velmora::Game
