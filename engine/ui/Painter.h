#pragma once

#include <memory>
#include <string_view>

#include "engine/core/Colour.h"
#include "engine/ui/Rect.h"

namespace Engine {

class Texture;
struct BoxStyle;
struct WedgeStyle;

/// What graphics draw with; the renderer draws everything a painter gathered in a few calls.
class Painter {
public:
    struct TextStyle {
        float size = 18;
        bool bold = false;
        bool italic = false;
        Colour colour;
    };
    virtual ~Painter() = default;
    virtual void DrawBox(const Area& area, const BoxStyle& style) = 0;
    /// `part` is the share of the picture that fills the area.
    virtual void DrawTexture(const Area& area, const std::shared_ptr<const Texture>& texture, const Area& part,
                             const Colour& colour, float cornerRadius) = 0;
    virtual void DrawIcon(const Area& area, std::string_view icon, const Colour& colour) = 0;
    /// One line; `origin` is the left end of the baseline.
    virtual void DrawText(Vec2 origin, std::string_view line, const TextStyle& style) = 0;
    /// From and to are shares of the way round, clockwise from the top.
    virtual void DrawRing(Vec2 centre, float radius, float width, float from, float to, const Colour& colour) = 0;
    virtual void DrawWedge(const Area& area, const WedgeStyle& style, const Colour& colour) = 0;
    /// With round ends.
    virtual void DrawLine(Vec2 from, Vec2 to, float width, const Colour& colour) = 0;
};

}  // namespace Engine
