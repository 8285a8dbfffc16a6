#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Beside the ItemPickup of several things that lie together: looks like a few of them, while so many are left.
class ItemHeap : public Engine::Component {
public:
    void OnStart() override;

private:
    void ShowOnly(int left);
    void Show(const Engine::SceneObject& one, int count);
};

}  // namespace Velmora
