#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>

namespace Engine {

class AnimationClip;
class Mesh;
class Skeleton;

/// What a glTF file holds. Files are read once and shared; a missing file or mesh is logged by name and gives a small
/// magenta box, so that the game goes on and the gap is seen.
class Model {
public:
    /// "shelf" is assets/models/shelf.glb.
    static std::shared_ptr<const Model> Load(const std::string& name);
    /// "goods_tshirt/folded": one mesh of a file. Without a slash, the file's first.
    static std::shared_ptr<const Mesh> LoadMesh(std::string_view path);

    std::string name;
    std::map<std::string, std::shared_ptr<const Mesh>, std::less<>> meshes;
    std::shared_ptr<const Mesh> first;  // in the file's own order
    std::map<std::string, std::shared_ptr<const AnimationClip>, std::less<>> clips;
    std::shared_ptr<const Skeleton> skeleton;  // none for things without bones
};

}  // namespace Engine
