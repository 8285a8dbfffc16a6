#pragma once

#include <memory>
#include <optional>
#include <string>

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"

namespace Engine {

class Texture;
class Painter;
struct Area;

/// Something that an interface object shows. Objects later in the tree lie in front.
class Graphic : public Component {
public:
    Colour colour;
    /// Whether the pointer can hit it.
    bool takesPointer = true;

    virtual void Paint(Painter& painter, const Area& area) const = 0;
    /// The size that it would like to have; 0 for no wish. Stacks ask for it.
    virtual Vec2 PreferredSize() const { return Vec2(0); }
    /// The same where only that width is free.
    virtual Vec2 PreferredWithin(float /*width*/) const { return PreferredSize(); }
};

/// A soft rectangle: face, border, the darker edge below a button, and shadow. All in units.
struct BoxStyle {
    Colour fill;
    float radius = 0;
    Colour border{0, 0, 0, 0};
    float borderWidth = 0;
    Colour edge{0, 0, 0, 0};
    float edgeHeight = 0;  // negative: along the top, of a button that is pressed in
    Colour shadow{0, 0, 0, 0};
    float shadowY = 0;
    float shadowSoftness = 0;
    bool operator==(const BoxStyle&) const = default;
};

class Box : public Graphic {
public:
    BoxStyle style;
    /// Share of the width that is shown, 0..1 from the left; for bars.
    float fillAmount = 1;
    /// Seconds that a change of the style takes; 0 is at once.
    float easing = 0;
    void Paint(Painter& painter, const Area& area) const override;

private:
    const BoxStyle& EasedStyle() const;
    mutable std::optional<BoxStyle> shown;
};

/// A picture: a texture, or an icon of the theme by name.
class Image : public Graphic {
public:
    std::shared_ptr<const Texture> texture;
    std::string icon;
    bool keepAspect = true;
    float cornerRadius = 0;
    void Paint(Painter& painter, const Area& area) const override;
    Vec2 PreferredSize() const override;
};

/// A row of stitches, the shop's ornament, along the longer side.
class Stitches : public Graphic {
public:
    void Paint(Painter& painter, const Area& area) const override;
};

/// A ring that shows progress.
class Ring : public Graphic {
public:
    Colour track{1, 1, 1, 0.2f};
    float width = 6;
    float fillAmount = 1;
    void Paint(Painter& painter, const Area& area) const override;
};

/// A piece of a ring as wide as its rectangle, for choices that stand in a circle.
struct WedgeStyle {
    float from = 0, to = 1;  // shares of the way round, clockwise from the top
    float width = 100;
    float gap = 0;  // to its neighbours, equally wide everywhere
    float radius = 0;
};

class Wedge : public Graphic {
public:
    WedgeStyle style;
    void Paint(Painter& painter, const Area& area) const override;
};

/// Cuts off the parts of its descendants that reach outside its rectangle.
class Mask : public Component {};

}  // namespace Engine
