#pragma once

#include "engine/scene/Component.h"

namespace Engine {

/// Fades and blocks everything below its object. The three switches don't know of each other: a group at alpha 0 still
/// takes touches unless blocksPointer says otherwise.
class CanvasGroup : public Component {
public:
    float alpha = 1;
    bool interactable = true;
    bool blocksPointer = true;

    /// Appears; or vanishes, and then its object is switched off. Also while the game is paused.
    void Fade(bool appears, float seconds);
};

}  // namespace Engine
