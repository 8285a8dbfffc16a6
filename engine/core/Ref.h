#pragma once

#include <cstddef>
#include <stdexcept>
#include <type_traits>
#include <typeinfo>

#include "engine/core/Object.h"

namespace Engine {

/// Thrown when code follows an empty reference. The nearest callback boundary catches and logs it.
class MissingReference : public std::runtime_error {
public:
    explicit MissingReference(const std::type_info& type);
};

/// A reference that reads as none once its object is destroyed. T may be a class or an interface of one;
/// fields hold a Ref, never a raw pointer.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* target) : target(target) {
        if (!target) return;
        const Object* object = nullptr;
        if constexpr (std::is_convertible_v<T*, const Object*>) {
            object = target;
        } else {
            object = dynamic_cast<const Object*>(target);
        }
        if (!object) throw MissingReference(typeid(T));
        slot = object->slot;
        instanceId = object->instanceId;
    }
    Ref(T& target) : Ref(&target) {}
    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(const Ref<U>& other)
        : target(other.target), slot(other.slot), instanceId(other.instanceId) {}

    T* Get() const { return target && Object::IsAlive(slot, instanceId) ? target : nullptr; }
    explicit operator bool() const { return Get() != nullptr; }
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (auto* alive = Get()) return *alive;
        throw MissingReference(typeid(T));
    }

    template <class U>
    bool operator==(const Ref<U>& other) const {
        return Get() == other.Get();
    }
    bool operator==(const T* other) const { return Get() == other; }
    bool operator==(std::nullptr_t) const { return !Get(); }

private:
    template <class U>
    friend class Ref;

    T* target = nullptr;
    std::uint32_t slot = 0;
    int instanceId = 0;
};

}  // namespace Engine
