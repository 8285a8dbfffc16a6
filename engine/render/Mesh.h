#pragma once

#include <cstdint>
#include <functional>
#include <future>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Bounds.h"
#include "engine/core/Math.h"
#include "engine/core/Object.h"

namespace Engine {

struct Vertex {
    Vec3 position{0};
    Vec3 normal{0, 1, 0};
    Vec4 colour{1};  // linear; alpha is baked occlusion, 1 = open
    Vec2 uv{0};      // for pictures
    float slot = 0;  // colour slot 0..4, see Material
    std::uint8_t joints[4]{};
    std::uint8_t weights[4]{};  // of 255
};

/// The look of one part of a mesh. Shade darkens the floor below things, most where its corners are least open; it is
/// only drawn if the renderer doesn't find such shadows itself. A Print shows only its picture, once.
enum class Shading { Solid, Shell, Glow, Glass, Halo, Shade, Print };

/// Triangles, on the processor's side; the renderer uploads them when they are first drawn. For a triangle a, b, c,
/// cross(b - a, c - a) points outwards.
class Mesh : public Object {
public:
    struct Part {
        Shading shading = Shading::Solid;
        std::uint32_t firstIndex = 0;
        std::uint32_t indexCount = 0;
    };
    /// Positions and normals to add at full weight.
    struct BlendShape {
        std::string name;
        std::vector<Vec3> positions;
        std::vector<Vec3> normals;
    };

    /// The same vertices with fewer triangles, which are off by at most `error` metres.
    struct Lod {
        float error = 0;
        std::vector<std::uint32_t> indices;
        std::vector<Part> parts;
    };

    /// Whether LODs are made in the background. On while somebody plays, so that no frame waits for them.
    static inline bool BuildsLodsInBackground = false;

    std::string name;
    std::vector<Vertex> vertices;
    std::vector<std::uint32_t> indices;
    std::vector<Part> parts;
    std::vector<BlendShape> blendShapes;
    bool skinned = false;
    Bounds bounds;
    /// What to draw from far away and into the shadow map; none when the mesh itself is light enough.
    std::shared_ptr<const Mesh> farMesh;

    /// Ever lighter LODs, made when they are first needed. None for meshes that keep changing, and none yet while they
    /// are being made in the background.
    const std::vector<Lod>& Lods() const;

    /// Adds triangles of another mesh to the last part: those for whose part and first vertex `takes` returns true.
    using Takes = std::function<bool(const Part&, const Vertex&)>;
    void Append(const Mesh& other, const Mat4& place, const Takes& takes);
    std::shared_ptr<Mesh> Copy() const;
    /// After vertices were changed by hand. Indices out of range are an error and empty the mesh.
    void Finish();
    unsigned Version() const { return version; }

private:
    unsigned version = 0;
    mutable std::optional<std::vector<Lod>> lods;
    mutable std::future<std::vector<Lod>> coming;
};

}  // namespace Engine
