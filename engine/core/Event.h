#pragma once

#include <algorithm>
#include <array>
#include <cstdint>
#include <cstring>
#include <functional>
#include <memory>
#include <typeinfo>
#include <vector>

#include "engine/core/Guard.h"
#include "engine/core/Ref.h"
#include "engine/core/Static.h"

namespace Engine {

/// What an owner needs to hold a subscription without knowing the event's arguments.
class EventBase {
public:
    virtual ~EventBase() = default;
    virtual void Remove(std::uint64_t connection) = 0;
    /// For code that may outlive the event.
    std::weak_ptr<EventBase> Watch() {
        if (!self) self.reset(this, [](EventBase*) {});  // ends with the event, but doesn't own it
        return self;
    }

private:
    std::shared_ptr<EventBase> self;
};

/// A multicast callback. Listeners run at once, in subscription order, over a snapshot: a listener added during a raise
/// waits for the next one, a removed one is still called this once. A subscription ends with its owner, and a listener
/// that throws is logged while the next one runs.
template <class... Args>
class Event : public EventBase {
public:
    using Callback = std::function<void(Args...)>;

    Event() : listeners(std::make_shared<Listeners>()) {}
    Event(const Event&) : Event() {}  // a copied record starts without listeners
    Event& operator=(const Event&) { return *this; }

    /// The owner may be none for listeners that live as long as the event.
    std::uint64_t Add(const Object* owner, Callback callback) { return Insert(owner, MethodId{}, std::move(callback)); }
    template <class T, class Base>
    std::uint64_t Add(T* owner, void (Base::*method)(Args...)) {
        return Insert(owner, MethodId(method), [owner, method](Args... args) { (owner->*method)(args...); });
    }
    /// For listeners that don't care about the arguments.
    template <class T, class Base>
    requires(sizeof...(Args) > 0) std::uint64_t Add(T* owner, void (Base::*method)()) {
        return Insert(owner, MethodId(method), [owner, method](Args...) { (owner->*method)(); });
    }

    /// Like Add, but replaces all earlier listeners: for rows that are refilled again and again.
    template <class... Listener>
    std::uint64_t Set(Listener&&... listener) {
        Clear();
        return Add(std::forward<Listener>(listener)...);
    }

    void Remove(std::uint64_t connection) override {
        const auto& all = *listeners;
        const auto found = std::lower_bound(all.begin(), all.end(), connection,
                                            [](const auto& entry, std::uint64_t id) { return entry.id < id; });
        if (found != all.end() && found->id == connection) Drop(found - all.begin());
    }
    /// Removes one subscription of this method, the newest; removing what isn't there is harmless.
    template <class T, class Base, class... Any>
    void Remove(T* owner, void (Base::*method)(Any...)) {
        const MethodId wanted(method);
        for (auto i = listeners->size(); i-- > 0;) {
            const auto& entry = (*listeners)[i];
            if (entry.listener && entry.listener->method == wanted && entry.listener->owner == owner) {
                return Drop(i);
            }
        }
    }
    void Clear() { listeners = std::make_shared<Listeners>(); }

    void Raise(Args... args) const {
        const auto snapshot = listeners;  // Add and Remove copy the list while it is held elsewhere
        const auto count = snapshot->size();
        for (std::size_t i = 0; i < count; ++i) {
            const auto listener = (*snapshot)[i].listener;
            if (!listener || !listener->IsAlive()) continue;
            Guarded(listener->owner.Get(), "event listener", [&] { listener->callback(args...); });
        }
    }
    void operator()(Args... args) const { Raise(args...); }

private:
    /// A pointer to a method of any class, which can be compared without knowing its type.
    struct MethodId {
        MethodId() = default;
        template <class Method>
        explicit MethodId(Method method) : type(&typeid(Method)) {
            static_assert(sizeof(Method) <= sizeof(bytes));
            std::memcpy(bytes.data(), &method, sizeof(Method));
        }
        bool operator==(const MethodId& other) const { return type && type == other.type && bytes == other.bytes; }
        const std::type_info* type = nullptr;
        std::array<unsigned char, 16> bytes{};
    };
    struct Listener {
        Ref<const Object> owner;
        bool owned;
        MethodId method;
        Callback callback;
        bool IsAlive() const { return !owned || owner; }
    };
    struct Entry {
        std::uint64_t id;
        std::shared_ptr<Listener> listener;  // null once removed, until the next tidying
    };
    using Listeners = std::vector<Entry>;

    std::uint64_t Insert(const Object* owner, MethodId method, Callback callback) {
        auto& all = Writable();
        if (all.size() >= tidyAt) Tidy(all);
        all.push_back(
            {++lastId, std::make_shared<Listener>(Listener{owner, owner != nullptr, method, std::move(callback)})});
        return lastId;
    }
    void Drop(std::size_t index) {
        Writable()[index].listener.reset();
        if (++dropped * 2 > listeners->size()) Tidy(Writable());
    }
    Listeners& Writable() {
        if (listeners.use_count() > 1) listeners = std::make_shared<Listeners>(*listeners);
        return *listeners;
    }
    /// Removed and orphaned listeners leave in one sweep, so that thousands of products can come and go cheaply.
    void Tidy(Listeners& all) {
        std::erase_if(all, [](const Entry& entry) { return !entry.listener || !entry.listener->IsAlive(); });
        dropped = 0;
        tidyAt = std::max<std::size_t>(16, all.size() * 2);
    }

    std::shared_ptr<Listeners> listeners;
    std::uint64_t lastId = 0;
    std::size_t dropped = 0;
    std::size_t tidyAt = 16;
};

/// An event that outlives scenes; a reset drops its listeners. `inline static StaticEvent<int> OnDayEnd;`
template <class... Args>
class StaticEvent : public Event<Args...> {
public:
    StaticEvent() {
        Statics::OnReset([this] { this->Clear(); });
    }
};

}  // namespace Engine
