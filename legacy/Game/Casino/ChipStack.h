#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Casino {

/// One kind of chip, and what it is worth.
struct ChipKind {
    int value;
    const Engine::Template* chip;
};

/// A sum of play money as a pile of chips, the dearest ones at the bottom.
class ChipStack : public Engine::Component {
public:
    std::vector<ChipKind> kinds;  // from the cheapest, which is worth 1, to the dearest
    float chipHeight = 0.010f;

    int Value() const { return value; }
    /// How many chips lie there.
    std::size_t Count() const;
    void SetValue(int newValue);
    /// The pile flies to a place in the world and disappears; the sum is 0 at once, and new chips can be laid
    /// meanwhile.
    void Leave(Engine::Vec3 to, float delay = 0);
    /// Removes chips that are still on their way there.
    void Vanish();

    /// More chips fly in from a place in the world. They count at once.
    void Receive(int more, Engine::Vec3 from);

private:
    static void Drop(Engine::SceneObject& chip);
    Engine::SceneObject& Heap(int worth);
    void InstantiateChip(const ChipKind& kind, Engine::SceneObject& heap) const;
    void Show(int worth);

    int value = 0;
    int shown = 0;  // the rest is still in the air
    Engine::Ref<Engine::SceneObject> pile, leaving;
};

}  // namespace Casino
