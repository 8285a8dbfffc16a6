#pragma once

#include <cstdint>
#include <future>
#include <vector>

namespace Engine {

class Texture;

/// The picture as it is now, as a PNG file. Another thread encodes it, which takes a tenth of a second or two.
std::shared_future<std::vector<std::uint8_t>> EncodePngAside(const Texture& picture);

}  // namespace Engine
