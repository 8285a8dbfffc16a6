#pragma once

#include <coroutine>
#include <cstdint>
#include <exception>
#include <functional>
#include <type_traits>
#include <utility>

namespace Engine {

/// A step sequence: code that waits in the middle and goes on in a later frame.
///
///     Sequence Door::Swing() {
///         sound.Play();
///         co_await Seconds(0.3f);
///         SetOpen(true);
///     }
///     StartSequence(Swing());
///
/// Parameters must be taken by value: the caller is long gone when the code goes on.
class Sequence {
public:
    struct promise_type;
    using Handle = std::coroutine_handle<promise_type>;

    Sequence(Sequence&& other) noexcept : handle(std::exchange(other.handle, {})) {}
    Sequence& operator=(Sequence&&) = delete;
    ~Sequence() {
        if (handle) handle.destroy();
    }

    // co_await another Sequence: runs it as part of this one.
    bool await_ready() const { return !handle || handle.done(); }
    Handle await_suspend(Handle parent);
    void await_resume();

private:
    friend class Sequences;
    explicit Sequence(Handle handle) : handle(handle) {}
    Handle handle;
};

/// Refers to a running sequence; the default one refers to none. Stopping one that has ended is harmless.
struct SequenceHandle {
    std::uint64_t id = 0;
    bool IsRunning() const;
};

/// What a sequence waits for.
struct Wait {
    enum class Kind { Frames, EndOfFrame, Seconds, RealSeconds, Condition };
    Kind kind;
    double amount;
    std::function<bool()> condition;

    Wait(Kind kind, double amount = 0, std::function<bool()> condition = {})
        : kind(kind), amount(amount), condition(std::move(condition)) {}

    bool await_ready() const { return false; }
    void await_suspend(Sequence::Handle handle);
    void await_resume() const {}
};

inline Wait NextFrame() { return {Wait::Kind::Frames, 1}; }
inline Wait Frames(int count) { return {Wait::Kind::Frames, static_cast<double>(count)}; }
/// After the frame is drawn.
inline Wait EndOfFrame() { return {Wait::Kind::EndOfFrame}; }
/// Game time: stands still while the game is paused. Even 0 goes on in a later frame.
inline Wait Seconds(float seconds) { return {Wait::Kind::Seconds, seconds}; }
inline Wait RealSeconds(float seconds) { return {Wait::Kind::RealSeconds, seconds}; }
/// g++ 12 destroys a lambda's captures twice when the lambda is written inside the co_await itself. Captures without a
/// destructor (this, numbers, references) are fine; other lambdas don't compile here, so put them into a variable
/// first.
template <class Condition>
inline constexpr bool IsSafeInAwait =
    std::is_lvalue_reference_v<Condition> || std::is_trivially_destructible_v<Condition>;

/// Checked once a frame. A condition that throws is logged, and the sequence goes on as if it were true.
template <class Condition>
requires IsSafeInAwait<Condition> Wait Until(Condition&& condition) { return {Wait::Kind::Condition, 0, condition}; }
template <class Condition>
requires IsSafeInAwait<Condition> Wait While(Condition&& condition) {
    return {Wait::Kind::Condition, 0, [condition] { return !condition(); }};
}

struct Sequence::promise_type {
    Handle root;    // the sequence that was started; itself when nobody awaits it
    Handle parent;  // the sequence that awaits this one
    std::exception_ptr error;
    Wait wait{Wait::Kind::Frames};  // of the root: what the innermost sequence waits for
    Handle waiting;                 // of the root: the one to resume

    Sequence get_return_object() {
        root = Handle::from_promise(*this);
        return Sequence(root);
    }
    std::suspend_always initial_suspend() const noexcept { return {}; }
    struct Final {
        bool await_ready() const noexcept { return false; }
        std::coroutine_handle<> await_suspend(Handle ended) const noexcept {
            if (auto parent = ended.promise().parent) return parent;
            return std::noop_coroutine();
        }
        void await_resume() const noexcept {}
    };
    Final final_suspend() const noexcept { return {}; }
    void return_void() const {}
    void unhandled_exception() { error = std::current_exception(); }
};

}  // namespace Engine
