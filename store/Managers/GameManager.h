#pragma once

#include "engine/scene/SceneObject.h"
#include "legacy/Utility/ReverseHelperZumo.h"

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

    /// The player's language is written from the right.
    static bool IsArabicLetter() { return ReverseHelperZumo::IsRightToLeft(); }

    void OnWake() override { Instance = this; }
};

}  // namespace Velmora::Game
