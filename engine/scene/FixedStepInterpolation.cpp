/*
 * Shows objects part of the way along their last fixed-step movement, then puts them back at its
 * end. A guard's destructor records the movement in a shared list, which Show and Restore go
 * through. Arrive has to empty that list before each step, or older movements would be shown
 * again.
 */
#include "engine/scene/FixedStepInterpolation.h"

#include <utility>
#include <vector>

#include "engine/scene/SceneObject.h"

namespace Engine {
namespace {

/// Relative to the object's parent.
struct Pose {
    Vec3 position;
    Quat rotation;
    bool operator==(const Pose&) const = default;
};

struct Way {
    Ref<SceneObject> object;
    Pose from, to;
    Pose shown = to;
};
std::vector<Way> ways;  // of the last step
bool showing = false;

Pose PoseOf(const SceneObject& object) { return {object.LocalPosition(), object.LocalRotation()}; }

/// An object that other code has moved meanwhile stays there.
void Move(const Way& way, const Pose& from, const Pose& to) {
    auto* object = way.object.Get();
    // Exact comparison works because the pose set by Show is the very one that Restore compares
    // with.
    if (!object || PoseOf(*object) != from) return;
    showing = true;
    object->SetLocalPosition(to.position);
    object->SetLocalRotation(to.rotation);
    object->ToWorld();  // read, so that the next change is reported again
    showing = false;
}

}  // namespace

FixedStepInterpolation::FixedStepInterpolation(SceneObject& object)
    : object(object), position(object.LocalPosition()), rotation(object.LocalRotation()) {}

FixedStepInterpolation::~FixedStepInterpolation() {
    const Pose from{position, rotation}, to = PoseOf(object);
    if (from != to) ways.push_back({object, from, to});
}

void FixedStepInterpolation::Arrive() { ways.clear(); }

void FixedStepInterpolation::Show(float share) {
    for (auto& way : ways) {
        // With a share of 0.25, a movement from 0 to 2 is shown at 0.5.
        way.shown = {Lerp(way.from.position, way.to.position, share), Slerp(way.from.rotation, way.to.rotation, share)};
        Move(way, way.to, way.shown);
    }
}

void FixedStepInterpolation::Restore() {
    for (const auto& way : ways) Move(way, way.shown, way.to);
}

bool FixedStepInterpolation::IsShowing() { return showing; }

}  // namespace Engine
