#pragma once

#include <functional>
#include <utility>

namespace Engine {

/// Everything that outlives a scene on purpose registers here, so that one call gives a test (or a restarted game)
/// a clean start.
class Statics {
public:
    static void OnReset(std::function<void()> reset);
    static void ResetAll();
};

/// A static value with a known beginning: `inline static Static<bool> isAdmin{false};`
template <class T>
class Static {
public:
    Static() : Static(T{}) {}
    explicit Static(T initial) : value(initial) {
        Statics::OnReset([this, initial] { value = initial; });
    }
    Static(const Static&) = delete;
    Static& operator=(T next) {
        value = std::move(next);
        return *this;
    }
    operator const T&() const { return value; }
    T& operator*() { return value; }
    T* operator->() { return &value; }

private:
    T value;
};

}  // namespace Engine
