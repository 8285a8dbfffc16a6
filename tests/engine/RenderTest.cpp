/*
 * Checks cameras, renderer materials, culling behind walls, reflection probes and whole rendered
 * pictures. The camera and probe tests ask the engine for numbers directly. The picture tests
 * build a small scene of squares in front of an eye at the origin, draw it, capture the result and
 * compare pixels found by projecting world points through the main camera. Draw() therefore has to
 * come before At(), which reads the last picture taken from a static shared by the fixture.
 * Changes to quality, lighting or materials show up in the pixels only after another Draw().
 */
#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/app/Window.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Occluder.h"
#include "engine/render/OcclusionCuller.h"
#include "engine/render/PostVolume.h"
#include "engine/render/ReflectionProbe.h"
#include "engine/render/RenderWorld.h"
#include "engine/render/Renderer.h"
#include "engine/render/RoomLight.h"
#include "engine/render/Texture.h"
#include "engine/render/View.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Ui.h"
#include "tests/engine/EngineTest.h"

namespace Engine {
namespace {

class CameraTest : public EngineTest {
protected:
    void SetUp() override { Window::Resize(1600, 900); }
    static Camera& AddCamera(Vec3 position, int priority = 0) {
        auto& object = Scenes::Add("camera");
        object.SetPosition(position);
        auto& camera = object.Add<Camera>();
        camera.priority = priority;
        return camera;
    }
};

// The point is given in the camera's own space as 0.7 right, 0.4 down and 5 ahead, so the expected
// side of the screen is known whatever the rotation. On 1600x900 the centre is (800, 450) and y
// grows downwards, hence both comparisons are "greater". The z of the result is the depth along
// the view, not a value from 0 to 1. Without a camera, or for a point behind it, the result is
// empty.
TEST_F(CameraTest, ScreenAndWorldPositionsMatch) {
    EXPECT_EQ(Camera::Main(), nullptr);
    EXPECT_FALSE(Camera::WorldToScreen({0, 0, 5}));
    auto& camera = AddCamera({1, 2, 3});
    camera.Owner().SetEuler({20, 130, 0});
    const Vec3 point = camera.Owner().PointToWorld({0.7f, -0.4f, 5});

    const auto screen = Camera::WorldToScreen(point);
    ASSERT_TRUE(screen);
    EXPECT_GT(screen->x, 800) << "what is to the right";
    EXPECT_GT(screen->y, 450) << "and below, from the top";
    EXPECT_NEAR(screen->z, 5, 1e-4);
    const Ray ray = Camera::ScreenRay(Vec2(*screen));
    EXPECT_LT(glm::distance(ray.direction, glm::normalize(point - Vec3(1, 2, 3))), 1e-4f);
    EXPECT_FALSE(Camera::WorldToScreen(camera.Owner().PointToWorld({0, 0, -5})));

    // 69 degrees across a picture of 16:9; a narrower one keeps the height.
    const Vec3 edge = camera.Owner().PointToWorld({std::tan(glm::radians(34.5f)), 0, 1});
    // tan(34.5°) is about 0.687 at depth 1, which is half of the 69 degrees, so this point falls
    // on the right border at 1600.
    EXPECT_NEAR(Camera::WorldToScreen(edge)->x, 1600, 0.1);
    Window::Resize(900, 900);
    // The height is still 900, so the scale in pixels stays the same: the point remains 800 pixels
    // from the centre, which is now at 450. That makes 1250, beyond the 900 pixels of width, and
    // so Sees() rejects the box around it below.
    EXPECT_NEAR(Camera::WorldToScreen(edge)->x, 450 + 800, 0.1);
    EXPECT_TRUE(Camera::Sees({point - Vec3(0.1f), point + Vec3(0.1f)}));
    EXPECT_FALSE(Camera::Sees({edge - Vec3(0.1f), edge + Vec3(0.1f)}));

    const auto& other = AddCamera(point + Vec3(0, 0, 1), -1);  // which isn't on screen, and looks elsewhere
    // This camera isn't rotated and stands 1 m further along z than the point, so the first box
    // lies behind it and the second one 3 to 4 m ahead.
    EXPECT_FALSE(other.HasInView({point - Vec3(0.1f), point + Vec3(0.1f)}));
    EXPECT_TRUE(other.HasInView({point + Vec3(0, 0, 4), point + Vec3(0, 0, 5)}));
}

// Of cameras with equal priority the one enabled last takes over, and blendIn of the camera that
// takes over sets how long the change lasts. During a blend the owner of Main() stands at the
// blended place, which is why positions are compared there and camera addresses only once the view
// has arrived.
TEST_F(CameraTest, ViewBlendsToTheLastActivatedCamera) {
    auto& player = AddCamera({0, 0, 0});
    auto& desk = AddCamera({10, 0, 0});
    EXPECT_EQ(Camera::Main(), &desk) << "no blend: a cut";
    desk.SetEnabled(false);
    EXPECT_EQ(Camera::Main(), &player);

    // Set while the camera is off, because the blend begins at the moment it is enabled. Half a
    // second of one then puts the view about half way between x = 0 and x = 10.
    desk.blendIn = 1;
    desk.SetEnabled(true);
    Loop::Run(0.5f);
    EXPECT_NEAR(Camera::Main()->Owner().Position().x, 5, 0.4);
    // Turning back half way starts from where the view is.
    player.blendIn = 1;
    // The blend to the desk is only half done here. The view must not jump to 10 before it
    // returns, so right after the switch it is still near 5.
    desk.Owner().SetActive(false);
    EXPECT_NEAR(Camera::Main()->Owner().Position().x, 5, 0.4);
    Loop::Run(1.1f);
    EXPECT_EQ(Camera::Main(), &player);

    AddCamera({0, 5, 0}, -1);
    EXPECT_EQ(Camera::Main(), &player) << "a lower priority waits";
    auto& otherTown = AddCamera({500, 0, 0});
    // Adding it has already made it the main camera, with a cut. It is switched off and on again
    // so that it takes over once more, this time with a blend time, which the distance of 500 m
    // overrules.
    otherTown.SetEnabled(false);
    otherTown.blendIn = 1;
    otherTown.SetEnabled(true);
    EXPECT_EQ(Camera::Main(), &otherTown) << "too far to travel";
}

// A renderer has one material for each part of its mesh. SetSharedMaterial() gives all three parts
// the same one, and OwnMaterial() replaces that of a single part by a copy the first time it is
// asked, then returns the same copy again. Writing to the copy must therefore reach neither the
// shared material nor the other parts.
TEST_F(CameraTest, OwnMaterialLeavesSharedUnchangedAndBlendWeightIsClamped) {
    auto& object = Scenes::Add("shirt");
    auto& shirt = object.Add<MeshRenderer>();
    auto mesh = std::make_shared<Mesh>();
    mesh->parts.resize(3);
    mesh->blendShapes = {{"folded", {}, {}}, {"hung", {}, {}}};
    shirt.mesh = mesh;
    const auto dye = std::make_shared<Material>("dye");
    shirt.SetSharedMaterial(dye);

    auto& own = shirt.OwnMaterial(1);
    own.textureOffset = {0, 0.5f};
    EXPECT_EQ(own.name, "dye");
    EXPECT_EQ(&shirt.OwnMaterial(1), &own);
    EXPECT_EQ(shirt.SharedMaterials()[0], dye);
    EXPECT_EQ(shirt.SharedMaterials()[2], dye) << "the other parts keep what they had";
    EXPECT_EQ(dye->textureOffset, Vec2(0));

    // "hung" is index 1. Its weight of 250 is cut to 100, while index 7 doesn't exist: setting it
    // does nothing and reading it gives 0.
    shirt.SetBlendWeight(shirt.BlendShapeIndex("hung"), 250);
    shirt.SetBlendWeight(7, 50);
    EXPECT_EQ(shirt.BlendWeight(1), 100);
    EXPECT_EQ(shirt.BlendWeight(7), 0);
    Scenes::Shutdown();
}

/// Two pieces of a wall, 4 m ahead: 4 m wide together and 2 m high, seen from the middle of its height.
TEST_F(CameraTest, ObjectsHiddenByAWallAreCulled) {
    SceneObject* pieces[2];
    for (int i = 0; i < 2; ++i) {
        pieces[i] = &Scenes::Add("piece");
        pieces[i]->SetPosition({i * 2.0f - 1, 0, 4});
        // Each box is 2 m wide around its piece, so they cover x from -2 to 0 and from 0 to 2 and
        // meet at x = 0. They reach from z = 4 to 4.2.
        pieces[i]->Add<Occluder>().box = {{-1, -1, 0}, {1, 1, 0.2f}};
    }
    const View view({0, 0, 0}, Quat(1, 0, 0, 0), glm::perspectiveLH_NO(1.5f, 1.5f, 0.1f, 100.0f));
    // Builds a new culler for each question, so that it takes the occluders as they are now and
    // later changes to the pieces count.
    const auto hides = [&](Vec3 middle, float half) {
        OcclusionCuller hidden;
        hidden.Find(view, RenderWorld::Get().occluders);
        return hidden.Hides({middle - half, middle + half});
    };
    // Lies behind the right piece alone: seen from the origin, its sides cross the plane z = 4
    // between about x = 0.58 and 0.94. The checks after the right piece is switched off rely on
    // this, since the left one can't stand in for it.
    EXPECT_TRUE(hides({1.5f, 0.5f, 8}, 0.3f));
    // Reaches from x = -0.5 to 0.5, so neither piece covers it alone; the two have to be joined
    // before the test.
    EXPECT_TRUE(hides({0, 0, 8}, 0.5f)) << "also behind the joint";
    EXPECT_FALSE(hides({0, 0, 3}, 0.1f)) << "before it";
    EXPECT_FALSE(hides({0, 0, 4.2f}, 0.1f)) << "half within it";
    // The outer corner is at 4.3 / 7.7 = 0.56 to the side for each metre ahead, and the wall ends
    // at 2 / 4 = 0.5, so a strip of the box stays visible.
    EXPECT_FALSE(hides({4, 0, 8}, 0.3f)) << "looking out at its side";
    EXPECT_FALSE(hides({0, 2, 8}, 0.3f)) << "and above it";

    auto& shown = pieces[1]->Add<MeshRenderer>();
    pieces[1]->SetActive(false);
    EXPECT_FALSE(hides({1.5f, 0.5f, 8}, 0.3f));
    pieces[1]->SetActive(true);
    EXPECT_TRUE(hides({1.5f, 0.5f, 8}, 0.3f));
    // An occluder whose renderer on the same object has an alpha below 1 lets one see through and
    // must stop hiding things, although its box is unchanged.
    shown.OwnMaterial().tint.a = 0.5f;
    EXPECT_FALSE(hides({1.5f, 0.5f, 8}, 0.3f)) << "while it is see-through";
}

class ReflectionProbeTest : public EngineTest {};

TEST_F(ReflectionProbeTest, ProbeReflectsTheSkyOutdoorsAndTheRoomIndoors) {
    const auto& probe = Scenes::Add("probe").Add<ReflectionProbe>();
    // Adds up the three channels, so that directions can be compared by brightness alone. A blur
    // of 0 asks for a sharp reflection and 1 for a fully rough one.
    const auto light = [&probe](Vec3 way, float blur = 0) {
        const Vec3 seen = probe.LightFrom(Normalized(way), blur);
        return seen.r + seen.g + seen.b;
    };
    // Mirrors the sun's direction horizontally and keeps its height, so that the difference in
    // brightness comes from the sun and not from the height in the sky.
    const Vec3 toSun = Lighting::Current().toSun, away(-toSun.x, toSun.y, -toSun.z);
    EXPECT_GT(light(toSun), light(away));
    EXPECT_GT(light(Up), 3 * light(-Up));
    // Both keep the horizontal direction away from the sun and differ only in height: y becomes
    // 0.1 in the one and -0.1 in the other, just over and just under the horizon.
    const Vec3 above = away + Vec3(0, 0.1f - toSun.y, 0), below = away - Vec3(0, 0.1f + toSun.y, 0);
    EXPECT_GT(light(above) / light(below), 2 * light(above, 1) / light(below, 1)) << "rough things blur the horizon";

    auto& room = Scenes::Add("room").Add<RoomLight>();
    // In its own space the room ends at z = 0, the plane of the pane. Moved 3 m forward, it spans
    // z from -3 to 3 around the probe at the origin, with the window straight ahead and a closed
    // wall behind.
    room.inside = {{-3, -1, -6}, {3, 2, 0}};
    room.panes = {{{-1, -0.5f}, {1, 1}}};
    room.Owner().SetPosition({0, 0, 3});
    EXPECT_GT(light(Forward), 3 * light(-Forward)) << "the window";
    EXPECT_LT(light(toSun), light(Forward)) << "walls hide the sun";
}

/// Draws small pictures of flat squares.
class PictureTest : public EngineTest {
protected:
    // Width and height of window and picture in pixels. At() uses it to find a row, so Draw() has
    // to draw at the size the window was opened with.
    static constexpr int Side = 128;

    void SetUp() override {
        ASSERT_TRUE(Window::Open("test", Side, Side, false));
        Renderer::Start();
        Scenes::Add("eye").Add<Camera>();
        auto& light = Lighting::Current();
        // Black without fog: where nothing is drawn a pixel is exactly 0, which many tests compare
        // with.
        light.background = {0, 0, 0};
        light.fogDensity = 0;
    }
    void TearDown() override {
        // The renderer stops while its window is still open. After that, any message logged during
        // the test makes it fail.
        Renderer::Stop();
        Window::Close();
        EXPECT_EQ(logged, std::vector<std::string>());
    }

    // A square with sides of 1 around its origin, with its normal towards -z, where the eye is.
    // The corners go clockwise as seen from there. The upper left corner has uv (0, 0), so the
    // first row of a texture appears at the top. Each call makes a new mesh; a test that needs one
    // mesh for several objects must pass the same pointer on.
    static std::shared_ptr<Mesh> Square() {
        auto mesh = std::make_shared<Mesh>();
        for (const Vec2 corner : {Vec2(-1, -1), Vec2(-1, 1), Vec2(1, 1), Vec2(1, -1)}) {
            Vertex vertex;
            vertex.position = Vec3(corner * 0.5f, 0);
            vertex.normal = {0, 0, -1};
            vertex.colour = {0.5f, 0.5f, 0.5f, 1};
            vertex.slot = 1;
            vertex.uv = {corner.x * 0.5f + 0.5f, 0.5f - corner.y * 0.5f};
            mesh->vertices.push_back(vertex);
        }
        mesh->indices = {0, 1, 2, 0, 2, 3};
        mesh->Finish();
        return mesh;
    }
    /// Shown as it is, whatever the light.
    static std::shared_ptr<Material> Plain(Colour colour) {
        auto material = std::make_shared<Material>();
        material->tint = colour;
        material->flat = 1;
        return material;
    }
    // A null look leaves the object without a material, which one test uses. The mesh is shared
    // and not copied, so later changes to it or to the material reach the placed object.
    static MeshRenderer& Place(const std::shared_ptr<const Mesh>& mesh, Vec3 at,
                               const std::shared_ptr<Material>& look) {
        auto& object = Scenes::Add("thing");
        object.SetPosition(at);
        auto& renderer = object.Add<MeshRenderer>();
        renderer.mesh = mesh;
        renderer.SetSharedMaterial(look);
        return renderer;
    }
    static void Draw() {
        Renderer::DrawFrame(Side, Side);
        picture = Renderer::Capture();
    }
    // Gives the colour, from 0 to 1, at the pixel where a world point falls. It is whatever was
    // drawn there, also something in front of the point. Pixels have 4 bytes and rows run from the
    // top: a point straight ahead is at (64, 64), which is byte 4 * (64 * 128 + 64) = 33024. The
    // point must be ahead of the camera and within the picture, as neither is checked.
    static Vec3 At(Vec3 world) {
        const auto place = Camera::WorldToScreen(world);
        const auto* pixel = &picture->Pixels()[4 * (ToInt(place->y) * Side + ToInt(place->x))];
        return Vec3(pixel[0], pixel[1], pixel[2]) / 255.0f;
    }

    static inline std::shared_ptr<Texture> picture;
};

// The squares share one mesh but have different materials, so one draw call has to carry a colour
// for each instance. The count with one square serves as the reference, because other passes may
// add calls of their own.
TEST_F(PictureTest, EqualMeshesShareADrawCallAndKeepTheirColours) {
    Renderer::Quality().occlusion = false;
    Renderer::Quality().shadows = 0;

    const auto square = Square();
    Place(square, {-1, 0, 5}, Plain({1, 0, 0}));
    Draw();
    const int calls = Renderer::Stats().drawCalls;
    auto& green = Place(square, {1, 0, 5}, Plain({0, 1, 0}));
    Place(square, {0, 0, -5}, Plain({1, 1, 1}));
    Place(square, {0, 1, 5}, nullptr);
    Draw();
    EXPECT_EQ(Renderer::Stats().drawCalls, calls);
    EXPECT_EQ(Renderer::Stats().instances, 2) << "neither what is behind the eye nor what has no material";
    EXPECT_GT(At({-1, 0, 5}).r, 0.6f);
    EXPECT_GT(At({1, 0, 5}).g, 0.6f);
    EXPECT_EQ(At({0, 1, 5}), Vec3(0));

    green.Owner().SetPosition({1, -1.5f, 5});
    // A material of its own, so the change is seen in this square only.
    green.OwnMaterial().tint = {0, 0, 1, 0.5f};
    Draw();
    EXPECT_EQ(At({1, 0, 5}), Vec3(0)) << "it moved";
    EXPECT_NEAR(At({1, -1.5f, 5}).b, 0.42f, 0.1f) << "and is half see-through";
}

// The first spot covers x from -0.75 to 0.25 and the second, turned by 20 degrees, begins near
// -0.28. So x = -0.5 shows one spot and x = 0 shows both, and the two must have the same colour.
TEST_F(PictureTest, OverlappingSpotsInTheSamePlaneAreNotBlendedTwice) {
    const auto spot = Plain({0, 0, 1, 0.5f});
    Place(Square(), {-0.25f, 0, 3}, spot);
    Place(Square(), {0.25f, 0, 3}, spot).Owner().SetEuler({0, 0, 20});
    Draw();
    EXPECT_GT(At({-0.5f, 0, 3}).b, 0.2f);
    EXPECT_EQ(At({0, 0, 3}), At({-0.5f, 0, 3}));
}

TEST_F(PictureTest, MaterialSlotsAndTexturesColourTheCloth) {
    auto look = std::make_shared<Material>();
    look->slots[Material::Main] = {0.9f, 0.1f, 0.1f};
    Place(Square(), {0, 0, 3}, look);
    Draw();
    const Vec3 cloth = At({0, 0, 3});
    EXPECT_GT(cloth.r, cloth.g * 2);

    auto print = std::make_shared<Texture>(64, 64);
    // Writes green and alpha only in columns 0 to 31; the right half stays as the texture was
    // made, which is clear. Painting 0 later leaves alpha at 255 and so gives an opaque black
    // print.
    const auto paintLeftHalf = [&print](std::uint8_t green) {
        for (int i = 0; i < 64 * 64; ++i) {
            if (i % 64 >= 32) continue;
            print->Pixels()[i * 4 + 1] = green;
            print->Pixels()[i * 4 + 3] = 255;
        }
        // The pixels were written directly, so the texture has to be told before the next Draw()
        // can show them.
        print->Changed();
    };
    paintLeftHalf(255);
    look->texture = print;
    Draw();
    // x = -0.25 is a quarter of the way across the square, in column 16 of the texture, and x =
    // 0.25 is in column 48.
    EXPECT_GT(At({-0.25f, 0, 3}).g, At({-0.25f, 0, 3}).r * 2) << "the print";
    EXPECT_EQ(At({0.25f, 0, 3}), cloth) << "its clear part shows the cloth";
    paintLeftHalf(0);
    Draw();
    EXPECT_LT(At({-0.25f, 0, 3}).g, 0.2f);
}

TEST_F(PictureTest, PrintIsInvisibleOutsideItsPicture) {
    Place(Square(), {0, 0, 3}, Plain({1, 0, 0})).Owner().SetLocalScale(2);
    Draw();
    const Vec3 wall = At({0, 0, 3});
    auto print = Square();
    print->parts[0].shading = Shading::Print;
    // The uv now runs from -0.5 to 1.5, so the picture fills only x from -0.25 to 0.25 of the
    // square. At x = -0.12 u is 0.26, in the green half; at 0.12 it is 0.74, in the clear half; at
    // -0.4 it is -0.3, outside, where the border of the texture must not be smeared.
    for (auto& corner : print->vertices) corner.uv = corner.uv * 2.0f - 0.5f;  // in the middle, half as wide
    auto look = std::make_shared<Material>();
    auto paper = std::make_shared<Texture>(64, 64);
    for (int i = 0; i < 64 * 64; ++i) paper->Pixels()[i * 4 + 1] = paper->Pixels()[i * 4 + 3] = i % 64 < 32 ? 255 : 0;
    look->texture = paper;
    Place(print, {0, 0, 2.99f}, look);
    Draw();
    EXPECT_GT(At({-0.12f, 0, 3}).g, 0.3f);
    EXPECT_EQ(At({0.12f, 0, 3}), wall) << "where the picture is clear";
    EXPECT_EQ(At({-0.4f, 0, 3}), wall) << "beside it";
}

TEST_F(PictureTest, SmoothSurfacesReflectTheSun) {
    auto& light = Lighting::Current();
    light.toSun = Normalized({0, 0.6f, -1});
    light.hasRooms = false;
    const auto look = std::make_shared<Material>();
    look->slots[Material::Main] = {0.4f, 0.1f, 0.1f};
    auto& thing = Place(Square(), {0, 0, 3}, look);
    // Changes the one material and the one square, draws and returns the colour as a value, so
    // earlier results stay valid after later calls.
    const auto shown = [&](float smoothness, float metallic, float tilt) {
        look->smoothness = smoothness;
        look->metallic = metallic;
        thing.Owner().SetEuler({tilt, 0, 0});
        Draw();
        return At({0, 0, 3});
    };
    // The sun stands atan(0.6), about 31 degrees, above the direction back to the eye. A surface
    // mirrors it into the eye when its normal is half way between, at 15.5. With -20 the normal
    // points down, 35.5 degrees away from that.
    constexpr float TowardsSpot = 15.5f, Beside = -20;
    const Vec3 lacquer = shown(0.7f, 0, TowardsSpot), metal = shown(0.7f, 1, TowardsSpot);
    EXPECT_GT(lacquer.g, shown(0, 0, TowardsSpot).g + 0.1f);
    EXPECT_LT(shown(0.7f, 0, Beside).g, lacquer.g - 0.1f);
    EXPECT_GT(metal.r - metal.g, lacquer.r - lacquer.g) << "in its own colour";
}

TEST_F(PictureTest, ShadePatchShowsOnlyWhenAmbientOcclusionIsOff) {
    Place(Square(), {0, 0, 6}, Plain({1, 1, 1})).Owner().SetLocalScale(4);
    auto patch = Square();
    patch->parts[0].shading = Shading::Shade;
    for (auto& corner : patch->vertices) corner.colour.a = 0.4f;
    Place(patch, {0, 0, 5.9f}, std::make_shared<Material>());
    Draw();
    EXPECT_LT(glm::distance(At({0, 0, 6}), At({1.5f, 0, 6})), 0.05f);
    Renderer::Quality().occlusion = false;
    Draw();
    EXPECT_NEAR(At({0, 0, 6}).g / At({1.5f, 0, 6}).g, 0.45f, 0.08f);
}

TEST_F(PictureTest, AmbientOcclusionReachesTheEdgeOfTheObjectInFront) {
    const auto grey = std::make_shared<Material>();
    grey->slots[Material::Main] = {0.3f, 0.3f, 0.3f};
    Place(Square(), {0, 0, 1}, grey).Owner().SetLocalScale(3);
    auto& board = Place(Square(), {0, 0, 0.95f}, grey).Owner();
    // Turned a little, so that its edge runs across pixel columns instead of along one.
    board.SetPose(board.Position(), FromEuler({0, 0, 7}));
    board.SetLocalScale(0.6f);
    Renderer::Quality().shadows = 0;
    Lighting::Current().occlusionTint = {0, 0, 0};
    Draw();
    // Averages nine points along the board's right edge, given in the board's own space, where the
    // edge is at 0.5. With a scale of 0.6, 0.52 is about 2 pixels beside the edge and 0.55 about
    // 5. The wall must be darker at the nearer one.
    const auto wallBeside = [&](float x) {
        float sum = 0;
        for (int i = -4; i <= 4; ++i) sum += At(board.PointToWorld({x, 0.1f * static_cast<float>(i), 0})).g;
        return sum / 9;
    };
    EXPECT_LT(wallBeside(0.52f), wallBeside(0.55f) - 0.004f) << "no bright rim";
}

TEST_F(PictureTest, ObjectsCastShadowsButShellsDoNot) {
    Renderer::Quality().occlusion = false;
    Lighting::Current().toSun = {0, 0, -1};
    const auto wall = Place(Square(), {0, 0, 6}, std::make_shared<Material>()).Owner().Position();
    // Finds the wall by name, which works only while it is the one "thing" in the scene, so this
    // comes before the screen is placed.
    Scenes::FindObject("thing")->SetLocalScale(6);
    // Between sun and wall, behind the eye.
    auto& screen = Place(Square(), {0, 0, -2}, std::make_shared<Material>());
    Draw();
    const float shaded = At(wall).r;
    // The screen's shadow is 1 m wide around the middle of the wall, so 1.5 m to the side is in
    // the sun.
    const float lit = At(wall + Vec3(1.5f, 0, 0)).r;
    EXPECT_GT(lit, shaded + 0.1f);

    auto shell = Square();
    shell->parts[0].shading = Shading::Shell;
    screen.mesh = shell;
    Draw();
    // The same screen as a shell leaves no shadow at all: the middle is exactly as bright as the
    // part that was lit before.
    EXPECT_EQ(At(wall).r, lit);
}

TEST_F(PictureTest, ShadowsFollowMovedObjectsAtOnce) {
    Lighting::Current().toSun = {0, 0, -1};
    Place(Square(), {0, 0, 6}, std::make_shared<Material>()).Owner().SetLocalScale(6);
    auto& screen = Place(Square(), {0, 0, -2}, std::make_shared<Material>()).Owner();
    // Returns the pixels by value, as the photograph they come from is gone when the call ends.
    const auto photograph = [] { return Renderer::Photograph(*Camera::Main(), Side, Side)->Pixels(); };
    const auto before = photograph();
    screen.SetPosition({1, 0, -2});
    const auto moved = photograph();
    EXPECT_NE(moved, before);
    // Nothing changes between these two photographs, so any difference would come from shadows or
    // shading kept from the earlier position.
    EXPECT_EQ(moved, photograph()) << "nothing is left of the picture before";
}

// Turned by 270 degrees, the room's own x runs along world z and its window wall stands at world x
// = -2. The pane covers z from 2.5 to 3.5 there. The light moves as far right as forward, so it
// reaches the wall at z = 5 between x = -0.5 and 0.5. The middle is bright and x = -1 and 1 stay
// dark.
TEST_F(PictureTest, SunlightEntersARoomOnlyThroughWindowPanes) {
    Lighting::Current().toSun = {-1, 0, -1};
    auto& room = Scenes::Add("room");
    room.SetPose({-2, 0, 0}, FromEuler({0, 270, 0}));
    auto& walls = room.Add<RoomLight>();
    walls.inside = {{-20, -20, -20}, {5, 20, 0}};  // the squares that are drawn are its wall
    walls.panes = {{{2.5f, -2}, {3.5f, 2}}};
    const auto grey = std::make_shared<Material>();
    grey->slots[Material::Main] = {0.3f, 0.3f, 0.3f};
    Place(Square(), {0, 0, 5}, grey).Owner().SetLocalScale(3);
    Draw();
    const float patch = At({0, 0, 5}).r;
    for (const float beside : {-1.0f, 1.0f}) EXPECT_LT(At({beside, 0, 5}).r, patch - 0.1f);
}

// Only the nearest see-through surface is blended over the background, so the blue square adds
// nothing, not even a little.
TEST_F(PictureTest, TransparentSurfaceHidesTransparentSurfacesBehindIt) {
    Place(Square(), {0, 0, 4}, Plain({1, 0, 0, 0.5f}));
    Place(Square(), {0, 0, 5}, Plain({0, 0, 1, 0.5f}));
    Draw();
    EXPECT_GT(At({0, 0, 4}).r, 0.3f);
    EXPECT_EQ(At({0, 0, 4}).b, 0);
}

TEST_F(PictureTest, OutlineSurroundsTheObjectAndBlendShapesMoveItsVertices) {
    auto square = Square();
    square->blendShapes = {{"up", std::vector<Vec3>(4, Vec3(0, 1, 0)), std::vector<Vec3>(4, Vec3(0))}};
    auto& thing = Place(square, {0, 0, 4}, Plain({0, 0, 1}));
    thing.outline = {1, 1, 0};
    thing.outlineWidth = 20;  // at 720 lines
    Draw();
    // 20 lines of 720 are 3.6 of the 128 here, or about 0.09 m at this distance. The line
    // therefore reaches from the square's edge at 0.5 to about 0.59: 0.56 is on it and 0.9 well
    // beyond.
    EXPECT_GT(At({0, 0.56f, 4}).r, 0.8f) << "the line is outside";
    EXPECT_EQ(At({0, 0, 4}).r, 0) << "and not inside";
    EXPECT_EQ(At({0, 0.9f, 4}).r, 0);

    thing.outline.a = 0;
    // Full weight lifts the four corners by 1, so the square now covers y from 0.5 to 1.5 and its
    // old middle is empty.
    thing.SetBlendWeight(0, 100);
    Draw();
    EXPECT_GT(At({0, 1, 4}).b, 0.6f);
    EXPECT_EQ(At({0, 0, 4}), Vec3(0));
}

TEST_F(PictureTest, OutlinesLeaveNoTraceWhenTheObjectMoves) {
    auto& thing = Place(Square(), {0, -0.7f, 4}, Plain({0, 0, 1}));
    thing.outline = {1, 1, 0};
    thing.outlineWidth = 20;
    Draw();
    const auto before = picture;
    // Moves up and back to the first height, so the last picture must equal the first in every
    // byte.
    for (const float height : {0.0f, -0.7f}) {
        thing.Owner().SetPosition({0, height, 4});
        Draw();
    }
    EXPECT_TRUE(std::ranges::equal(before->Pixels(), picture->Pixels()));
}

TEST_F(PictureTest, OutlineIsHiddenBehindAnObjectInFront) {
    auto& thing = Place(Square(), {0, 0, 4}, Plain({0, 0, 1}));
    thing.outline = {1, 1, 0};
    thing.outlineWidth = 20;
    Place(Square(), {0.5f, 0, 3}, Plain({0, 0, 1}));
    for (const int samples : {1, 4}) {
        Renderer::Quality().samples = samples;
        Draw();
        EXPECT_GT(At({-0.56f, 0, 4}).r, 0.8f) << samples;
        // Seen from the eye, this point lies behind x = 0.42 of the nearer square, which covers 0
        // to 1. The left side of the outline stays free.
        EXPECT_EQ(At({0.56f, 0, 4}).r, 0) << samples;
        // Less than 2 pixels inside the left edge of the nearer square, where the line could show
        // through if depth were compared too coarsely. It is tried without and with multisampling.
        EXPECT_EQ(At({0.03f, 0, 3}).r, 0) << "nor along the edge of what hides it";
    }
}

/// Boards bring letters and icons of their own.
TEST_F(PictureTest, WorldCanvasDoesNotChangeTheRestOfThePicture) {
    Lighting::Current().toSun = {0, 0, -1};
    constexpr float Wall = 6, Screen = -2;  // the shadow of the one falls on all of the other
    for (const float away : {Wall, Screen}) {
        Place(Square(), {0, 0, away}, std::make_shared<Material>()).Owner().SetLocalScale(12);
    }
    Draw();
    const auto before = picture;
    auto& board = Ui::AddScreen("board");
    board.SetPosition({0, 1.5f, 5});
    auto& canvas = *board.Get<Canvas>();
    canvas.space = Canvas::Space::World;
    canvas.worldSize = {100, 100};
    canvas.worldScale = 0.005f;
    Ui::AddBox(board, "box", {});
    Draw();
    // The offset of the lower half, 4 * 128 * 128 / 2 = 32768 bytes, as rows run from the top. The
    // board hangs in the upper half, so everything below must be the same to the byte.
    constexpr auto Half = std::ptrdiff_t{4} * Side * Side / 2;
    EXPECT_TRUE(std::equal(before->Pixels().begin() + Half, before->Pixels().end(), picture->Pixels().begin() + Half));
}

TEST_F(PictureTest, HandsStaySharpInFrontOfABlurredWorld) {
    Place(Square(), {0, 0, 4}, Plain({1, 0, 0}));
    auto& held = Place(Square(), {0, 0, 3}, Plain({0, 0, 1}));
    held.inHands = true;
    held.Owner().SetLocalScale(0.5f);
    Draw();
    const auto plain = At({0, 0, 3});
    auto& look = Scenes::Add("look").Add<PostVolume>().look;
    look.blur = 0.1f;
    for (const bool spares : {true, false}) {
        look.sparesHands = spares;
        Draw();
        // y = 0.2 is on the held square, which ends at 0.25. It keeps its colour only when hands
        // are spared; the comparison with spares also makes sure that the blur does reach it
        // otherwise.
        EXPECT_EQ(At({0, 0.2f, 3}) == plain, spares);
        // Just above the held square and still in front of the red one, so blue here can only have
        // been spread from the hand.
        EXPECT_EQ(At({0, 0.3f, 3}).b == 0, spares) << "nor do they shine into the world";
        EXPECT_GT(At({0, 0.52f, 4}).r, 0.1f) << "the world is blurred";
    }
}

TEST_F(PictureTest, HeldFlameLightsTheHandButNotTheWorld) {
    auto& light = Lighting::Current();
    light.sun = light.skyUp = light.skyDown = light.window = Vec3(0.05f);
    Place(Square(), {-0.5f, 0, 3}, std::make_shared<Material>());
    Place(Square(), {0.5f, 0, 1}, std::make_shared<Material>()).inHands = true;
    auto& flame = Scenes::Add("flame").Add<Light>();
    flame.Owner().SetPosition({0.5f, 0.5f, 0.8f});
    flame.intensity = 0;
    // Draws first, so it measures the light as it is set at the moment of the call. Both "before"
    // values have to be taken while the flame's intensity is 0.
    const auto brightness = [](Vec3 place) {
        Draw();
        return At(place).r;
    };
    const Vec3 hand{0.3f, 0, 1}, wall{-0.5f, 0, 3};
    const float handBefore = brightness(hand), wallBefore = brightness(wall);
    flame.intensity = 1;
    flame.inHands = true;
    EXPECT_GT(brightness(hand), handBefore + 0.1f);
    EXPECT_NEAR(brightness(wall), wallBefore, 0.02f);
}

TEST_F(PictureTest, PhotographsDoNotDependOnTheScreen) {
    Place(Square(), {0, 0, 50}, Plain({1, 1, 1}));
    auto& object = Scenes::Add("photographer");
    object.SetPosition({0, 0, 49.5f});
    auto& camera = object.Add<Camera>();
    // Disabled, so that it doesn't become the main camera; a photograph works with it all the
    // same.
    camera.SetEnabled(false);
    const auto photo = Renderer::Photograph(camera, 60, 40);
    ASSERT_EQ(photo->Width(), 60);
    // The red byte of the middle pixel: row 20, column 30 of a picture 60 wide. The square is half
    // a metre ahead of this camera, but 50 m from the eye.
    EXPECT_GT(photo->Pixels()[4 * (20 * 60 + 30)], 150);
    const auto inOwnLight = [&] { return Renderer::Photograph(camera, 60, 40, Lighting::Studio())->Pixels(); };
    const auto before = inOwnLight();
    Renderer::Quality().exposure = -1;
    EXPECT_EQ(inOwnLight(), before) << "it may be kept after the player has chosen another brightness";
    Renderer::Stop();
    EXPECT_EQ(Renderer::Photograph(camera, 60, 40), nullptr);
    EXPECT_EQ(Renderer::Capture(), nullptr);
    // TearDown() stops the renderer, so it is left running as the other tests leave it.
    Renderer::Start();
}

}  // namespace
}  // namespace Engine
