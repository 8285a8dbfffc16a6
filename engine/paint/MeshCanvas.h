#pragma once

#include <future>
#include <memory>
#include <optional>

#include "engine/core/Colour.h"
#include "engine/core/Math.h"
#include "engine/paint/PaintHistory.h"

namespace Engine {

class Mesh;
class PaintedTexels;
class Texture;
struct PaintBrush;
struct Ray;

/// A picture that is painted on the mesh it lies on. Brush and stickers work in 3D, so that they cross the seams of the
/// picture and keep their shape, however the mesh was unwrapped. All places are in the mesh's own space.
///
///     MeshCanvas canvas(shirt, white);
///     material.texture = canvas.Picture();
///     canvas.BeginStroke();
///     if (const auto spot = canvas.Find(ray)) canvas.Paint(last, *spot, brush);
class MeshCanvas {
public:
    struct Spot {
        Vec3 position{0};
        Vec3 normal{0, 0, 1};
    };
    struct Sticker {
        std::shared_ptr<const Texture> picture;
        float width = 0.1f;  // metres on the model
        float angle = 0;     // degrees, clockwise
    };

    /// `cloth` is what the mesh looks like where nothing is painted: edges fade into it.
    explicit MeshCanvas(std::shared_ptr<const Mesh> mesh, Colour cloth = {}, int side = 1024);
    ~MeshCanvas();

    /// Transparent where nothing is painted. Always the same texture, from the first stroke to the last.
    const std::shared_ptr<Texture>& Picture() const { return picture; }
    /// Where the ray first meets the mesh.
    std::optional<Spot> Find(const Ray& ray) const;

    /// Undo takes back everything painted until the next BeginStroke.
    void BeginStroke();
    void Paint(const Spot& from, const Spot& to, const PaintBrush& brush);
    /// Upright for someone whose head is towards `up`.
    void Place(const Sticker& sticker, const Spot& at, Vec3 up = Up);
    void Fill(const Colour& colour);
    /// Replaces what was painted with another picture, stretched to fit.
    void Load(const Texture& other);
    /// The same, but it can't be undone: to continue a picture begun another day.
    void StartFrom(const Texture& other);

    bool CanUndo() const { return !history.IsEmpty(); }
    void Undo();
    void UndoAll();

private:
    /// Calls the painter for every texel within reach of the line, except those that face away.
    template <class Painter>
    void Cover(const Spot& from, const Spot& to, float reach, const Painter& painter);
    const PaintedTexels& Texels();
    void BeginWhole();
    const Texture& Fitting(const std::shared_ptr<const Texture>& picture, float width);

    std::shared_ptr<const Mesh> mesh;
    std::shared_ptr<Texture> picture;
    std::future<std::unique_ptr<PaintedTexels>> coming;  // computed by another thread before it is needed
    std::unique_ptr<PaintedTexels> texels;
    PaintHistory history;
    std::shared_ptr<const Texture> stickerOf;  // what `fitting` was made from
    std::shared_ptr<const Texture> fitting;
    float fittedTo = 0;
};

}  // namespace Engine
