#pragma once

#include "store/Game/Opener/Openable.h"

namespace Engine {
class MeshRenderer;
}
namespace Velmora::Data::Furnitures {
struct FurnitureData;
}

namespace Velmora::Game {

/// The box that furniture comes in. Once open, it is gone, and the player looks for a place for the furniture.
class CardboardOpener : public Openable {
public:
    /// The face that shows what is inside.
    Engine::Ref<Engine::MeshRenderer> cardboardIconMeshRenderer;

    /// What is inside. An id that the catalogue doesn't know means its first piece.
    const Data::Furnitures::FurnitureData* Furniture() const;

    void Open() override;
    void OnGameLoad() override { UpdateMaterial(); }
    void ActiveFurniture();
    void UpdateMaterial();

    void OnEnable() override;
};

}  // namespace Velmora::Game
