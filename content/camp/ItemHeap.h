#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Beside the ItemPickup of several things that lie together: shows a few of them, and no more than are left.
class ItemHeap : public Engine::Component {
public:
    void OnStart() override;

private:
    void ShowOnly(int left);
    void Show(const Engine::SceneObject& one, int count);
};

}  // namespace Velmora
