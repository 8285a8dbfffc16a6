/*
 * Compares two texts character by character in lower case; texts of different length are never
 * equal.
 */
#include "engine/core/EqualsIgnoreCase.h"

#include <algorithm>
#include <cctype>

namespace Engine {

bool EqualsIgnoreCase(std::string_view a, std::string_view b) {
    // Taken as unsigned because tolower is undefined for negative characters.
    const auto lower = [](unsigned char letter) { return std::tolower(letter); };
    return std::ranges::equal(a, b, {}, lower, lower);
}

}  // namespace Engine
