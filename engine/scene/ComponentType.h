#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeindex>

#include "engine/scene/Component.h"

namespace Engine {

/// What the engine knows about a component class, gathered from the class itself.
struct ComponentType {
    const std::type_info* info = nullptr;
    std::unique_ptr<Component> (*create)() = nullptr;
    /// Lower wakes first when a scene loads; equal ones wake in tree order. `static constexpr int WakePriority = -30;`
    int wakePriority = 0;
    bool hasFixedStep = false;
    bool hasFrame = false;
    bool hasLateFrame = false;
    /// The name that saved games use for it; empty for components that are never saved. Set by Register.
    std::string savedName;

    template <class T>
    static ComponentType& Of() {
        static ComponentType type = Describe<T>();
        return type;
    }
    /// Gives T a name that outlives renames in the code: `ComponentType::Register<Carryable>("Velmora.Game.Carryable")`
    template <class T>
    static void Register(std::string savedName) {
        Add(Of<T>(), std::move(savedName));
    }
    /// None for a name that isn't registered.
    static const ComponentType* Find(std::string_view savedName);

private:
    template <class T>
    static ComponentType Describe() {
        ComponentType type;
        type.info = &typeid(T);
        if constexpr (std::is_default_constructible_v<T>) {
            type.create = []() -> std::unique_ptr<Component> { return std::make_unique<T>(); };
        }
        if constexpr (requires { T::WakePriority; }) type.wakePriority = T::WakePriority;
        // A method that was overridden has another type than the base's, so the steps a class has are known here.
        type.hasFixedStep = !std::is_same_v<decltype(&T::OnFixedStep), void (Component::*)()>;
        type.hasFrame = !std::is_same_v<decltype(&T::OnFrame), void (Component::*)()>;
        type.hasLateFrame = !std::is_same_v<decltype(&T::OnLateFrame), void (Component::*)()>;
        return type;
    }
    static void Add(ComponentType& type, std::string savedName);
};

}  // namespace Engine
