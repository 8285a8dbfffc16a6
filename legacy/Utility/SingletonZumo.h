#pragma once

#include "engine/core/Log.h"
#include "engine/core/TypeName.h"
#include "engine/scene/Scenes.h"

namespace Hollwick {

/// For a component of which a scene has one, looked up when first needed. Two of them are a mistake in the scene;
/// neither can be trusted, so both are removed.
template <class T>
class SingletonZumo : public Engine::Component {
public:
    static T* Instance() {
        if (_mInstance) return _mInstance.Get();
        const auto found = Engine::Scenes::FindAll<T>();
        if (found.size() == 1) _mInstance = found.front();
        if (found.size() > 1) {
            Engine::Log::Error("You have more than one " + Engine::ShortTypeName(typeid(T)) +
                               " in the scene. You only need 1, it's a singleton!");
            for (auto* surplus : found) surplus->Owner().Destroy();
        }
        return _mInstance.Get();
    }

private:
    inline static Engine::Ref<T> _mInstance;
};

}  // namespace Hollwick
