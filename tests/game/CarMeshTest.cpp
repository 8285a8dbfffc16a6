/*
 * Checks that car models survive being written as text by SaveMesh and read back by OpenMesh, and
 * that damaged text does no harm. A small triangle with a known text form serves as the model, and
 * files go through the user data folder. Reading is tested at two levels: StrToModel turns a
 * string into objects directly, while OnClickOpen loads a fixed file and replaces the reader's
 * current model only if the text can be read.
 */
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "engine/storage/Files.h"
#include "legacy/Game/Car/OpenMesh.h"
#include "legacy/Game/Car/SaveMesh.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora {
namespace {

using Engine::Files;
using Engine::MeshRenderer;
using Engine::Vec3;
using Hollwick::OpenMesh;
using Hollwick::SaveMesh;

/// Models converted to text and back.
class CarMeshTest : public GamePlayTest {
protected:
    // Starts from an empty scene, so the tests work only with objects they add themselves.
    void SetUp() override {
        GamePlayTest::SetUp();
        Engine::Scenes::Register("Nothing", [](Engine::Scene&) {});
        Load("Nothing");
    }
    static Engine::SceneObject& Triangle(Engine::SceneObject& parent) {
        auto mesh = std::make_shared<Engine::Mesh>();
        // The coordinates are exact in binary, so they can be written as short decimals and
        // compared as text. Each index is the list's size before the push, which gives 0, 1, 2.
        for (const Vec3 corner : {Vec3(0), Vec3(0.5f, 0, 0), Vec3(0, -1.25f, 0)}) {
            mesh->vertices.emplace_back().position = corner;
            mesh->indices.push_back(static_cast<std::uint32_t>(mesh->indices.size()));
        }
        mesh->Finish();
        auto& object = parent.AddChild("triangle");
        auto& renderer = object.Add<MeshRenderer>();
        renderer.mesh = mesh;
        renderer.OwnMaterial().slots[Engine::Material::Main] = {0, 0.5f, 1, 1};
        return object;
    }
    // Adds a separate reader on each call, so no model is carried over from an earlier one.
    static OpenMesh& Reader() { return Engine::Scenes::Add("reader").Add<OpenMesh>(); }
    // The text of one Triangle. Sections are parted by "m|": corners, normals, two runs of
    // indices, the kind of shape and the colour. Within the first two, entries are parted by "v|"
    // and "n|". Whole parts of a model are joined with "mo|".
    static constexpr const char* Written =
        "0 0 0v|0.5 0 0v|0 -1.25 0m|0 1 0n|0 1 0n|0 1 0m|0 1 2m|0 1 2m|Trianglesm|0 0.5 1 1";
};

TEST_F(CarMeshTest, WritesEachCarToItsFileAndReadsItMirrored) {
    auto& writer = Engine::Scenes::Add("writer").Add<SaveMesh>();
    writer.model = writer.Owner();
    Triangle(writer.Owner());
    Triangle(writer.Owner());
    writer.SaveCar(2);
    const auto text = Files::ReadText(Files::UserData() / "Saves/Car/model.vrex2");
    ASSERT_TRUE(text);
    EXPECT_EQ(*text, std::string(Written).append("mo|").append(Written));

    auto& reader = Reader();
    reader.OnClickOpen();
    EXPECT_FALSE(reader.model) << "there is no file for it yet";
    // The writer numbers its files by car, while the reader opens one fixed file, so the text has
    // to be copied across.
    Files::Replace(Files::UserData() / OpenMesh::File, *text);
    reader.OnClickOpen();
    ASSERT_TRUE(reader.model);
    // Mirroring is done by the scale of the model alone. The corners stay as written, which is why
    // converting it back yields the same text.
    EXPECT_EQ(reader.model->LocalScale(), Vec3(-1, 1, 1));
    EXPECT_EQ(SaveMesh::ModelToStr(*reader.model, "mo|"), *text);
}

TEST_F(CarMeshTest, CubeIsSavedWhenThereIsNoModel) {
    Engine::Scenes::Add("writer").Add<SaveMesh>().SaveCar(0);
    const auto text = Files::ReadText(Files::UserData() / "Saves/Car/model.vrex0");
    ASSERT_TRUE(text);
    const auto& cube = *Reader().StrToModel(*text, "mo|")->Child(0).Get<MeshRenderer>();
    EXPECT_NEAR(glm::distance(cube.mesh->bounds.Size(), Vec3(2)), 0, 0.01f);
    // Six faces of two triangles with three corners each make 36.
    EXPECT_EQ(cube.mesh->indices.size(), 36);
}

TEST_F(CarMeshTest, ReaderAcceptsModelFilesFromOtherDevices) {
    // Three parts, each with its own oddity: decimal commas and only three colour channels, a
    // "Quads" part with just three indices, and a proper quad. The commas must read as 0.5, the
    // short colour becomes all zeros, and the quads give one triangle and two.
    auto& model = *Reader().StrToModel(
        "0,5 0 0v|1 0 0v|1 1,5 0m|m|m|0 1 1 2m|Linesm|1 1 1mo|0 0 0v|1 0 0v|1 1 0m|m|m|0 1 2m|Quadsm|0 0 0 1"
        "mo|0 0 0v|1 0 0v|1 1 0v|0 1 0m|m|m|0 1 2 3m|Quadsm|0 0 0 1",
        "mo|");
    ASSERT_EQ(model.ChildCount(), 3);
    const auto& lines = *model.Child(0).Get<MeshRenderer>();
    EXPECT_EQ(lines.mesh->vertices[0].position.x, 0.5f);
    EXPECT_FALSE(lines.mesh->indices.empty());
    EXPECT_EQ(lines.SharedMaterials()[0]->slots[0], (Engine::Colour{0, 0, 0, 0})) << "a channel is missing";
    EXPECT_EQ(model.Child(1).Get<MeshRenderer>()->mesh->indices.size(), 3);
    EXPECT_EQ(model.Child(2).Get<MeshRenderer>()->mesh->indices.size(), 6) << "two triangles";
}

TEST_F(CarMeshTest, ReaderRejectsInvalidModelFiles) {
    const auto corners = "0 0 0v|1 0 0v|1 1 0m|m|";
    // With three corners, the valid indices are 0 to 2. The cases are an index just past the end,
    // an incomplete triangle, the largest 32-bit number, and a line reaching beyond the corners.
    // The part must still be created, but without indices.
    for (const std::string bad :
         {"m|0 1 3m|Triangles", "m|0 1m|Triangles", "m|0 1 4294967295m|Triangles", "m|0 1 2 7m|Lines"}) {
        auto* model = Reader().StrToModel(corners + bad + "m|1 1 1 1", "mo|");
        ASSERT_TRUE(model) << bad;
        EXPECT_TRUE(model->Child(0).Get<MeshRenderer>()->mesh->indices.empty()) << bad;
    }
    EXPECT_TRUE(Reader().StrToModel("rubbish", "mo|")->Child(0).Get<MeshRenderer>()->mesh->vertices.empty());

    auto& reader = Reader();
    Files::Replace(Files::UserData() / OpenMesh::File, std::string(Written));
    reader.OnClickOpen();
    // Kept to show that a failed load leaves the earlier model in place. The files below fail on a
    // missing coordinate, a letter, a value that is not a number, and a negative index.
    const auto shown = reader.model;
    for (const std::string unreadable :
         {"0 0m|m|m|m|Trianglesm|1 1 1 1", "0 0 xm|m|m|m|Trianglesm|1 1 1 1", "0 0 nanm|m|m|m|Trianglesm|1 1 1 1",
          "0 0 0m|m|m|0 -1 0m|Trianglesm|1 1 1 1"}) {
        Files::Replace(Files::UserData() / OpenMesh::File, unreadable);
        reader.OnClickOpen();
        EXPECT_EQ(reader.model, shown) << unreadable;
    }
}

}  // namespace
}  // namespace Velmora
