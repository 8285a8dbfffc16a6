#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// Brings back things that have fallen through the ground, including those lost in older saves.
class FallenThings : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> wayBack;

    void OnStart() override;

private:
    Engine::Sequence Watch();
    void BringBack() const;
    Engine::Vec3 FreePlace() const;
};

}  // namespace Velmora::Game
