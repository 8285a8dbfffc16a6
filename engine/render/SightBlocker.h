#pragma once

#include "engine/core/Bounds.h"
#include "engine/core/Ref.h"
#include "engine/scene/Component.h"

namespace Engine {

class MeshRenderer;

/// A box that is solid all through, such as a wall without windows: what lies wholly behind it isn't drawn. It has to
/// fit into what it stands for, or things vanish that one still sees.
class SightBlocker : public Component {
public:
    Bounds box;  // as the object sees it

    void OnEnable() override;
    void OnDisable() override;

    /// Not while what the object draws is see-through, as furniture is while it is moved.
    bool IsSolid() const;

private:
    Ref<MeshRenderer> shown;
};

}  // namespace Engine
