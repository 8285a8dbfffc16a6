#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Colour.h"
#include "engine/core/Object.h"

namespace Engine {

class Texture;

/// How a surface is coloured. Meshes carry their own colours; a material gives the four slots that differ between two
/// shirts of one cut. Renderers that differ only in slots and tint are drawn together.
class Material : public Object {
public:
    enum Slot { Main = 0, Second = 1, Skin = 2, Hair = 3 };

    explicit Material(std::string name = "material") : name(std::move(name)) {}
    /// A copy keeps the name.
    std::shared_ptr<Material> Copy() const;

    std::string name;
    std::array<Colour, 4> slots{Colour{1, 1, 1}, Colour{1, 1, 1}, Colour{0.9f, 0.69f, 0.56f},
                                Colour{0.36f, 0.23f, 0.17f}};
    Colour tint;  // multiplies everything; alpha below 1 makes it see-through
    /// 0: as lit. 1: the tint alone, whatever the light, as for placement holograms.
    float flat = 0;
    Colour emission{0, 0, 0, 0};
    /// 0 doesn't shine, like cloth. Towards 1, light is reflected in an ever smaller spot.
    float smoothness = 0;
    float metallic = 0;                      // 1: reflections have the surface's own colour
    std::shared_ptr<const Texture> texture;  // laid over the mesh by its uv; its alpha shows the mesh's own colour
    Vec2 textureOffset{0};
    Vec2 textureScale{1};

    /// By the names that authored data uses: "_Color", "_EmissionColor"; "_Metallic", "_Smoothness", "_Flat". Other
    /// names change nothing.
    void Set(std::string_view property, const Colour& value);
    void Set(std::string_view property, float value);

private:
    friend class Drawable;
    /// The colours as the graphics chip takes them, packed once a frame for all that share the material.
    struct Packed {
        unsigned frame = 0;
        std::uint32_t slots[4];
        std::uint32_t tint;
        std::uint32_t emission;
        std::uint32_t finish;
    };
    mutable Packed packed;
};

}  // namespace Engine
