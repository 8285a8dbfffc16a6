#pragma once

#include "engine/scene/Component.h"
#include "store/ScriptableObjects/Products/PersonType.h"

namespace Engine {
class MeshRenderer;
}

namespace Velmora::Game {

/// Wears the shirt that the player has designed for the staff, if there is one.
class WorkerUniform : public Engine::Component {
public:
    PersonType personType = PersonType::Woman;
    Engine::Ref<Engine::MeshRenderer> uniformSkinned;

    void OnEnable() override;

private:
    void SetWorkerUniform();
};

}  // namespace Velmora::Game
