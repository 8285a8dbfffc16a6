#pragma once

#include "engine/scene/Component.h"

namespace Engine {

/// Fades and blocks everything below its object. The three switches are independent: a group at alpha 0 still takes
/// touches unless blocksPointer says otherwise.
class CanvasGroup : public Component {
public:
    float alpha = 1;
    bool interactable = true;
    bool blocksPointer = true;

    /// Fades in; or fades out, and then switches its object off. Also works while the game is paused.
    void Fade(bool appears, float seconds);
};

}  // namespace Engine
