#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Engine {

/// The states that a character can be in, and what leads from one to the next. A trigger takes effect at once, and only
/// once. Otherwise the first state whose parameter is true is entered; a state without a parameter plays to its end
/// before that. Written once for each kind of character:
///
///     AnimatorStates shopper;
///     shopper.Add("Idle", "Idle");
///     shopper.Add("Walk", "Walk").While("Speed", 0.1f);
///     shopper.Add("TakeMid", "TakeMid").On("TakeMid").Then("Idle");
class AnimatorStates {
public:
    struct State {
        std::string name;
        std::string clip;
        std::string trigger;    // entered from any state when this is set
        std::string parameter;  // held while this is true, or a number above `threshold`
        float threshold = 0;
        std::string next;            // where it goes when the clip ends; stays when empty
        std::string speedParameter;  // multiplies the playback speed

        State& On(std::string triggerName);
        State& While(std::string parameterName, float above = 0.5f);
        State& Then(std::string stateName);
        State& SpeedFrom(std::string parameterName);
    };
    /// The first state added is the one to start in and to fall back to.
    State& Add(std::string name, std::string clip);
    const std::vector<State>& All() const { return states; }
    const State* Find(std::string_view name) const;
    /// Whether any state uses that trigger, bool or number.
    bool Knows(std::string_view parameter) const;

private:
    std::vector<State> states;
};

}  // namespace Engine
