#pragma once

#include "engine/scene/Scenes.h"

namespace Trekmont {

/// For a component that exists once. It can be found even before it wakes; a later one destroys its whole object.
///
///     class LevelManager : public Singleton<LevelManager> { ... };
///     if (auto* levels = LevelManager::Instance()) levels->SaveGame();
template <class T>
class Singleton : public Engine::Component {
public:
    /// None while the loaded scenes hold no active one.
    static T* Instance() {
        if (!m_Instance) m_Instance = Engine::Scenes::FindFirst<T>();
        return m_Instance.Get();
    }

    void OnWake() final {
        auto* first = Instance();
        if (!first || first == this) return OnAwake();
        // Its other components mustn't do anything in the meantime.
        Owner().SetActive(false);
        Owner().Destroy();
    }

protected:
    /// The set-up of the one that stays.
    virtual void OnAwake() {}

private:
    inline static Engine::Ref<T> m_Instance;
};

}  // namespace Trekmont
