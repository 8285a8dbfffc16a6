/*
 * Turns a saved text into a scene object with one child for each mesh record in it. OnClickOpen
 * reads the text and hands it to StrToModel, which cuts it into records. StrToGameObjectMesh cuts
 * each record into six fields, has them parsed and lets Build make the mesh. Lists of numbers that
 * can't be parsed come back as an empty optional, which travels up as false and then as a null
 * pointer, so the old model is only given up for one that was read to its end.
 */
#include "legacy/Game/Car/OpenMesh.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <string>

#include "engine/core/Log.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/storage/Files.h"

namespace Hollwick {

using Engine::Log;
using Engine::Vec3;

namespace {

constexpr Engine::Colour Nothing{0, 0, 0, 0};

// The pieces are views into the text, so they mustn't outlive it. There is one piece more than
// there are separators: an empty text gives one empty piece, and a separator at the end gives an
// empty last one.
std::vector<std::string_view> Split(std::string_view text, std::string_view separator) {
    std::vector<std::string_view> pieces;
    for (;;) {
        const auto end = text.find(separator);
        pieces.push_back(text.substr(0, end));
        if (end == std::string_view::npos) return pieces;
        text.remove_prefix(end + separator.size());
    }
}

/// In some languages the file has commas as decimal points.
std::optional<float> ToFloat(std::string_view text) {
    std::string digits(text);
    std::ranges::replace(digits, ',', '.');
    float number = 0;
    const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), number);
    // The number must fill the whole text: "0,5" becomes 0.5, but "0.5x" and an empty piece give
    // none. The test for finite values is needed because from_chars also accepts "inf" and "nan".
    const bool isWhole = error == std::errc() && end == digits.data() + digits.size();
    return isWhole && std::isfinite(number) ? std::optional(number) : std::nullopt;
}

/// None if any of them is not a number.
std::optional<std::vector<float>> ToFloats(std::string_view text) {
    std::vector<float> numbers;
    // Two spaces in a row, or one at the end, make an empty piece, and the whole list fails with
    // it.
    for (const auto piece : Split(text, " ")) {
        const auto number = ToFloat(piece);
        if (!number) return std::nullopt;
        numbers.push_back(*number);
    }
    return numbers;
}

/// A line has no width and would be invisible: it becomes a narrow strip.
void AddLine(Engine::Mesh& mesh, std::uint32_t from, std::uint32_t to) {
    constexpr Vec3 Wide{0, 0.01f, 0};
    const auto first = static_cast<std::uint32_t>(mesh.vertices.size());
    for (const auto end : {from, to}) {
        // A copy, since push_back may move the vertices and would leave a reference dangling.
        auto other = mesh.vertices[end];
        other.position += Wide;
        mesh.vertices.push_back(other);
    }
    // Two triangles that share the edge from "to" to "first". With two corners and a line from 0
    // to 1, first is 2, the copies are 2 and 3, and the indices are 0 1 2 and 2 1 3.
    mesh.indices.insert(mesh.indices.end(), {from, to, first, first, to, first + 1});
}

/// Splits each quad into two triangles.
std::vector<std::uint32_t> Halve(const std::vector<std::uint32_t>& quads) {
    std::vector<std::uint32_t> triangles;
    // Corners 0 1 2 3 become the triangles 0 1 2 and 0 2 3. Adding 3 to i, rather than subtracting
    // it from the size, keeps an empty list from wrapping round.
    for (std::size_t i = 0; i + 3 < quads.size(); i += 4)
        for (const std::size_t corner : {0, 1, 2, 0, 2, 3}) triangles.push_back(quads[i + corner]);
    return triangles;
}

struct Record {
    std::vector<Vec3> corners, normals;
    std::vector<std::uint32_t> indices;
    bool isLines;
};

std::shared_ptr<Engine::Mesh> Build(const Record& record) {
    auto mesh = std::make_shared<Engine::Mesh>();
    const auto isKnown = [&](auto index) { return index < record.corners.size(); };
    // Has to come before anything uses the indices, since AddLine looks up vertices by them
    // without a test of its own. No indices at all pass this and give a mesh without faces.
    if (record.indices.size() % (record.isLines ? 2 : 3) != 0 || !std::ranges::all_of(record.indices, isKnown)) {
        Log::Warning("A mesh refers to corners that it doesn't have. It stays empty.");
        return mesh;
    }
    for (std::size_t i = 0; i < record.corners.size(); ++i) {
        auto& vertex = mesh->vertices.emplace_back();
        vertex.position = record.corners[i];
        // There may be fewer normals than corners; the remaining vertices keep the normal they
        // start with.
        if (i < record.normals.size()) vertex.normal = record.normals[i];
        vertex.colour = {0.5f, 0.5f, 0.5f, 1};  // neutral: shows the slot's own colour
        vertex.uv = Engine::Vec2(-9);           // outside every picture
        vertex.slot = 1 + Engine::Material::Main;
    }
    if (!record.isLines) mesh->indices = record.indices;
    else
        for (std::size_t i = 0; i < record.indices.size(); i += 2)
            AddLine(*mesh, record.indices[i], record.indices[i + 1]);
    mesh->Finish();
    return mesh;
}

}  // namespace

void OpenMesh::OnClickOpen() {
    const auto& folder = Engine::Files::UserData();
    Log::Debug(folder.string());
    if (!std::filesystem::exists(folder / File)) return;
    const auto text = Engine::Files::ReadText(folder / File);
    auto* opened = text ? StrToModel(*text, "mo|") : nullptr;
    if (!opened) return;
    // The old model goes only now that the new one is complete, so a failed attempt leaves it in
    // place.
    if (model) model->Destroy();
    model = opened;
}

Engine::SceneObject* OpenMesh::StrToModel(std::string_view text, std::string_view separator) {
    auto& root = Owner().AddChild("model");
    for (const auto record : Split(text, separator)) {
        if (StrToGameObjectMesh(root, record, "m|")) continue;
        Log::Warning("The model can't be read.", this);
        // One unreadable record gives up the whole model, including the meshes that were already
        // added.
        root.Destroy();
        return nullptr;
    }
    root.SetLocalScale({-1, 1, 1});
    return &root;
}

bool OpenMesh::StrToGameObjectMesh(Engine::SceneObject& parent, std::string_view record, std::string_view separator) {
    const auto fields = Split(record, separator);
    auto mesh = std::make_shared<Engine::Mesh>();
    auto colour = Nothing;
    // Any other number of fields still counts as success: the record gets an empty mesh in the
    // colour Nothing, and the rest of the model is read. A separator after the last record leads
    // here too.
    if (fields.size() == 6) {
        const auto corners = StrToV3Arr(fields[0], "v|"), normals = StrToV3Arr(fields[1], "n|");
        const auto triangles = StrToIntArr(fields[2]), indices = StrToIntArr(fields[3]);
        // Returns before a child is added, so a failed record leaves nothing of its own under the
        // parent.
        if (!corners || !normals || !triangles || !indices) return false;
        const bool isQuads = fields[4] == "Quads" && indices->size() % 4 == 0;
        mesh = Build({*corners, *normals, isQuads ? Halve(*indices) : *indices, fields[4] == "Lines"});
        colour = StrToColour(fields[5]);
    } else {
        Log::Warning("StrToGameObjectMesh Warning. Number of elements in string array is: " +
                     std::to_string(fields.size()) + ". No mesh found!");
    }
    auto& renderer = parent.AddChild("mesh").Add<Engine::MeshRenderer>();
    renderer.mesh = mesh;
    auto material = std::make_shared<Engine::Material>();
    material->slots[Engine::Material::Main] = colour;
    renderer.SetSharedMaterial(material);
    return true;
}

std::optional<std::vector<Vec3>> OpenMesh::StrToV3Arr(std::string_view text, std::string_view separator) {
    std::vector<Vec3> vectors;
    // An empty list is valid. Split would make one empty piece of it, which would fail as a
    // vector.
    if (text.empty()) return vectors;
    for (const auto piece : Split(text, separator)) {
        const auto numbers = ToFloats(piece);
        const auto count = numbers ? numbers->size() : 0;
        if (count != 3)
            Log::Warning("component count mismatch. Expected 3 components but got " + std::to_string(count));
        // Too many components are only logged: "1 2 3 4" gives (1, 2, 3). "1 2" fails, and so does
        // a piece with something that isn't a number, which counts as 0 components.
        if (count < 3) return std::nullopt;
        vectors.emplace_back((*numbers)[0], (*numbers)[1], (*numbers)[2]);
    }
    return vectors;
}

std::optional<std::vector<std::uint32_t>> OpenMesh::StrToIntArr(std::string_view text) {
    std::vector<std::uint32_t> numbers;
    if (text.empty()) return numbers;  // lines have no triangles
    for (const auto piece : Split(text, " ")) {
        auto& number = numbers.emplace_back();
        const auto* last = piece.data() + piece.size();
        const auto [end, error] = std::from_chars(piece.data(), last, number);
        // The type is unsigned, so "-1" is refused here, as are numbers too large for 32 bits and
        // pieces with anything after the digits.
        if (error != std::errc() || end != last) return std::nullopt;
    }
    return numbers;
}

Engine::Colour OpenMesh::StrToColour(std::string_view text) {
    const auto numbers = ToFloats(text);
    const auto count = numbers ? numbers->size() : 0;
    if (count == 4) return {(*numbers)[0], (*numbers)[1], (*numbers)[2], (*numbers)[3]};
    // A wrong colour doesn't fail the mesh, unlike wrong corners or indices; it just gets Nothing.
    Log::Warning("StrToColour count mismatch. Expected 4 components but got " + std::to_string(count));
    return Nothing;
}

}  // namespace Hollwick
