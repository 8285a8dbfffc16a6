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

<<<<<<< HEAD
    void OnWake() override { Instance = this; }
=======
    std::string locale;

    /// Whether displays show where a carried product belongs.
    bool UseProductFillOutlineHelper() const { return useProductFillOutlineHelper; }
    void SetUseProductFillOutlineHelper(bool value) { useProductFillOutlineHelper = value; }
    /// The player's language is written from the right.
    bool IsArabicLetter() const;
    void UpdateSettings();

    void OnWake() override { Instance = this; }
    void OnEnable() override;
    void OnStart() override;

private:
    bool useProductFillOutlineHelper = true;
>>>>>>> refs/heads/screens
};

}  // namespace Velmora::Game
