#pragma once

#include "store/Game/Opener/Openable.h"

namespace Engine {
class MeshRenderer;
}

namespace Velmora::Game {

/// The box that furniture comes in. Once open, it is gone, and the player looks for a place for the furniture.
class CardboardOpener : public Openable {
public:
    /// The face that shows what is inside.
    Engine::Ref<Engine::MeshRenderer> cardboardIconMeshRenderer;

    void Open() override;
    void OnGameLoad() override { UpdateMaterial(); }
    void ActiveFurniture();
    void UpdateMaterial();

    void OnEnable() override;
};

}  // namespace Velmora::Game
