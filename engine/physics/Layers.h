#pragma once

#include <cstdint>

namespace Engine {

/// The game's 32 layers. Saved and authored numbers refer to them, so a number never changes its meaning.
namespace Layers {
enum : int {
    Default = 0,
    TransparentFx = 1,
    IgnoreRaycast = 2,
    Water = 4,
    Interface = 5,
    Player = 8,
    Interactable = 9,
    Ground = 10,
    Wall = 11,
    CounterActive = 12,  // the checkout while the player sits there
    Product = 13,
    People = 14,
    Furniture = 15,
    Display = 16,
    Building = 17,
    CounterItem = 20,  // the checkout otherwise
};
}

using LayerMask = std::uint32_t;
constexpr LayerMask MaskOf(int layer) { return LayerMask{1} << layer; }
template <class... More>
constexpr LayerMask MaskOf(int first, More... more) {
    return MaskOf(first) | MaskOf(more...);
}
inline constexpr LayerMask AllLayers = ~LayerMask{0};
inline constexpr LayerMask RaycastLayers = AllLayers & ~MaskOf(Layers::IgnoreRaycast);

}  // namespace Engine
