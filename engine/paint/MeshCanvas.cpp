/*
 * Paints a texture by the places its texels have on the mesh, not by their places in the picture.
 * Another thread works out those places while the canvas is already in use; the first call that
 * needs them waits. Paint and Place go through Cover, which picks the tiles near a line and hands
 * their texels to a painter, while Fill and Load change the whole picture. All of them touch a
 * tile in the history before they change it, because undo restores the copy made there.
 */
#include "engine/paint/MeshCanvas.h"

#include <algorithm>
#include <cstring>
#include <glm/gtx/intersect.hpp>

#include "engine/core/DistanceToLine.h"
#include "engine/paint/PaintBrush.h"
#include "engine/paint/PaintedTexels.h"
#include "engine/paint/PictureSampling.h"
#include "engine/render/Camera.h"
#include "engine/render/Mesh.h"
#include "engine/render/Texture.h"

namespace Engine {
namespace {

constexpr int Side = PaintHistory::TileSide;
// Cover uses the same tile number for the history and for the texels.
static_assert(Side == PaintedTexels::TileSide);

/// Blends a colour, already multiplied by its alpha, over a pixel as it was before.
void BlendOver(const std::uint8_t* before, Vec4 colour, std::uint8_t* pixel) {
    // How much of the old pixel shows through. Paint with alpha 0.5 leaves 0.5 of an opaque pixel,
    // for an alpha of 1 in all, but nothing of a clear one, for 0.5.
    const float below = static_cast<float>(before[3]) / 255 * (1 - colour.a);
    const float alpha = colour.a + below;
    // Nothing on either side: the division below would be by zero.
    if (alpha <= 0) return;
    // Pixels are stored without their alpha multiplied in, hence the division. Each channel is
    // read before it is written, so `before` and `pixel` may be the same.
    for (int i = 0; i < 3; ++i)
        pixel[i] = static_cast<std::uint8_t>((colour[i] * 255 + static_cast<float>(before[i]) * below) / alpha + 0.5f);
    pixel[3] = static_cast<std::uint8_t>(alpha * 255 + 0.5f);
}

// Eases in and out between 0 and 1: 0.25 becomes about 0.16, and 0.5 stays 0.5.
float Smooth(float x) { return x * x * (3 - 2 * x); }

/// Surfaces seen at a slant take the colour, those that face away don't.
float Facing(const std::int8_t* normal, Vec3 way) {
    // Normals are stored times 127. The factor 4 gives full colour from a cosine of 0.25, a slant
    // of about 75 degrees, and fades only beyond that.
    return Clamp01((normal[0] * way.x + normal[1] * way.y + normal[2] * way.z) / 127 * 4);
}

}  // namespace

// The side is rounded down to whole tiles: 1000 becomes 992.
MeshCanvas::MeshCanvas(std::shared_ptr<const Mesh> mesh, Colour cloth, int side)
    : mesh(std::move(mesh)), picture(std::make_shared<Texture>(side / Side * Side, side / Side * Side)) {
    // The thread gets its own share of the mesh and a copy of the width, so it never reads the
    // canvas.
    coming = std::async(std::launch::async, [mesh = this->mesh, width = picture->Width()] {
        return std::make_unique<PaintedTexels>(*mesh, width);
    });
    const std::uint32_t clear = cloth.WithAlpha(0).ToRgba8();
    auto& pixels = picture->Pixels();
    for (std::size_t i = 0; i < pixels.size(); i += sizeof(clear)) std::memcpy(&pixels[i], &clear, sizeof(clear));
    history.Begin(*picture);
}

const PaintedTexels& MeshCanvas::Texels() {
    // A future gives its result only once, so it is kept.
    if (!texels) texels = coming.get();
    return *texels;
}

// Stands here because PaintedTexels is incomplete in the header. If the texels were never asked
// for, the future waits for its thread.
MeshCanvas::~MeshCanvas() = default;

std::optional<MeshCanvas::Spot> MeshCanvas::Find(const Ray& ray) const {
    std::optional<Spot> nearest;
    float shortest = 1e9f;
    for (std::size_t i = 0; i + 2 < mesh->indices.size(); i += 3) {
        const Vertex& a = mesh->vertices[mesh->indices[i]];
        const Vertex& b = mesh->vertices[mesh->indices[i + 1]];
        const Vertex& c = mesh->vertices[mesh->indices[i + 2]];
        Vec2 share;
        float distance = 0;
        if (!glm::intersectRayTriangle(ray.origin, ray.direction, a.position, b.position, c.position, share, distance))
            continue;
        if (distance <= 0 || distance >= shortest) continue;
        shortest = distance;
        // `share` holds the weights of b and c, and a gets what is left: 0.2 and 0.3 leave 0.5.
        const float rest = 1 - share.x - share.y;
        nearest = Spot{ray.origin + ray.direction * distance,
                       Normalized(a.normal * rest + b.normal * share.x + c.normal * share.y)};
    }
    return nearest;
}

template <class Painter>
void MeshCanvas::Cover(const Spot& from, const Spot& to, float reach, const Painter& painter) {
    const Vec3 way = Normalized(from.normal + to.normal);
    const auto& texels = Texels();
    const int across = texels.TilesAcross();
    PixelArea changed;
    for (int number = 0; number < across * across; ++number) {
        // Tiles are chosen roughly, so painters also get texels out of reach and have to measure
        // for themselves.
        if (!texels.IsNear(number, from.position, to.position, reach)) continue;
        // The reference holds until the next Touch, which may move the tiles in memory.
        auto& tile = history.Touch(*picture, number);
        for (int row = 0; row < Side; ++row) {
            const auto* texel = texels.Row(number % across, tile.area.top + row);
            auto* pixel =
                &picture->Pixels()[std::size_t{4} * ((tile.area.top + row) * picture->Width() + tile.area.left)];
            for (int i = row * Side; i < (row + 1) * Side; ++i, ++texel, pixel += 4) {
                const float facing = texel->isUsed ? Facing(texel->normal, way) : 0;
                if (facing > 0) painter(texel->position, facing, &tile.before[4 * i], tile.cover[i], pixel);
            }
        }
        changed.Add(tile.area);
    }
    picture->Changed(changed);
}

void MeshCanvas::BeginStroke() { history.Begin(*picture); }

void MeshCanvas::Paint(const Spot& from, const Spot& to, const PaintBrush& brush) {
    // Never sharper than texels can show.
    const float edge = std::clamp(brush.radius * brush.softness, 1.5f * Texels().Pitch(), brush.radius);
    const auto& [red, green, blue, strength] = brush.colour;
    Cover(from, to, brush.radius,
          [&](Vec3 at, float facing, const std::uint8_t* before, std::uint8_t& cover, std::uint8_t* pixel) {
              const float distance = DistanceToLine(at, from.position, to.position);
              // With a radius of 0.02 and an edge of 0.005, the paint is full up to 0.015 from the
              // line and half as strong at 0.0175.
              const float amount = Smooth(Clamp01((brush.radius - distance) / edge)) * facing * strength;
              const auto now = static_cast<std::uint8_t>(amount * 255 + 0.5f);
              if (now <= cover) return;  // a stroke that crosses itself stays even
              // Blending starts from the pixel before the stroke, so the strongest touch counts
              // and touches don't add up.
              cover = now;
              if (brush.erases) pixel[3] = static_cast<std::uint8_t>(static_cast<float>(before[3]) * (1 - amount));
              else BlendOver(before, Vec4(red, green, blue, 1) * amount, pixel);
          });
}

void MeshCanvas::Place(const Sticker& sticker, const Spot& at, Vec3 up) {
    if (!sticker.picture || sticker.width <= 0) return;
    const auto& image = Fitting(sticker.picture, sticker.width);
    const float height = sticker.width * static_cast<float>(image.Height()) / static_cast<float>(image.Width());
    const Vec3 right = Normalized(glm::cross(up, -at.normal));
    const float turn = glm::radians(sticker.angle);
    // The part of `up` that lies in the surface.
    const Vec3 upright = glm::cross(-at.normal, right);
    // Turned by 90 degrees, the width of the sticker runs against `upright`, and its height
    // against `right`.
    const Vec3 across = right * std::cos(turn) - upright * std::sin(turn);
    const Vec3 down = -(upright * std::cos(turn) + right * std::sin(turn));

    // Half the diagonal reaches the corners at any angle.
    Cover(at, at, std::hypot(sticker.width, height) / 2,
          [&](Vec3 place, float facing, const std::uint8_t*, std::uint8_t&, std::uint8_t* pixel) {
              const Vec3 way = place - at.position;
              Vec2 flat(glm::dot(way, across), glm::dot(way, down));
              // Wrapped round the body like paper, instead of stretched where it turns away.
              const float length = glm::length(flat);
              // Keeps the direction but takes the real distance: a texel 3 cm along the plane and
              // 4 cm behind it gets the part of the sticker 5 cm from its centre.
              if (length > 0) flat *= glm::length(way) / length;
              const Vec4 colour = SamplePicture(image, flat / Vec2(sticker.width, height) + 0.5f) * facing;
              // Blends over the pixel as it is now, so a sticker also lies on top of paint from
              // the same stroke.
              if (colour.a > 0) BlendOver(pixel, colour, pixel);
          });
}

const Texture& MeshCanvas::Fitting(const std::shared_ptr<const Texture>& sticker, float width) {
    const float texelsWide = width / Texels().Pitch();
    // Shrinks again only for another sticker or size. Holding `stickerOf` keeps that texture
    // alive, so a new one can't turn up at the same address.
    if (stickerOf != sticker || fittedTo != texelsWide) fitting = ShrinkPicture(sticker, texelsWide);
    stickerOf = sticker;
    fittedTo = texelsWide;
    return *fitting;
}

/// Begins a stroke that changes every texel.
void MeshCanvas::BeginWhole() {
    history.Begin(*picture);
    const int tiles = picture->Width() / Side * (picture->Width() / Side);
    // Copies the whole picture into the history: 1024 tiles for a side of 1024.
    for (int tile = 0; tile < tiles; ++tile) history.Touch(*picture, tile);
}

void MeshCanvas::Fill(const Colour& colour) {
    BeginWhole();
    const Vec4 paint = Vec4(colour.r, colour.g, colour.b, 1) * colour.a;
    auto& pixels = picture->Pixels();
    for (std::size_t i = 0; i < pixels.size(); i += 4) BlendOver(&pixels[i], paint, &pixels[i]);
    picture->Changed();
}

void MeshCanvas::Load(const Texture& other) {
    BeginWhole();
    const int width = picture->Width();
    const auto copy = other.Copy(0, 0, other.Width(), other.Height());
    const auto image = ShrinkPicture(copy, static_cast<float>(width));
    // At the same size, pixels are copied as they are, without sampling.
    const bool fits = image->Width() == width && image->Height() == width;
    auto* pixel = picture->Pixels().data();
    if (fits) std::copy(image->Pixels().begin(), image->Pixels().end(), pixel);
    for (int i = 0; !fits && i < width * width; ++i, pixel += 4) {
        const std::uint8_t nothing[4]{pixel[0], pixel[1], pixel[2], 0};
        // BlendOver leaves the pixel alone where the image is clear, so the old paint has to be
        // gone beforehand. Its colour stays, with no alpha.
        pixel[3] = 0;
        const Vec2 at = (Vec2(i % width, i / width) + 0.5f) / static_cast<float>(width);
        BlendOver(nothing, SamplePicture(*image, at), pixel);
    }
    picture->Changed();
}

void MeshCanvas::StartFrom(const Texture& other) {
    Load(other);
    // The next stroke starts a new history by itself, since Touch begins one when there is none.
    history = {};
}

void MeshCanvas::Undo() { picture->Changed(history.Undo(*picture)); }

// Comes to an end because each Undo removes a stroke that has tiles.
void MeshCanvas::UndoAll() {
    while (CanUndo()) Undo();
}

}  // namespace Engine
