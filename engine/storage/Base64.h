#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

/// Bytes as plain text, with padding and without line breaks.
std::string ToBase64(const std::vector<std::uint8_t>& bytes);
/// None for any other text.
std::optional<std::vector<std::uint8_t>> FromBase64(std::string_view text);

}  // namespace Engine
