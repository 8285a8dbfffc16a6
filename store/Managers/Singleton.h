#pragma once

#include "engine/scene/Scenes.h"

namespace Velmora::Game {

/// For a component that exists once and survives scene changes. A second one destroys its own object.
template <class T>
class Singleton : public Engine::Component {
public:
    static T* Instance() {
        if (!instance) instance = Engine::Scenes::FindFirst<T>();
        return instance.Get();
    }

    void OnWake() override {
        if (instance && instance != this) return Owner().Destroy();
        instance = static_cast<T*>(this);
        Owner().KeepAcrossScenes();
    }

private:
    inline static Engine::Ref<T> instance;
};

}  // namespace Velmora::Game
