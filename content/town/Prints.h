#pragma once

#include <memory>
#include <string_view>

namespace Engine {
class Material;
}

namespace Velmora {

/// One of the town's printed pictures ("velmora", "sale", "cA") on a thing of these colours. Most of them lie
/// on one sheet, so that signs and cards cost no more to draw than one sign.
std::shared_ptr<Engine::Material> Print(std::string_view picture, std::string_view main = "white",
                                        std::string_view second = "white");

}  // namespace Velmora
