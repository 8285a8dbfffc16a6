#pragma once

#include <memory>
#include <string_view>

namespace Engine {
class Material;
struct Colour;
}  // namespace Engine

namespace Velmora {

/// Cloth of the shop's palette by name ("coral") or number ("#F0DDBB"), shared by everything that wears it. Silk and
/// leather are smooth.
std::shared_ptr<Engine::Material> Cloth(std::string_view main, std::string_view second = "white", float smoothness = 0);

/// For things that aren't there yet: see-through, in one colour.
std::shared_ptr<Engine::Material> Hologram(Engine::Colour tint);

/// Thirteen families that sit well together under warm light.
inline constexpr std::string_view ClothColours[] = {"coral", "mustard", "teal", "navy",  "rose",  "sage", "plum",
                                                    "sky",   "white",   "sand", "denim", "brick", "lilac"};

}  // namespace Velmora
