#pragma once

#include <algorithm>

namespace Engine {

/// Part of a picture. Right and bottom lie outside it.
struct PixelArea {
    int left = 0, top = 0, right = 0, bottom = 0;

    int Width() const { return right - left; }
    int Height() const { return bottom - top; }
    bool IsEmpty() const { return right <= left || bottom <= top; }
    void Add(const PixelArea& other) {
        if (other.IsEmpty()) return;
        if (IsEmpty()) *this = other;
        left = std::min(left, other.left), top = std::min(top, other.top);
        right = std::max(right, other.right), bottom = std::max(bottom, other.bottom);
    }
};

}  // namespace Engine
