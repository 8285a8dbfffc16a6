#pragma once

#include "engine/core/Bounds.h"
#include "engine/core/Ref.h"
#include "engine/scene/Component.h"

namespace Engine {

class MeshRenderer;

/// A box that is solid all through, such as a wall without windows: what lies wholly behind it isn't drawn. It has to
/// fit inside the thing that it stands for, or things vanish that should be visible.
class Occluder : public Component {
public:
    Bounds box;  // in the object's own space

    void OnEnable() override;
    void OnDisable() override;

    /// False while what the object draws is see-through, as furniture is while it is moved.
    bool IsSolid() const;

private:
    Ref<MeshRenderer> shown;
};

}  // namespace Engine
