/*
 * Reads a whole vector from an object, replaces one component through With and writes the vector
 * back. Other helpers here reset a pose, copy it or change an object's parent. Scale is handled as
 * a local value throughout, while positions come in a world and a local variant.
 */
#pragma once

#include "engine/scene/SceneObject.h"

namespace Velmora {

/// Changes of one part of an object's pose; the others stay as they are.
class TransformExtensions {
public:
    using Object = Engine::SceneObject;

    static void SetScaleX(Object& object, float value) { object.SetLocalScale(With(object.LocalScale(), 0, value)); }
    static void SetScaleY(Object& object, float value) { object.SetLocalScale(With(object.LocalScale(), 1, value)); }
    static void SetScaleZ(Object& object, float value) { object.SetLocalScale(With(object.LocalScale(), 2, value)); }
    static void SetPositionX(Object& object, float value) { object.SetPosition(With(object.Position(), 0, value)); }
    static void SetPositionY(Object& object, float value) { object.SetPosition(With(object.Position(), 1, value)); }
    static void SetPositionZ(Object& object, float value) { object.SetPosition(With(object.Position(), 2, value)); }
    // Relative to the parent, unlike SetPositionX, which works in world space.
    static void SetLocalPositionX(Object& object, float value) {
        object.SetLocalPosition(With(object.LocalPosition(), 0, value));
    }
    static void SetLocalPositionY(Object& object, float value) {
        object.SetLocalPosition(With(object.LocalPosition(), 1, value));
    }
    static void SetLocalPositionZ(Object& object, float value) {
        object.SetLocalPosition(With(object.LocalPosition(), 2, value));
    }

    /// To the world's origin, upright and at its original size.
    static void ResetTransformation(Object& object) {
        // The position is set in world space, rotation and scale relative to the parent.
        object.SetPosition(Engine::Vec3(0));
        object.SetLocalRotation(Engine::NoRotation);
        object.SetLocalScale(Engine::Vec3(1));
    }
    // Takes over position and rotation; scale and parent aren't touched.
    static void SnapTo(Object& self, const Object& target) { self.SetPose(target.Position(), target.Rotation()); }
    /// Stays where it is in the world.
    static void ParentTo(Object& self, Object& parent) { self.SetParent(&parent); }
    static void SnapAndParent(Object& self, Object& parent) {
        // The parent comes first, because the local values below refer to it: zero then means the
        // parent's own origin.
        self.SetParent(&parent);
        self.SetLocalPosition(Engine::Vec3(0));
        self.SetLocalRotation(Engine::NoRotation);
    }

private:
    // Works on its own copy. Axis 0 is x, 1 is y and 2 is z; others aren't allowed. (1, 2, 3) with
    // axis 1 and value 9 gives (1, 9, 3).
    static Engine::Vec3 With(Engine::Vec3 all, int axis, float value) {
        all[axis] = value;
        return all;
    }
};

}  // namespace Velmora
