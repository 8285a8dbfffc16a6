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
};

}  // namespace Engine
