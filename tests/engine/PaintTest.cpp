/*
 * Paints on a tube held in memory and reads the picture back at places named by angle and height.
 * The tube and the helper that reads pixels share one formula for texture coordinates, so both
 * must be changed together. Tests find a spot on the surface with a ray, paint or place something
 * there, and compare pixels. Strokes, stickers and loaded pictures are all undone through the
 * canvas's history.
 */
#include <gtest/gtest.h>

#include <cmath>

#include "engine/core/Random.h"
#include "engine/paint/MeshCanvas.h"
#include "engine/paint/PaintBrush.h"
#include "engine/render/Camera.h"
#include "engine/render/Mesh.h"
#include "engine/render/Texture.h"

namespace Engine {
namespace {

constexpr int Side = 256;
constexpr float Radius = 0.1f;

float Chance() { return Random::Range(0.0f, 1.0f); }

/// A tube whose picture has a seam at the front and another at the back, where its halves lie far from each other.
std::shared_ptr<Mesh> Tube() {
    // Angle 0 faces -z and 90 faces +x. Each column has four vertices of its own, so an edge can
    // have two places in the picture: edge 12 is at u = 0.9 for column 11, but at u = 0.1 and half
    // a picture lower for column 12. Heights from 0 to 0.3 run up the picture, from v = 0.45 to
    // 0.03, plus the lift.
    constexpr int Columns = 24;
    auto mesh = std::make_shared<Mesh>();
    for (int i = 0; i < Columns; ++i) {
        const float lift = i < Columns / 2 ? 0.0f : 0.5f;
        const auto first = static_cast<std::uint32_t>(mesh->vertices.size());
        for (const int edge : {i, i + 1}) {
            const float angle = glm::radians(360.0f) * static_cast<float>(edge) / Columns;
            const Vec3 out(std::sin(angle), 0, -std::cos(angle));
            const float u = 0.1f + 0.8f * static_cast<float>(edge - (lift > 0 ? Columns / 2 : 0)) / (Columns / 2);
            for (const float y : {0.0f, 0.3f}) {
                Vertex vertex;
                vertex.position = out * Radius + Up * y;
                vertex.normal = out;
                vertex.uv = {u, lift + 0.45f - y * 1.4f};
                mesh->vertices.push_back(vertex);
            }
        }
        for (const std::uint32_t corner : {0, 1, 2, 1, 3, 2}) mesh->indices.push_back(first + corner);
    }
    mesh->Finish();
    return mesh;
}

class PaintTest : public testing::Test {
protected:
    /// What is seen when looking at the tube from there.
    Colour At(float degrees, float height) const {
        // The tube's formula again, with 360 added so that small negative angles work. For 90
        // degrees and height 0.15, share is 0.5, u is 0.5 and v is 0.24, which is column 128 and
        // row 61 of 256.
        const float share = std::fmod(degrees + 360, 360.0f) / 180;
        const bool second = share >= 1;
        const Vec2 at((0.1f + 0.8f * (share - (second ? 1.0f : 0.0f))) * Side,
                      ((second ? 0.5f : 0.0f) + 0.45f - height * 1.4f) * Side);
        const auto* pixel =
            &canvas.Picture()->Pixels()[std::size_t{4} * (int(at.y) * Side + std::min(int(at.x), Side - 1))];
        return {pixel[0] / 255.0f, pixel[1] / 255.0f, pixel[2] / 255.0f, pixel[3] / 255.0f};
    }
    MeshCanvas::Spot Spot(float degrees, float height) const {
        const float angle = glm::radians(degrees);
        const Vec3 out(std::sin(angle), 0, -std::cos(angle));
        // The ray starts 1 m from the axis, well outside the radius of 0.1, and points inwards. A
        // miss fails the test but still returns an empty spot, so that the test can go on.
        const auto found = canvas.Find({out + Up * height, -out});
        EXPECT_TRUE(found);
        return found.value_or(MeshCanvas::Spot{});
    }

    MeshCanvas canvas{Tube(), Colour{}, Side};
};

TEST_F(PaintTest, StrokesCrossSeamsWithSoftEdges) {
    const auto front = Spot(0, 0.15f);
    EXPECT_NEAR(front.position.z, -Radius, 0.002f);
    EXPECT_GT(glm::dot(front.normal, Vec3(0, 0, -1)), 0.98f);
    // On a tube of radius 0.1 a brush of 0.03 reaches about 17 degrees to each side. So 2 degrees
    // is fully covered, 13 lies in the soft rim and 25 is outside. The angles compared are on
    // either side of the front seam.
    canvas.Paint(front, front, {.colour = {1, 0, 0}, .radius = 0.03f, .softness = 0.5f});
    for (const float degrees : {4.0f, 10.0f, 14.0f, 25.0f}) {
        EXPECT_NEAR(At(degrees, 0.15f).a, At(-degrees, 0.15f).a, 0.12f) << degrees;
    }
    EXPECT_EQ(At(2, 0.15f), (Colour{1, 0, 0, 1}));
    EXPECT_GT(At(13, 0.15f).a, 0.1f);
    EXPECT_LT(At(13, 0.15f).a, 0.9f);
    EXPECT_EQ(At(180, 0.15f).a, 0) << "it went through";

    // Going over the same place again within one stroke leaves the edge as soft as it was.
    const float edge = At(13, 0.15f).a;
    // Without a new BeginStroke these all belong to the first stroke, so the soft rim must not
    // build up.
    for (int i = 0; i < 20; ++i) canvas.Paint(front, front, {.colour = {1, 0, 0}, .radius = 0.03f, .softness = 0.5f});
    EXPECT_EQ(At(13, 0.15f).a, edge);

    // A new stroke is needed here, as the eraser has to work on top of what is already painted.
    canvas.BeginStroke();
    canvas.Paint(front, front, {.colour = {}, .radius = 0.01f, .erases = true});
    EXPECT_EQ(At(1, 0.15f).a, 0);
}

TEST_F(PaintTest, StickerIsUprightAndCanBeRotated) {
    // Red, green; blue, clear.
    const auto sticker = std::make_shared<Texture>(
        2, 2, std::vector<std::uint8_t>{255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 0, 0, 0, 0});
    const auto at = Spot(90, 0.15f);
    canvas.Place({sticker, 0.08f, 0}, at);
    constexpr float Aside = 10, Above = 0.02f;
    // Looking from the right, further round the tube is further right.
    EXPECT_GT(At(90 - Aside, 0.15f + Above).r, 0.9f);
    EXPECT_GT(At(90 + Aside, 0.15f + Above).g, 0.9f);
    EXPECT_GT(At(90 - Aside, 0.15f - Above).b, 0.9f);
    // Clear pixels of a sticker leave the surface as it was, here still unpainted.
    EXPECT_EQ(At(90 + Aside + 5, 0.15f - Above - 0.01f).a, 0);

    // A placed sticker is a step of its own, taken back without any BeginStroke.
    canvas.Undo();
    canvas.Place({sticker, 0.08f, 90}, at);  // clockwise
    // A quarter turn clockwise takes red from top left to top right, and blue from bottom left to
    // top left.
    EXPECT_GT(At(90 + Aside, 0.15f + Above).r, 0.9f);
    EXPECT_GT(At(90 - Aside, 0.15f + Above).b, 0.9f);
}

TEST_F(PaintTest, UndoRemovesStrokesInReverseOrder) {
    const auto empty = canvas.Picture()->Pixels();
    const auto version = canvas.Picture()->Version();
    std::vector<std::vector<std::uint8_t>> before;
    for (int stroke = 0; stroke < 60; ++stroke) {
        canvas.BeginStroke();
        // Kept before each stroke, so that the last entry is what the next Undo must bring back,
        // however many times the stroke painted.
        before.push_back(canvas.Picture()->Pixels());
        const PaintBrush brush{.colour = {Chance(), Chance(), Chance(), Chance()},
                               .radius = Random::Range(0.002f, 0.05f),
                               .softness = Chance(),
                               .erases = stroke % 5 == 4};
        auto last = Spot(Random::Range(0.0f, 360.0f), Random::Range(0.01f, 0.29f));
        for (int i = 0; i < 5; ++i) {
            const auto next = Spot(Random::Range(0.0f, 360.0f), Random::Range(0.01f, 0.29f));
            canvas.Paint(last, next, brush);
            last = next;
        }
        if (stroke != 30) continue;
        // Loading is undone as a step of its own, so it gets an entry too: 61 in all for 60
        // strokes. The loaded picture is not the canvas's size, which undoing has to cope with as
        // well.
        before.push_back(canvas.Picture()->Pixels());
        canvas.Load(Texture(77, 130, std::vector<std::uint8_t>(77 * 130 * 4, 90)));
    }
    // Checks 41 steps one by one and leaves 20 for UndoAll.
    while (before.size() > 20) {
        canvas.Undo();
        ASSERT_EQ(canvas.Picture()->Pixels(), before.back()) << before.size();
        before.pop_back();
    }
    canvas.UndoAll();
    EXPECT_FALSE(canvas.CanUndo());
    EXPECT_EQ(canvas.Picture()->Pixels(), empty);
    // The version keeps rising even though the pixels are those of the start, so whoever compares
    // versions notices the undoing.
    EXPECT_GT(canvas.Picture()->Version(), version);
}

TEST_F(PaintTest, SavedPictureKeepsEveryPixel) {
    const auto spot = Spot(40, 0.1f);
    canvas.Paint(spot, spot, {.colour = {0.2f, 0.7f, 0.4f, 0.6f}, .radius = 0.05f});
    const auto painted = canvas.Picture()->Pixels();
    const auto read = Texture::Decode(canvas.Picture()->EncodePng(), "painted");
    // Clears the canvas first, so that the pixels compared at the end can only come from the
    // loaded picture.
    canvas.UndoAll();
    ASSERT_TRUE(read);
    EXPECT_EQ(read->Pixels(), painted);
    canvas.Load(*read);
    EXPECT_EQ(canvas.Picture()->Pixels(), painted);
}

TEST(TextureTest, TextureReportsTheAreaChangedSinceAVersion) {
    Texture picture(100, 100);
    const auto first = picture.Version();
    picture.Changed({10, 10, 20, 20});
    picture.Changed({5, 15, 12, 40});
    // The smallest area around both changes: the lesser left and top, the greater right and
    // bottom.
    const auto both = picture.ChangedSince(first);
    EXPECT_EQ(both.left, 5);
    EXPECT_EQ(both.top, 10);
    EXPECT_EQ(both.right, 20);
    EXPECT_EQ(both.bottom, 40);
    for (int i = 0; i < 20; ++i) picture.Changed({1, 1, 2, 2});
    // After 20 more changes the first version is no longer remembered, and the whole picture is
    // reported rather than too little.
    EXPECT_EQ(picture.ChangedSince(first).Width(), 100);  // too long ago to know
}

}  // namespace
}  // namespace Engine
