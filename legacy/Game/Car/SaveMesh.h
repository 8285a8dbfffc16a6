#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Mesh;
struct Colour;
}  // namespace Engine

namespace Hollwick {

/// Writes a model as text, for OpenMesh: its meshes one after the other, each with its vertices, normals, triangles,
/// material and colour.
class SaveMesh : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> model;  // if there is none, it writes a blue cube for testing

    /// Writes the file of that car.
    void SaveCar(int carIndex) const;
    static std::string FileOf(int carIndex);

    static std::string ModelToStr(const Engine::SceneObject& model, std::string_view separator);
    static std::string MeshToStr(const Engine::Mesh& mesh, const Engine::Colour& colour, std::string_view separator);
    static std::string V3ArrToStr(const std::vector<Engine::Vec3>& vectors, std::string_view separator);
    static std::string intArrToStr(std::span<const std::uint32_t> ints);
    static std::string ColourToStr(const Engine::Colour& colour);
};

}  // namespace Hollwick
