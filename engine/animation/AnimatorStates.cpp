/*
 * Holds a character's table of states, filled by chained calls and then only read by the animator.
 * Add and Find give out references and pointers into one vector, which a further Add may move, so
 * the table must be complete before an animator uses it.
 */
#include "engine/animation/AnimatorStates.h"

#include <algorithm>
#include <utility>

namespace Engine {

using State = AnimatorStates::State;

State& State::On(std::string triggerName) {
    trigger = std::move(triggerName);
    return *this;
}
State& State::While(std::string parameterName, float above) {
    parameter = std::move(parameterName);
    threshold = above;
    return *this;
}
State& State::Then(std::string stateName) {
    next = std::move(stateName);
    return *this;
}
State& State::SpeedFrom(std::string parameterName) {
    speedParameter = std::move(parameterName);
    return *this;
}

State& AnimatorStates::Add(std::string name, std::string clip) {
    states.push_back({});
    states.back().name = std::move(name);
    states.back().clip = std::move(clip);
    return states.back();
}

const State* AnimatorStates::Find(std::string_view name) const {
    // If a name occurs twice, the state added first is found.
    const auto found = std::find_if(states.begin(), states.end(), [name](auto& state) { return state.name == name; });
    return found == states.end() ? nullptr : &*found;
}

bool AnimatorStates::Knows(std::string_view parameter) const {
    return std::any_of(states.begin(), states.end(), [parameter](auto& state) {
        return state.trigger == parameter || state.parameter == parameter || state.speedParameter == parameter;
    });
}

}  // namespace Engine
