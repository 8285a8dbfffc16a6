/*
 * Converts colours between hex text, packed bytes, linear light and blends. Text and bytes meet in
 * ToRgba8, whose rounding ToHex takes over.
 */
#include "engine/core/Colour.h"

#include <charconv>
#include <cmath>
#include <cstdio>

namespace Engine {

Colour Colour::FromHex(std::string_view hex) {
    if (!hex.empty() && hex[0] == '#') hex.remove_prefix(1);
    std::uint32_t bits = 0;
    const auto [end, error] = std::from_chars(hex.data(), hex.data() + hex.size(), bits, 16);
    // Parsing stops quietly at the first character that isn't a hex digit, so the end must be
    // checked too: "12345G" has the right length but fails here.
    if (error != std::errc{} || end != hex.data() + hex.size() || (hex.size() != 6 && hex.size() != 8)) {
        return {1, 0, 1, 1};
    }
    // 336699 becomes 336699FF, opaque, so that the same shifts serve both lengths.
    if (hex.size() == 6) bits = bits << 8 | 255;
    const auto channel = [bits](int shift) { return static_cast<float>(bits >> shift & 255) / 255.0f; };
    return {channel(24), channel(16), channel(8), channel(0)};
}

std::uint32_t Colour::ToRgba8() const {
    // Clamping first keeps a channel from spilling into its neighbour's byte; 0.5 gives 127.5 and
    // so 128.
    const auto byte = [](float value) { return static_cast<std::uint32_t>(RoundToInt(Clamp01(value) * 255.0)); };
    return byte(r) | byte(g) << 8 | byte(b) << 16 | byte(a) << 24;
}

std::string Colour::ToHex() const {
    const auto bits = ToRgba8();
    char text[10];
    // Red sits in the lowest byte, so the text starts from there.
    std::snprintf(text, sizeof(text), "#%02X%02X%02X%02X", bits & 255, bits >> 8 & 255, bits >> 16 & 255, bits >> 24);
    return text;
}

Vec4 Colour::ToLinear() const {
    // The sRGB curve has a straight piece near black; alpha is no light and stays as it is.
    const auto linear = [](float s) { return s <= 0.04045f ? s / 12.92f : std::pow((s + 0.055f) / 1.055f, 2.4f); };
    return {linear(r), linear(g), linear(b), a};
}

Colour Colour::Lerp(const Colour& from, const Colour& to, float factor) {
    const auto mix = [factor](float x, float y) { return Engine::Lerp(x, y, factor); };
    return {mix(from.r, to.r), mix(from.g, to.g), mix(from.b, to.b), mix(from.a, to.a)};
}

}  // namespace Engine
