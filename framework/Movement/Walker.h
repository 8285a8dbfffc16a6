#pragma once

#include "engine/navigation/Navigation.h"
#include "engine/scene/Component.h"

namespace Engine {
class Animator;
class NavAgent;
}  // namespace Engine

namespace Trekmont {

/// A person's legs. They go where they are sent, around others and as far as each step of the walking clip carries.
///
///     co_await walker->GoTo(&chair);
///     SitDown();
class Walker : public Engine::Component {
public:
    /// No way leads there any more. He waits for one, unless he is sent elsewhere.
    Engine::Event<> OnCutOff;
    /// The wait is over.
    Engine::Event<> OnWayFree;
    /// False for people who then decide anew, since the world may have changed meanwhile.
    bool goesOnByItself = true;
    /// How far he may still have to go when he counts as there, in metres squared.
    float squaredReach = 0.4f;

    /// Ends when he is there and has turned the way the place faces. The place may move meanwhile. If you send him
    /// elsewhere before that, also stop the sequence that waits for this.
    Engine::Wait GoTo(const Engine::SceneObject* place);
    /// For two seconds at least, and until he could go there.
    void WaitForAvaibleWay(const Engine::SceneObject* place);
    void Stop();

    /// Measured along the floor: the place may be high up, or behind a wall.
    bool IsAt(const Engine::SceneObject& place) const;
    bool IsWalking() const { return walking; }
    const Engine::SceneObject* Target() const { return target.Get(); }

    void OnWake() override;
    void OnFrame() override;

private:
    void Walk(bool value);
    bool HasWay();
    /// Where he will stand: on the floor, as near to the target as possible.
    Engine::Vec3 EndOfWay() const { return path.Corners().back(); }
    bool HasArrived() const;
    /// The place that he is at by now: he stops beside the player rather than push in.
    bool IsTakenByPlayer() const;
    void FollowFeet();
    void StepTo(Engine::Vec3 place);
    void LookAhead();
    void TurnTo(Engine::Quat rotation);
    /// Exactly on the spot, so that others have room beside him.
    Engine::Sequence Settle(Engine::Vec3 place, Engine::Quat rotation);
    Engine::Sequence Wait();
    /// Out of the furniture that was put down on him.
    Engine::Sequence StepOut();

    Engine::Ref<Engine::NavAgent> agent;
    Engine::Ref<Engine::Animator> animator;
    float clipPace = 1;  // m/s of the walking clip
    bool walking = false;
    bool arrived = false;
    Engine::Ref<const Engine::SceneObject> target;
    Engine::NavPath path;
    Engine::SequenceHandle standing;  // what he does while he doesn't walk
};

}  // namespace Trekmont
