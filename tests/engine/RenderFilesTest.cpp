/*
 * Checks how models and pictures get from bytes to engine objects and what happens when those
 * bytes are damaged. Some inputs are built byte by byte here, while others come from the shipped
 * assets folder. The fixture remembers that folder and puts it back, because one test points Files
 * elsewhere. Several tests also count the entries in `logged`, so they clear it between steps that
 * may report a problem. The rest covers LOD error figures, which must account for bones and
 * colours as well as shape, and the lifetime of assets across a scene change.
 */
#include <unistd.h>

#include <cstring>
#include <filesystem>
#include <string>
#include <vector>

#include "engine/animation/AnimationClip.h"
#include "engine/animation/Skeleton.h"
#include "engine/core/Random.h"
#include "engine/render/GltfReader.h"
#include "engine/render/Mesh.h"
#include "engine/render/Model.h"
#include "engine/render/Texture.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "engine/storage/Files.h"
#include "tests/engine/EngineTest.h"

namespace Engine {
namespace {

using Bytes = std::vector<std::uint8_t>;

class RenderFilesTest : public EngineTest {
protected:
    // Runs even when an ASSERT has left the test body early, so a redirected assets folder cannot
    // leak into the next test.
    void TearDown() override { Files::SetAssets(shipped); }
    const std::filesystem::path shipped = Files::Assets();
};

/// One triangle and two bones, the child listed first.
Bytes SmallPerson() {
    // The accessors cut one buffer into positions at 0, joints at 36, weights at 48, inverse bind
    // matrices at 96, key times at 224 and rotations at 232. The offsets passed to `put` below
    // must match them. Joint 0 is node 1 (armL) and joint 1 is node 0 (hips).
    std::string json = R"({"asset":{"version":"2.0"},"scene":0,"scenes":[{"nodes":[0,2]}],
        "nodes":[{"name":"hips","translation":[0,1,0],"children":[1]},{"name":"armL","translation":[0.5,0,0]},
                 {"name":"body","mesh":0,"skin":0}],
        "materials":[{"name":"velmora_glow.001"}],
        "skins":[{"joints":[1,0],"inverseBindMatrices":3}],
        "meshes":[{"primitives":[{"attributes":{"POSITION":0,"JOINTS_0":1,"WEIGHTS_0":2},"material":0}]}],
        "animations":[{"name":"Wave","samplers":[{"input":4,"output":5}],
                       "channels":[{"sampler":0,"target":{"node":1,"path":"rotation"}}]}],
        "buffers":[{"byteLength":328}],
        "bufferViews":[{"buffer":0,"byteLength":328}],
        "accessors":[{"bufferView":0,"componentType":5126,"type":"VEC3","count":3},
                     {"bufferView":0,"byteOffset":36,"componentType":5121,"type":"VEC4","count":3},
                     {"bufferView":0,"byteOffset":48,"componentType":5126,"type":"VEC4","count":3},
                     {"bufferView":0,"byteOffset":96,"componentType":5126,"type":"MAT4","count":2},
                     {"bufferView":0,"byteOffset":224,"componentType":5126,"type":"SCALAR","count":2},
                     {"bufferView":0,"byteOffset":232,"componentType":5126,"type":"VEC4","count":2}]})";
    while (json.size() % 4) json += ' ';
    // Must be as long as the byteLength in the JSON. It starts as zeros, so joint bytes not set
    // below refer to joint 0.
    Bytes data(328);
    const auto put = [&data](std::size_t at, std::initializer_list<float> numbers) {
        std::memcpy(&data[at], numbers.begin(), numbers.size() * sizeof(float));
    };
    put(0, {1, 0, 0, 0, 1, 0, 0, 0, 1});
    // Four weights per corner: the first is split evenly between two joints, the others follow
    // their first joint alone.
    put(48, {0.5f, 0.5f, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0});
    // Joints take four bytes per corner from 36 on, so this is the second joint of corner 0.
    data[37] = 1;  // the first corner depends on both bones
    // Column by column, with the translation last. armL rests at (0,1,0) + (0.5,0,0), so its
    // matrix moves by (-0.5,-1,0); the one at 160 belongs to hips.
    put(96, {1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, -0.5f, -1, 0, 1});
    put(160, {1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, -1, 0, 1});
    // Key times 0 and 2, then two quaternions in x, y, z, w order: no turn, and 90 degrees about
    // z.
    put(224, {0, 2, 0, 0, 0, 1, 0, 0, 0.70710678f, 0.70710678f});

    Bytes file;
    // Writes four bytes, lowest first, as GLB requires: 2 becomes 2, 0, 0, 0.
    const auto number = [&file](std::size_t value) {
        for (int shift = 0; shift < 32; shift += 8) file.push_back(static_cast<std::uint8_t>(value >> shift));
    };
    number(0x46546C67);
    number(2);
    // The total counts the 12-byte header and two chunk headers of 8 bytes each, hence 28. Each
    // chunk then gives its length before its type.
    number(28 + json.size() + data.size());
    number(json.size());
    number(0x4E4F534A);
    file.insert(file.end(), json.begin(), json.end());
    number(data.size());
    number(0x004E4942);
    file.insert(file.end(), data.begin(), data.end());
    return file;
}

TEST_F(RenderFilesTest, GltfModelsAreConvertedToLeftHandedCoordinates) {
    std::string problem;
    const auto model = GltfReader::Read(SmallPerson(), "small", problem);
    ASSERT_TRUE(model) << problem;

    const auto& mesh = *model->meshes.at("body");
    EXPECT_EQ(mesh.vertices[0].position, Vec3(-1, 0, 0));
    const auto corner = [&](int i) { return mesh.vertices[mesh.indices[i]].position; };
    // Negating x alone would turn the triangle inside out: the mirrored corners in their old order
    // give (1,-1,-1). The expected value needs two corners swapped as well.
    const Vec3 outside = glm::cross(corner(1) - corner(0), corner(2) - corner(0));
    EXPECT_EQ(outside, Vec3(-1, 1, 1)) << "the side that was outside still is";
    // The material has nothing but a name, so the shading must be found from it despite the ".001"
    // at the end.
    EXPECT_EQ(mesh.parts[0].shading, Shading::Glow);

    const auto& bones = model->skeleton->bones;
    ASSERT_EQ(bones[0].name, "hips") << "parents come first";
    EXPECT_EQ(bones[1].parent, 0);
    EXPECT_EQ(bones[1].rest.position, Vec3(-0.5f, 0, 0));
    // In model space armL rests at hips plus its own offset, (0,1,0) + (-0.5,0,0), and `toBone`
    // must take that point to the origin.
    EXPECT_EQ(Vec3(bones[1].toBone * Vec4(-0.5f, 1, 0, 1)), Vec3(0));
    EXPECT_EQ(mesh.vertices[0].joints[0], 1) << "joints follow the bones to their new places";
    // Half of 255 is 127.5, so rounding both weights alike would total 254 or 256. The sum has to
    // be kept exact.
    EXPECT_EQ(mesh.vertices[0].weights[0] + mesh.vertices[0].weights[1], 255);

    // A quarter turn from x to y in glTF leads from -x to y here.
    const auto& turn = model->clips.at("Wave")->tracks.at(0).rotations.at(1);
    // A rotation left unconverted would take -x to -y, a distance of 2 from the expected point.
    EXPECT_LT(glm::distance(turn * Vec3(-1, 0, 0), Vec3(0, 1, 0)), 1e-5f);
}

TEST_F(RenderFilesTest, AnimationClipsLoadTheirLoopSpeedAndEvents) {
    const auto man = Model::Load("man");
    // The message is evaluated only on failure, when `logged` has a first entry to show.
    ASSERT_TRUE(logged.empty()) << logged[0];
    EXPECT_TRUE(man->clips.at("Walk")->loop);
    EXPECT_GT(man->clips.at("Walk")->speed, 0.5f);
    EXPECT_FALSE(man->clips.at("TakeMid")->events.empty());
    EXPECT_TRUE(man->meshes.at("head")->farMesh);
}

/// From a corner of the whole mesh to the nearest triangle of an LOD.
float DistanceTo(const Mesh& mesh, const Mesh::Lod& lod, Vec3 point) {
    // An LOD without triangles returns this value and so fails the caller's limit.
    float nearest = 1e9f;
    for (std::size_t i = 0; i < lod.indices.size(); i += 3) {
        const Vec3 a = mesh.vertices[lod.indices[i]].position, b = mesh.vertices[lod.indices[i + 1]].position,
                   c = mesh.vertices[lod.indices[i + 2]].position;
        // A good enough search: points all over the triangle.
        constexpr int Steps = 8;
        // Tries 45 points, those with u + v up to 8. The result can exceed the true distance but
        // not fall below it, apart from rounding.
        for (int u = 0; u <= Steps; ++u) {
            for (int v = 0; u + v <= Steps; ++v) {
                const Vec3 on = a + (b - a) * (float(u) / Steps) + (c - a) * (float(v) / Steps);
                nearest = std::min(nearest, glm::distance(on, point));
            }
        }
    }
    return nearest;
}

TEST_F(RenderFilesTest, SimplifiedMeshesStayCloseToTheFullMesh) {
    for (const char* name : {"goods_sneakers/pair", "goods_shirt/hung", "man/top_shirt", "crate/crate"}) {
        const auto mesh = Model::LoadMesh(name);
        // Holds the previous level's index count, so each LOD is compared with the one before it:
        // after 3000 indices the next must have fewer than 2430.
        auto count = mesh->indices.size();
        ASSERT_GE(mesh->Lods().size(), 2u) << name;
        for (const auto& lod : mesh->Lods()) {
            EXPECT_LT(lod.indices.size(), count * 0.81) << name;
            EXPECT_EQ(lod.parts.size(), mesh->parts.size()) << name;
            count = lod.indices.size();
            float furthest = 0;
            for (const auto& vertex : mesh->vertices)
                furthest = std::max(furthest, DistanceTo(*mesh, lod, vertex.position));
            // The allowance leaves room for the coarse search in DistanceTo; an error of 0.02
            // permits 0.09.
            EXPECT_LT(furthest, lod.error * 4 + 0.01f) << name << " " << count / 3 << " " << lod.error;
        }
    }
}

/// The cloth is flat only until a leg moves.
TEST_F(RenderFilesTest, SimplifiedClothReportsAnErrorWhereBonesDiffer) {
    constexpr std::uint32_t Side = 7;
    Mesh cloth;
    cloth.skinned = true;
    for (std::uint32_t i = 0; i < Side * Side; ++i) {
        const auto across = i % Side, up = i / Side;
        auto& vertex = cloth.vertices.emplace_back();
        vertex.position = Vec3(across, up, 0) * 0.1f;
        // Neighbours along a row or column follow different bones, so merging them changes the
        // shape once the bones move.
        vertex.joints[0] = (across + up) % 3;
        vertex.weights[0] = 255;
        // The first row and column have no square below and to the left, and the unsigned
        // subtractions would wrap or reach the wrong row.
        if (across == 0 || up == 0) continue;
        // For i = 8 the square is 0, 7, 8, 1, giving the triangles 0-7-8 and 0-8-1.
        const auto left = i - 1, below = i - Side;
        cloth.indices.insert(cloth.indices.end(), {below - 1, left, i, below - 1, i, below});
    }
    cloth.parts = {{.indexCount = static_cast<std::uint32_t>(cloth.indices.size())}};
    // The positions all lie in one plane, so an error measured from them alone would be close to
    // zero.
    for (const auto& lod : cloth.Lods()) EXPECT_GT(lod.error, 0.015f);
}

TEST_F(RenderFilesTest, AssetsUsedOnlyByThePreviousSceneAreFreed) {
    // Weak pointers watch the assets without keeping them alive; only `holder` owns one beyond the
    // scene.
    std::weak_ptr<const Model> shared, own, held;
    std::weak_ptr<const Texture> picture;
    std::shared_ptr<const Model> holder;
    Scenes::Register("left", [&](Scene&) {
        shared = Model::Load("shelf");
        own = Model::Load("lamp");
        held = holder = Model::Load("crate");
        picture = Texture::Load("town/paper.jpg");
    });
    // The shelf must still be alive while the second scene loads, so the first scene's assets may
    // be let go only after that.
    Scenes::Register("entered", [&](Scene&) { EXPECT_EQ(Model::Load("shelf"), shared.lock()) << "not read again"; });
    for (const char* scene : {"left", "entered"}) {
        Scenes::Load(scene);
        Loop::Step(0.02f);
    }
    EXPECT_FALSE(shared.expired());
    EXPECT_TRUE(own.expired());
    EXPECT_TRUE(picture.expired());
    // The entered scene never asked for the crate, yet `holder` keeps it alive, so loading must
    // find that same object instead of making a second.
    EXPECT_EQ(Model::Load("crate"), holder) << "a model in use is shared";
}

/// All of it is flat, and only the colours of its corners tell one board from the next.
TEST_F(RenderFilesTest, SimplifiedFloorReportsAnErrorWhereColoursDiffer) {
    for (const auto& lod : Model::LoadMesh("building/floor")->Lods()) EXPECT_GT(lod.error, 0.015f);
}

TEST_F(RenderFilesTest, BrokenModelsNeverCrash) {
    const auto whole = *Files::Read(shipped / "models/lamp.glb");
    const auto person = SmallPerson();
    // A fixed seed repeats the same damage in each run, so a failure can be reproduced.
    Random::Seed(7);
    std::string problem;
    // Odd rounds use the lamp and even ones the small person. Of every four rounds the first two
    // cut the file and the last two flip up to three bits, so both files get both kinds of damage.
    for (int i = 0; i < 400; ++i) {
        auto file = i % 2 ? whole : person;
        if (i % 4 < 2) file.resize(Random::Range(0, static_cast<int>(file.size())));
        for (int hit = 0; hit < 3 && i % 4 >= 2; ++hit) {
            // The header and the start of the JSON lie within the first 2000 bytes, so the flips
            // land where sizes, offsets and indices are described.
            file[Random::Range(0, std::min(2000, static_cast<int>(file.size())))] ^= 1 << Random::Range(0, 8);
        }
        const auto model = GltfReader::Read(file, "broken", problem);
        // Only a cut file must be refused. A flipped bit may merely change a name, so either
        // result is accepted there.
        EXPECT_FALSE(model && i % 4 < 2) << "cut at " << file.size();
    }
    Bytes nested(200'000, '[');
    // Takes over the file header and the JSON chunk header, 12 + 8 bytes. The two lengths are
    // patched afterwards, so that the reader gets as far as the 199,980 open brackets, which could
    // exhaust the stack of a recursive parser.
    std::copy_n(person.begin(), 20, nested.begin());
    const auto size = static_cast<std::uint32_t>(nested.size());
    const std::uint32_t jsonSize = size - 20;
    std::memcpy(&nested[8], &size, sizeof(size));
    std::memcpy(&nested[12], &jsonSize, sizeof(jsonSize));
    EXPECT_FALSE(GltfReader::Read(nested, "nested", problem));
}

TEST_F(RenderFilesTest, BrokenAndMissingFilesAreLoggedOnceAndGetAPlaceholder) {
    // The process id keeps test runs at the same time out of each other's folder.
    const auto folder = std::filesystem::temp_directory_path() / ("render-files-test-" + std::to_string(getpid()));
    std::filesystem::create_directories(folder / "models");
    auto cut = *Files::Read(shipped / "models/shelf.glb");
    cut.resize(cut.size() / 2);
    Files::SetAssets(folder);
    ASSERT_TRUE(Files::Replace(folder / "models/cut.glb", cut));

    const auto mesh = Model::LoadMesh("cut");
    // The failure must be remembered along with its placeholder, or this second request would add
    // another log entry.
    Model::LoadMesh("cut");
    ASSERT_EQ(logged.size(), 1u);
    EXPECT_NE(logged[0].find("models/cut.glb"), std::string::npos) << logged[0];
    EXPECT_EQ(mesh->vertices[0].colour, Vec4(1, 0, 1, 1));

    logged.clear();
    EXPECT_GT(Texture::Load("nothing.png")->Width(), 0);
    EXPECT_EQ(logged.size(), 1u);
    std::filesystem::remove_all(folder);
}

TEST_F(RenderFilesTest, PicturesSurviveEncodingAsPngAndJpeg) {
    Texture picture(40, 30);
    for (std::size_t i = 0; i < picture.Pixels().size(); ++i) {
        // Each row has one grey level, as 160 is the bytes in a row: row 20 holds 160, and row 29
        // reaches 232, which still fits a byte. Alpha is full.
        picture.Pixels()[i] = i % 4 == 3 ? 255 : static_cast<std::uint8_t>(i / 160 * 8);
    }
    const auto png = picture.EncodePng();
    const auto jpeg = picture.EncodeJpeg();
    EXPECT_EQ(Texture::Decode(png, "a.png")->Pixels(), picture.Pixels());
    const auto lossy = Texture::Decode(jpeg, "a.jpg");
    ASSERT_TRUE(lossy);
    EXPECT_NEAR(lossy->Pixels()[4 * 40 * 20], picture.Pixels()[4 * 40 * 20], 12);

    ASSERT_TRUE(logged.empty());
    for (const auto& file : {png, jpeg}) {
        // Begins with an empty file and stops short of the last 12 bytes, because a PNG ends with
        // a chunk of that size that holds no picture data.
        for (std::size_t length = 0; length < file.size() - 12; length += 13) {
            logged.clear();
            EXPECT_FALSE(Texture::Decode(Bytes(file.begin(), file.begin() + length), "cut"));
            EXPECT_EQ(logged.size(), 1u) << length;
        }
    }
    const auto icons = Texture::Load("ui/icons.png");
    // A copy, since the texture's own pixels are released before the comparison.
    const auto pixels = icons->Pixels();
    EXPECT_EQ(pixels.size(), std::size_t{4} * icons->Width() * icons->Height());
    icons->ReleasePixels();
    EXPECT_EQ(icons->Pixels(), pixels) << "they come back from the file";
    // This picture was made in memory and has no file to come back from, so its pixels must remain
    // readable after the release.
    picture.ReleasePixels();
    // Covers columns -2 to 1 and rows 28 to 31, so the third pixel of the first row is the
    // picture's own (0,28).
    const auto part = picture.Copy(-2, 28, 4, 4);
    EXPECT_EQ(part->Pixels()[4 * 2], picture.Pixels()[4 * 40 * 28]);
    EXPECT_EQ(part->Pixels()[3], 0) << "outside is clear";
}

TEST_F(RenderFilesTest, PhotosStandUprightHoweverTheCameraWasHeld) {
    constexpr int Wide = 48, High = 32, Corner = 16;
    struct Corners {
        Vec2 red, green;  // where the file has what was seen at the top left and at the top right
    };
    // Indexed by EXIF orientation minus one, with 0 and 1 naming the near and far end of each
    // axis. For orientation 6, what was seen at the top left is stored at the bottom left.
    constexpr Corners Stored[] = {{{0, 0}, {1, 0}}, {{1, 0}, {0, 0}}, {{1, 1}, {0, 1}}, {{0, 1}, {1, 1}},
                                  {{0, 0}, {0, 1}}, {{0, 1}, {0, 0}}, {{1, 1}, {1, 0}}, {{1, 0}, {1, 1}}};
    // A TIFF header and a single orientation entry, in both byte orders. The two-byte value begins
    // at 18, so its low byte is at 18 here and at 19 in the other.
    const Bytes lowestFirst{'I', 'I', 42, 0, 8, 0, 0, 0, 1, 0, 0x12, 1, 3, 0, 1, 0, 0, 0, 0, 0, 0, 0};
    const Bytes highestFirst{'M', 'M', 0, 42, 0, 0, 0, 8, 0, 1, 1, 0x12, 0, 3, 0, 0, 0, 1, 0, 0, 0, 0};
    const auto add = [](Bytes jpeg, const Bytes& exif) {
        // The segment length is stored high byte first and counts its own two bytes and the six of
        // the Exif mark: 22 + 8 = 30. One byte is enough for the short blocks used here.
        Bytes data{0xff, 0xe1, 0, static_cast<std::uint8_t>(exif.size() + 8), 'E', 'x', 'i', 'f', 0, 0};
        data.insert(data.end(), exif.begin(), exif.end());
        // Goes right after the two-byte marker that opens a JPEG.
        jpeg.insert(jpeg.begin() + 2, data.begin(), data.end());
        return jpeg;
    };
    for (std::uint8_t orientation = 1; orientation <= 8; ++orientation) {
        const auto& [red, green] = Stored[orientation - 1];
        Texture taken(Wide, High);
        for (int channel = 0; channel < 2; ++channel) {
            // Moves the 16-pixel patch by 0 or 32 across and 0 or 16 down.
            const Vec2 corner = (channel == 0 ? red : green) * Vec2(Wide - Corner, High - Corner);
            for (int i = 0; i < Corner * Corner; ++i) {
                const int x = ToInt(corner.x) + i % Corner, y = ToInt(corner.y) + i / Corner;
                taken.Pixels()[4 * (y * Wide + x) + channel] = 255;
            }
        }
        for (auto exif : {lowestFirst, highestFirst}) {
            exif[exif[0] == 'I' ? 18 : 19] = orientation;
            const auto seen = Texture::Decode(add(taken.EncodeJpeg(), exif), "photo");
            ASSERT_TRUE(seen);
            // Orientations 5 to 8 swap the axes, so the upright picture is 32 wide.
            EXPECT_EQ(seen->Width(), orientation > 4 ? High : Wide);
            // Row 8 runs through the middle of both patches, away from edges blurred by JPEG,
            // which is also why 200 is enough below.
            const auto at = [&](int x, int channel) { return seen->Pixels()[4 * (8 * seen->Width() + x) + channel]; };
            EXPECT_GT(at(8, 0), 200) << int{orientation};
            EXPECT_GT(at(seen->Width() - 8, 1), 200) << int{orientation};
        }
    }
    const auto photo = Texture(Wide, High).EncodeJpeg();
    for (std::size_t length = 0; length <= lowestFirst.size(); ++length) {
        // A broken orientation must not cost the picture itself, so decoding has to succeed at
        // every cut, including an empty block.
        EXPECT_TRUE(Texture::Decode(add(photo, Bytes(lowestFirst.begin(), lowestFirst.begin() + length)), "cut"));
        Bytes damaged = lowestFirst;
        // Fills the rest with the largest values: from length 4 on, the directory offset becomes
        // 0xffffffff, far outside the block.
        for (auto i = length; i < damaged.size(); ++i) damaged[i] = 255;
        EXPECT_TRUE(Texture::Decode(add(photo, damaged), "damaged"));
    }
}

}  // namespace
}  // namespace Engine
