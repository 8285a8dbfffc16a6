#pragma once

#include <string_view>

#include "engine/ui/Rect.h"

namespace Engine {

class Texture;

/// All icons lie in one picture, so that a whole screen of them is one draw call: assets/ui/icons.png with icons.json.
class Icons {
public:
    static const Texture& Sheet();
    /// Where an icon lies, as shares of the sheet. An unknown name is logged once; none then.
    static std::optional<Area> Find(std::string_view name);
};

}  // namespace Engine
