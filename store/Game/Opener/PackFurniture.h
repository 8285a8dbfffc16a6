#pragma once

#include "store/Game/Opener/Openable.h"

namespace Engine {
class Template;
}

namespace Velmora::Game {

/// Furniture that can be packed into its box again. It counts as open while it stands in the shop.
class PackFurniture : public Openable {
public:
    Engine::Ref<const Engine::Template> boxPrefab;

    /// Decorates it. The decoration stays with the furniture, even when packed. An unknown name means none.
    void Dress(const std::string& templateName);
    void Close() override;
    /// Packs it into a new box, which the player then carries.
    void ActiveCardboard();
    void ResetOpenable() override;
    void OnGameLoad() override { Dress(dressing); }
};

}  // namespace Velmora::Game
