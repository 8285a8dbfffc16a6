#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// Whatever slips through the ground comes back, also what an older save had lost.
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
