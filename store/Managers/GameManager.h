#pragma once

#include "engine/scene/SceneObject.h"

namespace Velmora::Game {

/// The root of the managers that every store has once: those of bills and of staff lie below it.
class GameManager : public Engine::Component {
public:
    inline static Engine::Ref<GameManager> Instance;

    /// The manager of that class; none without a store. `GameManager::Find<WorkersManager>()`
    template <class T>
    static T* Find() {
        return Instance ? Instance->Owner().GetInChildren<T>(Engine::Inactive::Include) : nullptr;
    }

    void OnWake() override { Instance = this; }
};

}  // namespace Velmora::Game
