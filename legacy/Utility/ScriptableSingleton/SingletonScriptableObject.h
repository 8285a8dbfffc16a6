#pragma once

#include "engine/core/Ref.h"
#include "legacy/Utility/ScriptableSingleton/SingletonScriptableObjectBase.h"

namespace Velmora {

/// Authored data with a single instance: `class GameSettings : public SingletonScriptableObject<GameSettings>`.
template <class T>
class SingletonScriptableObject : public SingletonScriptableObjectBase {
public:
    /// None until a scene has initialised it, and again when that scene has gone.
    inline static Engine::Ref<T> Instance;

    void Initialize() override { Instance = static_cast<T*>(this); }
};

}  // namespace Velmora
