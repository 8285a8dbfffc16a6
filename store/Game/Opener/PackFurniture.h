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

    /// It comes along wherever the furniture goes, also packed. An unknown name means none.
    void Dress(const std::string& templateName);
    void Close() override;
    /// Into a new box, which the player then carries.
    void ActiveCardboard();
    void ResetOpenable() override;
    void OnGameLoad() override { Dress(dressing); }
};

}  // namespace Velmora::Game
