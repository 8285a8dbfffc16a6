#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Event.h"
#include "engine/animation/Skeleton.h"
#include "engine/scene/Component.h"

namespace Engine {

class AnimationClip;
class Model;

/// The states that a character can be in, and what leads from one to the next. Written once for a kind of character:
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
        std::string trigger;          // entered from any state when this is set
        std::string parameter;        // held while this is true, or a number above `threshold`
        float threshold = 0;
        std::string next;             // where it goes when the clip ends; stays when empty
        std::string speedParameter;   // multiplies the playback speed
        float fade = 0.2f;

        State& On(std::string triggerName);
        State& While(std::string parameterName, float above = 0.5f);
        State& Then(std::string stateName);
        State& SpeedFrom(std::string parameterName);
        State& Fade(float seconds);
    };
    /// The first added is the one it starts in and falls back to.
    State& Add(std::string name, std::string clip);
    const std::vector<State>& All() const { return states; }
    const State* Find(std::string_view name) const;

private:
    std::vector<State> states;
};

/// Plays clips on a skeleton, and on the game: clip events and root motion come with or without a picture.
class Animator : public Component {
public:
    std::shared_ptr<const Model> model;  // whose skeleton and clips it plays
    std::shared_ptr<const AnimatorStates> states;
    float speed = 1;
    bool unscaled = false;  // goes on while the game is paused
    /// The clip's own walking speed moves the object forward; off, RootStep tells how far it would.
    bool applyRootMotion = false;

    void SetBool(std::string_view parameter, bool value);
    void SetFloat(std::string_view parameter, float value);
    void SetInt(std::string_view parameter, int value);
    void SetTrigger(std::string_view parameter);
    void ResetTrigger(std::string_view parameter);
    float GetFloat(std::string_view parameter) const;
    bool GetBool(std::string_view parameter) const;

    /// Jumps there; `at` is the share of the clip, 0..1.
    void Play(std::string_view state, float at = 0);
    const std::string& State() const { return current; }
    float StateProgress() const;

    /// A second clip for some bones (and all below them) over the first: arms that carry while the legs walk.
    void SetLayer(std::string_view clip, std::vector<std::string> bones, float weight);
    /// The hand reaches for a point in the world; weight 0 leaves it to the clip. `hand` is "handL" or "handR".
    void SetReach(std::string_view hand, Vec3 worldTarget, float weight);

    /// How far the feet went in this frame, in the world.
    Vec3 RootStep() const { return rootStep; }
    /// The clip's events by name ("HandAnimationTakeModel").
    Event<const std::string&> OnClipEvent;
    /// After each frame's pose, for those who move the object by RootStep themselves.
    Event<> OnMoved;

    /// Relative to the object.
    const std::vector<Mat4>& Bones() const { return bones; }
    Mat4 BoneToWorld(std::string_view bone) const;

    void OnEnable() override;
    void OnDisable() override;

private:
    friend class AnimationWorld;
    struct Playing;
    std::string current;
    std::map<std::string, float, std::less<>> parameters;
    Vec3 rootStep{0};
    std::vector<Mat4> bones;
    std::shared_ptr<Playing> playing;
};

}  // namespace Engine
