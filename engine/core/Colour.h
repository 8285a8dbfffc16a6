#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "engine/core/Math.h"

namespace Engine {

/// An sRGB colour, channels 0..1, as designers write it.
struct Colour {
    float r = 1, g = 1, b = 1, a = 1;

    /// "#RRGGBB" or "#RRGGBBAA"; anything else is magenta, so that a typing mistake is seen.
    static Colour FromHex(std::string_view hex);
    std::string ToHex() const;
    /// 0xAABBGGRR, halves rounded to even.
    std::uint32_t ToRgba8() const;
    Vec4 ToLinear() const;
    Colour WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    static Colour Lerp(const Colour& from, const Colour& to, float factor);
    bool operator==(const Colour&) const = default;
};

}  // namespace Engine
