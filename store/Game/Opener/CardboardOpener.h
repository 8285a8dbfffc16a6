#pragma once

#include "store/Game/Opener/Openable.h"

namespace Engine {
class MeshRenderer;
}
namespace Velmora::Data::Furnitures {
struct FurnitureData;
}

namespace Velmora::Game {

/// The box that furniture comes in. Opening it removes it, and the player then places the furniture.
class CardboardOpener : public Openable {
public:
    /// The side with the picture of the contents.
    Engine::Ref<Engine::MeshRenderer> cardboardIconMeshRenderer;

    /// The contents. For an unknown id it is the first piece in the catalogue.
    const Data::Furnitures::FurnitureData* Furniture() const;

    void Open() override;
    void OnGameLoad() override { UpdateMaterial(); }
    void ActiveFurniture();
    void UpdateMaterial();

    void OnEnable() override;
};

}  // namespace Velmora::Game
