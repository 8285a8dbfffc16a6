#pragma once

#include "store/Game/Opener/Openable.h"

namespace Engine {
class Template;
}

namespace Velmora::Game {

/// Furniture that fits back into its box. It counts as open while it stands in the shop.
class PackFurniture : public Openable {
public:
    Engine::Ref<const Engine::Template> boxPrefab;

    void Close() override;
    /// Into a new box, which the player then carries.
    void ActiveCardboard();
};

}  // namespace Velmora::Game
