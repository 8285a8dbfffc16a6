/*
 * Reads a binary glTF file into a Model: a skeleton from the first skin, meshes from the nodes
 * that carry one, and clips from the animations. Read checks the nesting of the JSON, lets
 * tinygltf parse the file and hands the result to a Reader. The Reader's steps must keep their
 * order, since later ones use tables that earlier ones fill. What it finds wrong is thrown as an
 * exception, which Read turns into the caller's problem text.
 */
#include "engine/render/GltfReader.h"

#include <algorithm>
#include <cstring>
#include <glm/gtc/matrix_transform.hpp>
#include <glm/gtc/type_ptr.hpp>
#include <limits>
#include <stdexcept>
#include <string_view>

#include <tiny_gltf.h>

#include "engine/animation/AnimationClip.h"
#include "engine/animation/Skeleton.h"
#include "engine/render/Mesh.h"
#include "engine/storage/JsonNesting.h"

namespace Engine {
namespace {

Vec3 Mirrored(Vec3 v) { return {-v.x, v.y, v.z}; }
// A turn about x looks the same in the mirror, while turns about y and z go the other way round:
// 90 degrees about y become -90.
Quat Mirrored(const Quat& q) { return {q.w, q.x, -q.y, -q.z}; }
// The mirror is its own inverse, so mirroring a product equals multiplying the mirrored factors.
// ToModel relies on this when it mirrors step by step.
Mat4 Mirrored(const Mat4& m) {
    const Mat4 mirror = glm::scale(Mat4(1), Vec3(-1, 1, 1));
    return mirror * m * mirror;
}

/// The element of a glTF list at that index, or an exception that names the list.
template <class T>
const T& At(const std::vector<T>& list, int index, const char* what) {
    if (index < 0 || index >= static_cast<int>(list.size())) {
        throw std::runtime_error(std::string(what) + " is missing");
    }
    return list[index];
}

class Reader {
public:
    Reader(const tinygltf::Model& file, Model& model) : file(file), model(model) {}

    void ReadAll() {
        // Comes first, since Depth and ToModel climb the links it checks and would go round
        // forever in a loop. The skeleton must precede the meshes, which need it to count as
        // skinned and to turn joints into bones.
        FindParents();
        if (!file.skins.empty()) ReadSkeleton(file.skins[0]);
        for (std::size_t i = 0; i < file.nodes.size(); ++i) {
            if (file.nodes[i].mesh >= 0) ReadMesh(static_cast<int>(i));
        }
        for (const auto& [name, mesh] : made) {
            // Waits until the nodes are read, because a far mesh may come later in the file than
            // its near one. "lamp" finds "lamp_far", and both go into the model under their own
            // names.
            if (const auto far = made.find(name + "_far"); far != made.end()) mesh->farMesh = far->second;
            model.meshes.emplace(name, mesh);
        }
        // Without a skin boneOfNode is empty, and ReadClip indexes it.
        if (!model.skeleton) return;
        for (const auto& animation : file.animations) ReadClip(animation);
    }

private:
    /// Numbers of any glTF type as floats, `width` per row; missing ones stay 0.
    std::vector<float> Numbers(int accessorIndex, int width) const {
        const auto& accessor = At(file.accessors, accessorIndex, "an accessor");
        if (accessor.sparse.isSparse) throw std::runtime_error("sparse accessors aren't supported");
        const auto& view = At(file.bufferViews, accessor.bufferView, "a buffer view");
        const auto& buffer = At(file.buffers, view.buffer, "a buffer");
        const int size = tinygltf::GetComponentSizeInBytes(static_cast<std::uint32_t>(accessor.componentType));
        const int components = tinygltf::GetNumComponentsInType(static_cast<std::uint32_t>(accessor.type));
        const int stride = accessor.ByteStride(view);
        if (size <= 0 || components <= 0 || stride < size * components) {
            throw std::runtime_error("an accessor makes no sense");
        }
        const std::size_t start = view.byteOffset + accessor.byteOffset;
        const std::size_t held = buffer.data.size();
        // Dividing what is held, instead of multiplying count by stride, keeps a huge count from
        // overflowing. The last row needs just its own bytes, not a full stride: ten rows of three
        // floats with stride 16 take 9 * 16 + 12 = 156 bytes. With 155 left, (155 - 12) / 16 gives
        // 8, less than 9, and it throws.
        if (start > held ||
            (accessor.count > 0 && (held - start < std::size_t(size) * components ||
                                    (held - start - size * components) / stride < accessor.count - 1))) {
            throw std::runtime_error("an accessor reaches beyond the file");
        }
        std::vector<float> numbers(accessor.count * width);
        for (std::size_t row = 0; row < accessor.count; ++row) {
            for (int i = 0; i < std::min(width, components); ++i) {
                numbers[row * width + i] =
                    Number(&buffer.data[start + row * stride + i * size], accessor.componentType, accessor.normalized);
            }
        }
        return numbers;
    }

    template <class T>
    static float Number(const unsigned char* bytes, bool normalized) {
        T value;
        std::memcpy(&value, bytes, sizeof(T));
        const auto number = static_cast<float>(value);
        // The smallest signed value lies just beyond -1: -128 / 127 is about -1.008 and is raised
        // to -1.
        return normalized ? std::max(number / static_cast<float>(std::numeric_limits<T>::max()), -1.0f) : number;
    }
    static float Number(const unsigned char* bytes, int type, bool normalized) {
        switch (type) {
            case TINYGLTF_COMPONENT_TYPE_BYTE: return Number<std::int8_t>(bytes, normalized);
            case TINYGLTF_COMPONENT_TYPE_UNSIGNED_BYTE: return Number<std::uint8_t>(bytes, normalized);
            case TINYGLTF_COMPONENT_TYPE_SHORT: return Number<std::int16_t>(bytes, normalized);
            case TINYGLTF_COMPONENT_TYPE_UNSIGNED_SHORT: return Number<std::uint16_t>(bytes, normalized);
            case TINYGLTF_COMPONENT_TYPE_UNSIGNED_INT: return Number<std::uint32_t>(bytes, normalized);
            case TINYGLTF_COMPONENT_TYPE_FLOAT: return Number<float>(bytes, false);
            default: throw std::runtime_error("a number type is unknown");
        }
    }

    // An accessor of -1 throws in Numbers, which is why a triangle part must have a POSITION.
    std::vector<Vec3> Vectors(int accessor) const {
        const auto numbers = Numbers(accessor, 3);
        std::vector<Vec3> vectors(numbers.size() / 3);
        for (std::size_t i = 0; i < vectors.size(); ++i) vectors[i] = Mirrored(glm::make_vec3(&numbers[i * 3]));
        return vectors;
    }

    // --- places -----------------------------------------------------------------------------------------------

    void FindParents() {
        parents.assign(file.nodes.size(), -1);
        for (std::size_t i = 0; i < file.nodes.size(); ++i) {
            for (const int child : file.nodes[i].children) {
                At(file.nodes, child, "a node");
                // Only earlier or unparented nodes may be ancestors, or the walk upwards could go in circles.
                if (parents[child] >= 0 || IsAbove(child, static_cast<int>(i))) {
                    // If node 0 lists 1 as its child and node 1 lists 0, the second link ends
                    // here, because 0 is already above 1. So does a node with two parents or one
                    // that lists itself.
                    throw std::runtime_error("its nodes form no tree");
                }
                parents[child] = static_cast<int>(i);
            }
        }
    }
    bool IsAbove(int ancestor, int node) const {
        for (; node >= 0; node = parents[node]) {
            if (node == ancestor) return true;
        }
        return false;
    }

    static BonePose PoseOf(const tinygltf::Node& node) {
        BonePose pose;
        if (node.translation.size() == 3) pose.position = Mirrored(Vec3(glm::make_vec3(node.translation.data())));
        if (node.rotation.size() == 4) {
            const auto& r = node.rotation;
            pose.rotation = Mirrored(Quat(glm::dquat(r[3], r[0], r[1], r[2])));
        }
        return pose;
    }

    Mat4 ToModel(int node) const {
        Mat4 whole(1);
        for (; node >= 0; node = parents[node]) {
            const auto& step = file.nodes[node];
            Mat4 local(1);
            if (step.matrix.size() == 16) {
                local = Mirrored(Mat4(glm::make_mat4(step.matrix.data())));
            } else {
                const BonePose pose = PoseOf(step);
                local = PoseMatrix(pose.position, pose.rotation);
                // Scale multiplies on the right, so it acts before the turn and the move.
                // Mirroring x wouldn't change it.
                if (step.scale.size() == 3) local = glm::scale(local, Vec3(glm::make_vec3(step.scale.data())));
            }
            // Parents go on the left, so the node's own step acts first and the root's last.
            whole = local * whole;
        }
        return whole;
    }

    // --- bones ------------------------------------------------------------------------------------------------

    void ReadSkeleton(const tinygltf::Skin& skin) {
        // A bone's number must fit the one byte that a vertex has for it.
        if (skin.joints.size() > 255) throw std::runtime_error("it has too many bones");
        const auto matrices = Numbers(skin.inverseBindMatrices, 16);
        if (matrices.size() < skin.joints.size() * 16) throw std::runtime_error("bones lack their matrices");
        auto skeleton = std::make_shared<Skeleton>();
        boneOfNode.assign(file.nodes.size(), -1);
        boneOfJoint.assign(skin.joints.size(), 0);
        // Parents come before their children, whatever order the file has.
        std::vector<std::size_t> order(skin.joints.size());
        for (std::size_t i = 0; i < order.size(); ++i) {
            At(file.nodes, skin.joints[i], "a bone");
            order[i] = i;
        }
        // Joints "hand", "arm", with the hand below the arm, give the order 1, 0: the arm becomes
        // bone 0, the hand bone 1, and boneOfJoint holds 1, 0.
        std::stable_sort(order.begin(), order.end(),
                         [&](auto a, auto b) { return Depth(skin.joints[a]) < Depth(skin.joints[b]); });
        for (const auto joint : order) {
            const int node = skin.joints[joint];
            const int parent = parents[node];
            Skeleton::Bone bone;
            bone.name = file.nodes[node].name;
            // The order has already filled in a parent that is a joint. Any other parent has -1
            // there, which makes this bone a root.
            bone.parent = parent >= 0 ? boneOfNode[parent] : -1;
            bone.rest = PoseOf(file.nodes[node]);
            // The matrices follow the file's joint order, not the new bone order.
            bone.toBone = Mirrored(Mat4(glm::make_mat4(&matrices[joint * 16])));
            boneOfNode[node] = boneOfJoint[joint] = static_cast<int>(skeleton->bones.size());
            skeleton->bones.push_back(std::move(bone));
        }
        model.skeleton = std::move(skeleton);
    }
    int Depth(int node) const {
        int depth = 0;
        while ((node = parents[node]) >= 0) ++depth;
        return depth;
    }

    // Makes one track for each channel that moves or turns a bone and skips the others, such as
    // scale. A clip may end up without tracks, and a later clip replaces an earlier one of the
    // same name.
    void ReadClip(const tinygltf::Animation& animation) {
        auto clip = std::make_shared<AnimationClip>();
        clip->name = animation.name;
        for (const auto& channel : animation.channels) {
            const bool turns = channel.target_path == "rotation";
            if (!turns && channel.target_path != "translation") continue;
            At(file.nodes, channel.target_node, "an animated node");
            const int bone = boneOfNode[channel.target_node];
            if (bone < 0) continue;
            const auto& sampler = At(animation.samplers, channel.sampler, "an animation's sampler");
            // A spline stores two tangents beside each value, so its numbers wouldn't match the
            // times one to one.
            if (sampler.interpolation == "CUBICSPLINE") {
                throw std::runtime_error("clip " + clip->name + " uses cubic splines");
            }
            AnimationClip::Track track;
            track.bone = bone;
            track.times = Numbers(sampler.input, 1);
            if (turns) {
                const auto numbers = Numbers(sampler.output, 4);
                for (std::size_t i = 0; i + 3 < numbers.size(); i += 4) {
                    track.rotations.push_back(
                        Mirrored(Quat(numbers[i + 3], numbers[i], numbers[i + 1], numbers[i + 2])));
                }
            } else {
                track.positions = Vectors(sampler.output);
            }
            // A track fills one of the two lists and leaves the other empty, so the larger size is
            // the number of keys. The test for no times also guards back() below.
            if (track.times.empty() || track.times.size() != std::max(track.positions.size(), track.rotations.size())) {
                throw std::runtime_error("clip " + clip->name + " lacks keys");
            }
            clip->length = std::max(clip->length, track.times.back());
            clip->tracks.push_back(std::move(track));
        }
        model.clips[clip->name] = std::move(clip);
    }

    // --- meshes -----------------------------------------------------------------------------------------------

    void ReadMesh(int nodeIndex) {
        const auto& node = file.nodes[nodeIndex];
        const auto& source = At(file.meshes, node.mesh, "a mesh");
        auto mesh = std::make_shared<Mesh>();
        mesh->name = node.name;
        mesh->skinned = node.skin >= 0 && model.skeleton;
        // Must precede ReadPart, since ReadShapes compares each part with the number of shapes set
        // here.
        ReadShapeNames(source, *mesh);
        for (const auto& primitive : source.primitives) ReadPart(primitive, *mesh);
        // A skinned mesh follows its bones, and glTF ignores the transform of its node. Other
        // meshes get theirs worked into the vertices.
        if (!mesh->skinned) Place(*mesh, ToModel(nodeIndex));
        mesh->Finish();
        if (!model.first) model.first = mesh;
        made[mesh->name] = std::move(mesh);
    }

    static void ReadShapeNames(const tinygltf::Mesh& source, Mesh& mesh) {
        const auto count = source.primitives.empty() ? 0 : source.primitives[0].targets.size();
        mesh.blendShapes.resize(count);
        if (!source.extras.Has("targetNames")) return;
        const auto& names = source.extras.Get("targetNames");
        for (std::size_t i = 0; i < count && i < names.ArrayLen(); ++i) {
            const auto& name = names.Get(static_cast<int>(i));
            if (name.IsString()) mesh.blendShapes[i].name = name.Get<std::string>();
        }
    }

    static void Place(Mesh& mesh, const Mat4& matrix) {
        if (matrix == Mat4(1)) return;
        const glm::mat3 turn(matrix);
        // Normals need the inverse transpose to stay upright on a stretched surface. Stretching x
        // by 2 turns the edge (1, -1, 0) into (2, -1, 0) and the normal (1, 1, 0) into (0.5, 1,
        // 0), before its length is set to 1. They are still at right angles: 2 * 0.5 - 1 * 1 = 0.
        const glm::mat3 normals = glm::transpose(glm::inverse(turn));
        for (auto& vertex : mesh.vertices) {
            vertex.position = Vec3(matrix * Vec4(vertex.position, 1));
            vertex.normal = Normalized(normals * vertex.normal);
        }
        for (auto& shape : mesh.blendShapes) {
            // Shapes hold offsets from the vertices, so the matrix's move must not be added to
            // them.
            for (auto& position : shape.positions) position = turn * position;
            for (auto& normal : shape.normals) normal = turn * normal;
        }
    }

    Shading ShadingOf(int material) const {
        if (material < 0) return Shading::Solid;
        const auto& name = At(file.materials, material, "a material").name;
        // Blender numbers materials of the same name: "velmora_glow.001".
        const auto is = [&](const char* kind) { return name.rfind(std::string("velmora_") + kind, 0) == 0; };
        return is("shell")   ? Shading::Shell
               : is("glow")  ? Shading::Glow
               : is("glass") ? Shading::Glass
               : is("halo")  ? Shading::Halo
                             : Shading::Solid;
    }

    void ReadPart(const tinygltf::Primitive& primitive, Mesh& mesh) {
        // -1 is a mode left unset, for which glTF means triangles. Other kinds, such as lines, are
        // skipped without an error.
        if (primitive.mode != TINYGLTF_MODE_TRIANGLES && primitive.mode != -1) return;
        const auto firstVertex = static_cast<std::uint32_t>(mesh.vertices.size());
        const auto attribute = [&](const char* name) {
            const auto found = primitive.attributes.find(name);
            return found == primitive.attributes.end() ? -1 : found->second;
        };
        const auto positions = Vectors(attribute("POSITION"));
        const auto count = positions.size();
        mesh.vertices.resize(firstVertex + count);
        auto* vertices = mesh.vertices.data() + firstVertex;
        for (std::size_t i = 0; i < count; ++i) {
            vertices[i].position = positions[i];
            vertices[i].weights[0] = 255;  // of the first bone, unless the file says otherwise
        }

        // Copies one optional attribute; without it the vertices keep what they have. The length
        // test catches an attribute whose number of elements differs from that of POSITION.
        const auto fill = [&](const char* name, int width, auto&& set) {
            const int accessor = attribute(name);
            if (accessor < 0) return;
            const auto numbers = Numbers(accessor, width);
            if (numbers.size() != count * width) throw std::runtime_error(std::string(name) + " has the wrong length");
            for (std::size_t i = 0; i < count; ++i) set(vertices[i], &numbers[i * width]);
        };
        fill("NORMAL", 3, [](Vertex& v, const float* n) { v.normal = Mirrored(glm::make_vec3(n)); });
        fill("COLOR_0", 4, [](Vertex& v, const float* c) { v.colour = glm::make_vec4(c); });
        fill("TEXCOORD_0", 2, [](Vertex& v, const float* uv) { v.uv = glm::make_vec2(uv); });
        // The slot travels in the first coordinate: 2.9 becomes 3, and 7 is cut to 4.
        fill("TEXCOORD_1", 2, [](Vertex& v, const float* uv) { v.slot = std::clamp(std::round(uv[0]), 0.0f, 4.0f); });
        if (mesh.skinned) {
            fill("JOINTS_0", 4, [this](Vertex& v, const float* joints) {
                for (int i = 0; i < 4; ++i) {
                    // The file numbers joints in the skin's order, the skeleton in sorted order.
                    // All four are looked up, so even a joint with weight 0 must exist.
                    v.joints[i] = static_cast<std::uint8_t>(At(boneOfJoint, ToInt(joints[i]), "a joint"));
                }
            });
            fill("WEIGHTS_0", 4, [](Vertex& v, const float* weights) { SetWeights(v, weights); });
        }

        const auto firstIndex = static_cast<std::uint32_t>(mesh.indices.size());
        ReadIndices(primitive, count, firstVertex, mesh.indices);
        mesh.parts.push_back(
            {ShadingOf(primitive.material), firstIndex, static_cast<std::uint32_t>(mesh.indices.size()) - firstIndex});
        ReadShapes(primitive, mesh);
    }

    /// In 255ths that add up to exactly 255: a person must not shrink by rounding.
    static void SetWeights(Vertex& vertex, const float* weights) {
        // Dividing by the sum accepts weights that don't add up to 1. What is left over goes to
        // the heaviest: 0.5 and 0.5 end as 128 and 127. If all are 0, the first gets the full 255.
        const float sum = weights[0] + weights[1] + weights[2] + weights[3];
        int left = 255, heaviest = 0;
        for (int i = 0; i < 4; ++i) {
            vertex.weights[i] =
                static_cast<std::uint8_t>(sum > 0 ? std::clamp(ToInt(weights[i] / sum * 255), 0, left) : 0);
            left -= vertex.weights[i];
            if (vertex.weights[i] > vertex.weights[heaviest]) heaviest = i;
        }
        vertex.weights[heaviest] = static_cast<std::uint8_t>(vertex.weights[heaviest] + left);
    }

    /// Mirroring turned the triangles inside out; swapping two corners turns them back.
    void ReadIndices(const tinygltf::Primitive& primitive, std::size_t count, std::uint32_t firstVertex,
                     std::vector<std::uint32_t>& indices) const {
        // Without an index list the vertices form triangles in their own order: 0, 1, 2, then 3,
        // 4, 5.
        std::vector<std::uint32_t> own(count);
        for (std::size_t i = 0; i < count; ++i) own[i] = static_cast<std::uint32_t>(i);
        if (primitive.indices >= 0) {
            // Floats hold the indices exactly up to 2^24 vertices.
            const auto numbers = Numbers(primitive.indices, 1);
            own.resize(numbers.size());
            std::transform(numbers.begin(), numbers.end(), own.begin(),
                           [](float n) { return static_cast<std::uint32_t>(ToInt(n)); });
        }
        for (std::size_t i = 0; i + 2 < own.size(); i += 3) {
            // With firstVertex 100, corners 4, 5, 6 become 104, 106, 105. The check comes before
            // the shift, so a part can't refer to another part's vertices.
            for (const auto index : {own[i], own[i + 2], own[i + 1]}) {
                if (index >= count) throw std::runtime_error("a triangle refers to a missing vertex");
                indices.push_back(firstVertex + index);
            }
        }
    }

    void ReadShapes(const tinygltf::Primitive& primitive, Mesh& mesh) const {
        // The loop below indexes this part's targets by the mesh's shapes, so their numbers must
        // agree.
        if (primitive.targets.size() != mesh.blendShapes.size()) {
            throw std::runtime_error("blend shapes differ between parts");
        }
        for (std::size_t i = 0; i < mesh.blendShapes.size(); ++i) {
            const auto add = [&](const char* name, std::vector<Vec3>& to) {
                const auto found = primitive.targets[i].find(name);
                if (found != primitive.targets[i].end()) {
                    const auto moves = Vectors(found->second);
                    to.insert(to.end(), moves.begin(), moves.end());
                }
                // Entry i of a shape belongs to vertex i of the mesh, so gaps are filled with zero
                // offsets. After parts of 100 and 50 vertices the list has 150 entries; if the
                // second part brings no normals, entries 100 to 149 are 0.
                to.resize(mesh.vertices.size());
            };
            add("POSITION", mesh.blendShapes[i].positions);
            add("NORMAL", mesh.blendShapes[i].normals);
        }
    }

    const tinygltf::Model& file;
    Model& model;
    std::vector<int> parents;
    // By node number, with -1 for a node that is no bone.
    std::vector<int> boneOfNode;
    // Leads from the joint numbers in the file's vertices to bone numbers.
    std::vector<int> boneOfJoint;
    std::map<std::string, std::shared_ptr<Mesh>> made;
};

/// The part of the file that the parser reads by recursion.
std::string_view JsonOf(const std::vector<std::uint8_t>& file) {
    constexpr std::size_t Begin = 20;  // after the headers of the file and of this part
    const auto* bytes = reinterpret_cast<const char*>(file.data());
    std::uint32_t size = 0;
    if (file.size() < Begin) return {};
    // Bytes 12 to 15 hold the length of the JSON. substr cuts a length that claims too much: 5000
    // in a file of 100 bytes gives a view of 80.
    std::memcpy(&size, bytes + 12, sizeof(size));
    return std::string_view(bytes + Begin, file.size() - Begin).substr(0, size);
}

}  // namespace

std::shared_ptr<Model> GltfReader::Read(const std::vector<std::uint8_t>& file, const std::string& name,
                                        std::string& problem) {
    // Must come before the parser: running out of stack is no exception that the catch below could
    // turn into a problem text.
    if (JsonNesting::IsTooDeep(JsonOf(file))) {
        problem = "it is too deeply nested";
        return nullptr;
    }
    try {
        tinygltf::TinyGLTF parser;
        tinygltf::Model parsed;
        std::string warning;
        // Pictures are chosen by the game's materials, not by the model.
        parser.SetImageLoader([](auto...) { return true; }, nullptr);
        if (!parser.LoadBinaryFromMemory(&parsed, &problem, &warning, file.data(),
                                         static_cast<unsigned>(file.size()))) {
            std::replace(problem.begin(), problem.end(), '\n', ' ');
            return nullptr;
        }
        auto model = std::make_shared<Model>();
        model->name = name;
        // Throws at the first thing it can't accept; the half-filled model is then dropped.
        Reader(parsed, *model).ReadAll();
        // Clips alone are enough, so a file may hold just a skeleton and its animations.
        if (!model->meshes.empty() || !model->clips.empty()) return model;
        problem = "it holds no mesh";
    } catch (const std::exception& error) {
        problem = error.what();
    }
    return nullptr;
}

}  // namespace Engine
