#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/AnimatorStates.h"
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {

class Model;

/// Plays clips on a skeleton. Clip events and root motion work even when nothing is drawn. An object that was hidden
/// starts again in its first state, but keeps its bools and numbers.
class Animator : public Component {
public:
    Animator();
    ~Animator() override;

    std::shared_ptr<const Model> model;  // provides the skeleton and the clips
    std::shared_ptr<const AnimatorStates> states;
    float speed = 1;
    bool unscaled = false;  // goes on while the game is paused

    void SetBool(std::string_view parameter, bool value);
    void SetFloat(std::string_view parameter, float value);
    void SetTrigger(std::string_view parameter);
    void ResetTrigger(std::string_view parameter);
    float GetFloat(std::string_view parameter) const;
    bool GetBool(std::string_view parameter) const;

    /// Jumps to a state; `at` is the share of its clip to skip, 0..1. Without `states`, `state` names a clip of the
    /// model.
    void Play(std::string_view state, float at = 0);
    const std::string& State() const { return current; }

    /// A second clip for some bones (and all below them) over the first: arms that carry while the legs walk.
    void SetLayer(std::string_view clip, std::vector<std::string> bones, float weight);

    /// How far the feet went in this frame, in world space.
    Vec3 RootStep() const { return rootStep; }
    /// The clip's events by name ("HandAnimationTakeModel").
    Event<const std::string&> OnClipEvent;
    /// After each frame's pose, for code that moves the object by RootStep.
    Event<> OnMoved;

    /// Relative to the object, in the skeleton's order. Worked out on demand, so characters out of sight cost nothing.
    const std::vector<Mat4>& Bones() const;
    Mat4 BoneToWorld(std::string_view bone) const;

    void OnEnable() override;
    void OnDisable() override;

private:
    friend class AnimationWorld;
    struct Playing;

    void Step(float seconds);
    void Prepare();
    void Choose();
    const AnimatorStates::State* FindState(std::string_view name) const;
    void Enter(const AnimatorStates::State& state, float fade);
    void Enter(std::string_view state, std::string_view clip, float fade);
    void Advance(float seconds);
    void MeasureStep(float seconds);
    void RaiseClipEvents();
    void Pose() const;
    void SetParameter(std::string_view parameter, float value);

    std::string current;
    std::map<std::string, float, std::less<>> parameters;
    Vec3 rootStep{0};
    mutable std::vector<Mat4> bones;
    std::unique_ptr<Playing> playing;
};

}  // namespace Engine
