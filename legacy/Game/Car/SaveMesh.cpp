/*
 * Flattens meshes into one string and stores it as one file for each car. SaveCar takes either the
 * assigned model or a built-in cube; ModelToStr turns each renderer below the model into a
 * MeshToStr record, which is put together from the vector, integer and colour writers. They all go
 * through Join, which puts separators only between items. The separators differ by level: "mo|"
 * between meshes, "m|" between fields, "v|" or "n|" between vectors, and a space between numbers.
 */
#include "legacy/Game/Car/SaveMesh.h"

#include <charconv>

#include "engine/core/Log.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/storage/Files.h"

namespace Hollwick {
namespace {

/// As short as possible without losing precision, and with a decimal point in every language.
template <class Number>
void Append(std::string& text, Number number) {
    char digits[32];
    // to_chars writes no terminating zero, so the returned pointer marks where the digits end. 32
    // characters hold any float in its shortest form and any 32-bit integer.
    text.append(digits, std::to_chars(digits, std::end(digits), number).ptr);
}

template <class List, class Write>
std::string Join(const List& list, std::string_view separator, Write&& write) {
    std::string text;
    for (const auto& item : list) {
        // Compares addresses, not values, so an item equal to the first still gets its separator:
        // three equal normals give two. An empty list gives an empty string.
        if (&item != &*std::begin(list)) text += separator;
        write(text, item);
    }
    return text;
}

/// Two metres wide, with four vertices of its own for each side.
std::shared_ptr<const Engine::Mesh> SampleCube() {
    // Three sides share the corner that uses these, and all three must use the same values, or a
    // gap opens between them.
    constexpr float Hair = 0.999999f, Beyond = 1.000001f;
    constexpr Engine::Vec3 Corners[] = {
        {-1, 1, -1},  {1, -1, -1},        {-1, -1, -1},       {1, 1, -1},          // behind
        {1, -1, 1},   {1, 1, -1},         {1, 1, 1},          {1, -1, -1},         // to the right
        {-1, -1, 1},  {1, -1, 1},         {-Hair, 1, Beyond}, {1, 1, 1},           // ahead
        {-1, -1, -1}, {-1, -1, 1},        {-1, 1, -1},        {-Hair, 1, Beyond},  // to the left
        {-1, 1, -1},  {-Hair, 1, Beyond}, {1, 1, -1},         {1, 1, 1},           // above
        {-1, -1, -1}, {1, -1, 1},         {-1, -1, 1},        {1, -1, -1}};        // below
    constexpr Engine::Vec3 Normals[] = {{0, 0, -1}, {1, 0, 0}, {0, 0, 1}, {-1, 0, 0}, {0, 1, 0}, {0, -1, 0}};
    auto cube = std::make_shared<Engine::Mesh>();
    for (std::size_t i = 0; i < std::size(Corners); ++i) {
        auto& vertex = cube->vertices.emplace_back();
        vertex.position = Corners[i];
        // The corners come in fours, in the order of Normals: vertex 13 gets normal 13 / 4 = 3,
        // the one to the left.
        vertex.normal = Normals[i / 4];
    }
    cube->indices = {0,  1,  2,  0,  3,  1,  4,  5,  6,  4,  7,  5,  8,  9,  10, 10, 9,  11,
                     12, 13, 14, 14, 13, 15, 16, 17, 18, 18, 17, 19, 20, 21, 22, 20, 23, 21};
    return cube;
}

}  // namespace

// The index comes after the extension: car 3 is kept in "Saves/Car/model.vrex3", below the folder
// that SaveCar puts in front.
std::string SaveMesh::FileOf(int carIndex) { return "Saves/Car/model.vrex" + std::to_string(carIndex); }

void SaveMesh::SaveCar(int carIndex) const {
    constexpr Engine::Colour Blue{0, 0.5334923f, 1, 1};
    const auto& folder = Engine::Files::UserData();
    Engine::Files::Replace(folder / FileOf(carIndex),
                           model ? ModelToStr(*model, "mo|") : MeshToStr(*SampleCube(), Blue, "m|"));
    Engine::Log::Debug(folder.string());
}

std::string SaveMesh::ModelToStr(const Engine::SceneObject& model, std::string_view separator) {
    return Join(model.GetAllInChildren<Engine::MeshRenderer>(), separator, [](std::string& text, const auto* shown) {
        const auto& materials = shown->SharedMaterials();
        // There may be no materials, or an empty first one. A default colour then stands in, so
        // that the record keeps all its fields.
        const bool isPainted = !materials.empty() && materials[0];
        text +=
            MeshToStr(*shown->mesh, isPainted ? materials[0]->slots[Engine::Material::Main] : Engine::Colour(), "m|");
    });
}

std::string SaveMesh::MeshToStr(const Engine::Mesh& mesh, const Engine::Colour& colour, std::string_view separator) {
    std::vector<Engine::Vec3> corners, normals;
    for (const auto& vertex : mesh.vertices) {
        corners.push_back(vertex.position);
        normals.push_back(vertex.normal);
    }
    const std::span all(mesh.indices);
    // Without parts, the whole index list counts as the first one, and the fourth field repeats
    // the third. A part with firstIndex 6 and indexCount 3 gives the indices 6 to 8.
    const auto first = mesh.parts.empty() ? all : all.subspan(mesh.parts[0].firstIndex, mesh.parts[0].indexCount);
    // Fields carry no names, so their order is part of the format. A mesh without vertices leaves
    // its fields empty, but the separators between them remain.
    const std::string fields[] = {
        V3ArrToStr(corners, "v|"), V3ArrToStr(normals, "n|"), intArrToStr(all), intArrToStr(first), "Triangles",
        ColourToStr(colour)};
    return Join(fields, separator, [](std::string& text, const std::string& field) { text += field; });
}

std::string SaveMesh::V3ArrToStr(const std::vector<Engine::Vec3>& vectors, std::string_view separator) {
    return Join(vectors, separator, [](std::string& text, Engine::Vec3 vector) {
        Append(text, vector.x);
        // The addition returns the text itself, so the space goes in before the number: (1, 0, -1)
        // becomes "1 0 -1".
        Append(text += ' ', vector.y);
        Append(text += ' ', vector.z);
    });
}

std::string SaveMesh::intArrToStr(std::span<const std::uint32_t> ints) {
    return Join(ints, " ", [](std::string& text, std::uint32_t number) { Append(text, number); });
}

std::string SaveMesh::ColourToStr(const Engine::Colour& colour) {
    const float channels[] = {colour.r, colour.g, colour.b, colour.a};
    return Join(channels, " ", [](std::string& text, float channel) { Append(text, channel); });
}

}  // namespace Hollwick
