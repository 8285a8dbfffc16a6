/*
 * Moves characters through their states, mixes the clips that overlap during a fade, and turns the
 * mix into bone matrices. Once a frame Step picks a state, advances the clips, measures the
 * distance walked and then raises events. The pose is not worked out there: changes only clear
 * `posed`, and the next call of Bones does the work. Clips lie in a stack in which each covers
 * those beneath it by its weight, and both distance and pose follow that rule.
 */
#include "engine/animation/Animator.h"

#include <algorithm>
#include <utility>

#include "engine/animation/AnimationWorld.h"
#include "engine/animation/ClipPlayback.h"
#include "engine/core/WarnOnce.h"
#include "engine/render/Model.h"
#include "engine/scene/SceneObject.h"

namespace Engine {
namespace {

constexpr float FadeSeconds = 0.2f;  // from one state to the next

}  // namespace

// What is being played, kept apart from the animator's public fields: Use and Prepare compare the
// two and look things up again when the model or the states have been replaced.
struct Animator::Playing {
    // What the rest was looked up in; either may be replaced while a clip plays.
    std::shared_ptr<const Model> model;
    std::shared_ptr<const AnimatorStates> states;
    // Points into `states`, whose shared ownership keeps it valid even after the animator's own
    // pointer has changed.
    const AnimatorStates::State* state = nullptr;

    std::vector<ClipPlayback> clips;  // each fades in over those before it; the last is the current state's
    ClipPlayback layer;
    std::vector<std::string> layerBones;
    std::vector<bool> inLayer;  // by bone
    std::vector<ClipPlayback::ReachedEvent> reached;
    bool posed = false;

    Playing() { layer.weight = 0; }
    const Skeleton* Bones() const { return model ? model->skeleton.get() : nullptr; }

    void Use(const std::shared_ptr<const Model>& wanted) {
        if (model == wanted) return;
        model = wanted;
        for (auto& clip : clips) clip.Find(model.get());
        layer.Find(model.get());
        FindLayerBones();
        posed = false;
    }

    void FindLayerBones() {
        inLayer.clear();
        const auto* skeleton = Bones();
        if (!skeleton) return;
        inLayer.resize(skeleton->bones.size());
        for (const auto& name : layerBones) {
            const int top = skeleton->Find(name);
            if (top < 0) WarnOnce("the model " + model->name + " has no bone named " + name);
            // Starting at `top` is enough because bones are stored after their parents. For a name
            // that is not found `top` is negative, and the loop does not run.
            for (int i = top; top >= 0 && i < static_cast<int>(inLayer.size()); ++i) {
                if (skeleton->IsBelow(i, top)) inLayer[i] = true;
            }
        }
    }
};

Animator::Animator() : playing(std::make_unique<Playing>()) {}
Animator::~Animator() = default;

void Animator::OnEnable() {
    AnimationWorld::Get().Add(*this);
    Prepare();  // so that it has a pose and a state even if it appears while the game is paused
}

void Animator::OnDisable() {
    AnimationWorld::Get().Remove(*this);
    rootStep = Vec3(0);
    // If only the component was switched off, the object is still there and keeps its state.
    if (Owner().IsActive()) return;
    // A shopper reused from the pool must not continue the previous one's gesture.
    current.clear();
    playing->clips.clear();
    playing->state = nullptr;
    if (!states) return;
    for (const auto& state : states->All()) {
        if (!state.trigger.empty()) ResetTrigger(state.trigger);
    }
}

// --- parameters -----------------------------------------------------------------------------------------------

void Animator::SetParameter(std::string_view parameter, float value) {
    // The warning below can come only when a parameter is first set; from then on it is found here
    // and overwritten.
    const auto known = parameters.find(parameter);
    if (known != parameters.end()) {
        known->second = value;
        return;
    }
    if (states && !states->Knows(parameter)) {
        WarnOnce("no state of the animator on " + Owner().name + " asks for " + std::string(parameter));
    }
    parameters.emplace(parameter, value);
}

void Animator::SetBool(std::string_view parameter, bool value) { SetParameter(parameter, value ? 1.0f : 0.0f); }
void Animator::SetFloat(std::string_view parameter, float value) { SetParameter(parameter, value); }
void Animator::SetTrigger(std::string_view parameter) { SetParameter(parameter, 1); }

void Animator::ResetTrigger(std::string_view parameter) {
    const auto known = parameters.find(parameter);
    if (known != parameters.end()) known->second = 0;
}

float Animator::GetFloat(std::string_view parameter) const {
    const auto known = parameters.find(parameter);
    return known == parameters.end() ? 0 : known->second;
}
bool Animator::GetBool(std::string_view parameter) const { return GetFloat(parameter) != 0; }

// --- states ---------------------------------------------------------------------------------------------------

void Animator::Play(std::string_view state, float at) {
    Prepare();
    if (!states) {
        Enter(state, state, 0);
    } else if (const auto* found = FindState(state)) {
        Enter(*found, 0);
    } else {
        // Leaves before JumpTo, which would otherwise move the clip that is already playing.
        return;
    }
    playing->clips.back().JumpTo(at);
}

const AnimatorStates::State* Animator::FindState(std::string_view name) const {
    const auto* found = states->Find(name);
    if (!found) WarnOnce("the animator on " + Owner().name + " has no state named " + std::string(name));
    return found;
}

/// The model and the states may be replaced at any time.
void Animator::Prepare() {
    auto& p = *playing;
    p.Use(model);
    // If the new states include one of the current name, it is kept, and a fade follows only if
    // its clip differs. Otherwise the first state starts at once. There is a clip to compare with,
    // since Enter sets `current` and adds a clip together, and OnDisable clears both.
    if (p.states != states) {
        p.states = states;
        p.state = states ? states->Find(current) : nullptr;
        if (p.state && p.state->clip != p.clips.back().name) Enter(*p.state, FadeSeconds);
    }
    if (states && !p.state && !states->All().empty()) Enter(states->All().front(), 0);
}

void Animator::Choose() {
    if (!states || states->All().empty()) return;
    const auto& all = states->All();
    // The first trigger in table order wins, and only that one is reset; another that is set waits
    // for a later step. A trigger of the current state starts its clip again.
    for (const auto& state : all) {
        if (state.trigger.empty() || !GetBool(state.trigger)) continue;
        ResetTrigger(state.trigger);
        return Enter(state, FadeSeconds);
    }
    const auto* now = playing->state;
    // The first state and those with a parameter can be left at any time; others must finish. With
    // Speed at 0.3, a state held above 0.1 is entered; at 0.05, if no other is held, the first
    // state returns.
    const bool yields = now == &all.front() || !now->parameter.empty();
    if (!yields && !playing->clips.back().hasEnded) return;
    const auto held = std::find_if(all.begin(), all.end(), [this](auto& state) {
        return !state.parameter.empty() && GetFloat(state.parameter) > state.threshold;
    });
    if (held != all.end()) {
        if (now != &*held) Enter(*held, FadeSeconds);
    } else if (yields && now != &all.front()) {
        Enter(all.front(), FadeSeconds);
    }
}

void Animator::Enter(const AnimatorStates::State& state, float fade) {
    playing->state = &state;
    Enter(state.name, state.clip, fade);
    playing->clips.back().endsOnce = !state.next.empty();
}

void Animator::Enter(std::string_view state, std::string_view clip, float fade) {
    constexpr std::size_t MostAtOnce = 4;
    current = state;
    auto& clips = playing->clips;
    if (fade <= 0) clips.clear();
    // A fifth clip pushes out the oldest. Whichever then lies at the bottom gets full weight, as
    // there is nothing beneath it to mix with.
    if (clips.size() == MostAtOnce) clips.erase(clips.begin());
    auto& next = clips.emplace_back();
    next.name = clip;
    next.fade = fade;
    next.weight = 0;
    clips.front().weight = 1;
    next.Find(model.get());
    playing->posed = false;
}

// --- time -----------------------------------------------------------------------------------------------------

void Animator::Step(float seconds) {
    rootStep = Vec3(0);
    Prepare();
    // When no time passes, a replaced model or set of states is still taken up, but nothing moves
    // and no events are raised.
    if (seconds <= 0) return;
    Choose();
    Advance(seconds);
    MeasureStep(seconds);
    // Before the events, so that a listener asking for bones gets this frame's pose.
    playing->posed = false;
    RaiseClipEvents();
    if (IsActiveAndEnabled()) OnMoved();
}

void Animator::Advance(float seconds) {
    auto& p = *playing;
    p.layer.rate = speed;
    if (p.layer.weight > 0) p.layer.Advance(seconds, &p.reached);
    if (p.clips.empty()) return;

    // Clips that fade out stay visible a little longer but raise no more events.
    for (std::size_t i = 0; i + 1 < p.clips.size(); ++i) p.clips[i].Advance(seconds, nullptr);

    constexpr int MostStatesAtOnce = 8;  // zero-length states that lead to each other would never end
    float left = seconds;
    // Time left over when a clip ends goes to the next state: if 0.04 of 0.1 seconds finish one
    // clip, the next begins with 0.06. Enter adds to `clips` and may move them, so `now` is
    // fetched anew each time.
    for (int i = 0; i < MostStatesAtOnce; ++i) {
        auto& now = p.clips.back();
        now.rate = speed;
        if (p.state && !p.state->speedParameter.empty()) {
            const auto factor = parameters.find(p.state->speedParameter);
            if (factor != parameters.end()) now.rate *= factor->second;
        }
        left = now.Advance(left, &p.reached);
        if (left <= 0 || !p.state || p.state->next.empty()) break;
        const auto* next = FindState(p.state->next);
        if (!next) break;
        Enter(*next, FadeSeconds);
    }

    auto& now = p.clips.back();
    // Only the newest clip gains weight: 0.1 for a step of 0.02 seconds and a fade of 0.2. At 1 it
    // hides those beneath it, which are then dropped.
    now.weight = now.fade > 0 ? std::min(1.0f, now.weight + seconds / now.fade) : 1;
    if (now.weight >= 1) p.clips.erase(p.clips.begin(), p.clips.end() - 1);
}

void Animator::MeasureStep(float seconds) {
    float pace = 0;
    // Mixed as in Pose, but without the layer: 1.5 metres a second at weight 0.4 over a standing
    // clip gives 0.6, or 0.012 metres in 0.02 seconds.
    for (const auto& clip : playing->clips) pace = Lerp(pace, clip.Speed(), clip.weight);
    if (pace == 0) return;
    rootStep = Owner().VectorToWorld(Forward * (pace * seconds));
}

void Animator::RaiseClipEvents() {
    if (playing->reached.empty()) return;
    // The list is emptied first, so when a listener disables the animator, the remaining events
    // are dropped and not raised later.
    for (const auto& event : std::exchange(playing->reached, {})) {
        if (!IsActiveAndEnabled()) return;
        OnClipEvent(*event.name);
    }
}

// --- pose -----------------------------------------------------------------------------------------------------

void Animator::SetLayer(std::string_view clip, std::vector<std::string> layerBones, float weight) {
    auto& layer = playing->layer;
    // The same clip may be set again each frame: it goes on from where it is, and only the weight
    // changes.
    if (layer.name != clip) {
        layer = {};
        layer.name = clip;
        layer.Find(playing->model.get());
    }
    layer.weight = clip.empty() ? 0 : Clamp01(weight);
    if (playing->layerBones != layerBones) {
        playing->layerBones = std::move(layerBones);
        playing->FindLayerBones();
    }
    playing->posed = false;
}

const std::vector<Mat4>& Animator::Bones() const {
    playing->Use(model);
    if (!playing->posed) Pose();
    return bones;
}

Mat4 Animator::BoneToWorld(std::string_view bone) const {
    const auto& all = Bones();
    const auto* skeleton = playing->Bones();
    const int index = skeleton ? skeleton->Find(bone) : -1;
    if (index >= 0) return Owner().ToWorld() * all[index];
    if (skeleton) WarnOnce("the model " + model->name + " has no bone named " + std::string(bone));
    return Owner().ToWorld();
}

void Animator::Pose() const {
    auto& p = *playing;
    p.posed = true;
    bones.clear();
    const auto* skeleton = p.Bones();
    if (!skeleton) return;

    // Shared by all animators: a crowd's poses are worked out one after the other.
    static std::vector<BonePose> rest, pose, other;
    rest.clear();
    for (const auto& bone : skeleton->bones) rest.push_back(bone.rest);
    pose = rest;
    const auto blend = [&](const ClipPlayback& clip, const std::vector<bool>* only) {
        // Starting from rest makes bones that this clip does not move blend towards the rest pose,
        // not keep the pose of the clips beneath.
        other = rest;
        clip.Sample(other);
        for (std::size_t i = 0; i < pose.size(); ++i) {
            if (only && !(*only)[i]) continue;
            pose[i].position = Lerp(pose[i].position, other[i].position, clip.weight);
            pose[i].rotation = Lerp(pose[i].rotation, other[i].rotation, clip.weight);
        }
    };
    if (!p.clips.empty()) p.clips.front().Sample(pose);
    for (std::size_t i = 1; i < p.clips.size(); ++i) blend(p.clips[i], nullptr);
    if (p.layer.weight > 0) blend(p.layer, &p.inLayer);

    for (std::size_t i = 0; i < pose.size(); ++i) {
        const Mat4 local = PoseMatrix(pose[i].position, pose[i].rotation);
        const int parent = skeleton->bones[i].parent;
        // Needs each parent stored before its children: its matrix is then already relative to the
        // object.
        bones.push_back(parent < 0 ? local : bones[parent] * local);
    }
}

}  // namespace Engine
