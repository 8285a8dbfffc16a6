/*
 * Turns a model's name into shared meshes and clips, with a magenta box in place of what can't be
 * read. Model::Load asks a cache and gives it ReadOrStandIn to fill a gap; that calls Read, which
 * parses the glb and then lays the notes from people.json over its clips. LoadMesh goes through
 * Load as well and then picks one mesh by the part after the slash.
 */
#include "engine/render/Model.h"

#include <nlohmann/json.hpp>

#include "engine/animation/AnimationClip.h"
#include "engine/core/Log.h"
#include "engine/render/GltfReader.h"
#include "engine/render/Mesh.h"
#include "engine/scene/AssetCache.h"
#include "engine/storage/DataFile.h"
#include "engine/storage/Files.h"

namespace Engine {
namespace {

/// Stands in for whatever is missing.
std::shared_ptr<const Mesh> MagentaBox() {
    static const auto box = [] {
        auto mesh = std::make_shared<Mesh>();
        mesh->name = "missing";
        for (int side = 0; side < 6; ++side) {
            const int axis = side / 2;
            const float sign = side % 2 ? 1.0f : -1.0f;
            Vec3 normal(0), across(0), up(0);
            normal[axis] = sign;
            // Turning this with the sign keeps the corners counter-clockwise from outside: for
            // side 0, across is -y and up is z, and their cross product is -x, the normal.
            across[(axis + 1) % 3] = sign;
            up[(axis + 2) % 3] = 1;
            const auto first = static_cast<std::uint32_t>(mesh->vertices.size());
            for (const Vec2 corner : {Vec2(-1, -1), Vec2(1, -1), Vec2(1, 1), Vec2(-1, 1)}) {
                Vertex vertex;
                // Half a side is 0.15 and the middle is raised by as much, so the box is 0.3 wide
                // and stands on the origin.
                vertex.position = (normal + across * corner.x + up * corner.y) * 0.15f + Vec3(0, 0.15f, 0);
                vertex.normal = normal;
                vertex.colour = {1, 0, 1, 1};
                mesh->vertices.push_back(vertex);
            }
            for (const auto i : {0, 1, 2, 0, 2, 3}) mesh->indices.push_back(first + i);
        }
        mesh->Finish();
        return mesh;
    }();
    return box;
}

/// A clip's movement comes from the model's file; whether it loops, its walking speed and its events come from here.
void ReadClipNotes(Model& model, const nlohmann::json& clips) {
    // "speedWoman" is for woman.glb, whose legs are shorter.
    std::string ownSpeed = "speed" + model.name;
    ownSpeed[5] = static_cast<char>(std::toupper(static_cast<unsigned char>(ownSpeed[5])));
    for (const auto& [name, note] : clips.items()) {
        const auto found = model.clips.find(name);
        if (found == model.clips.end()) continue;
        // The map holds const clips, so the notes go into a copy that replaces the entry only once
        // complete. If a note throws, that clip stays as it was.
        auto clip = std::make_shared<AnimationClip>(*found->second);
        clip->loop = note.value("loop", false);
        // The model's own speed wins, then the common one, then 0.
        clip->speed = note.value(ownSpeed, note.value("speed", 0.0f));
        for (const auto& event : note.value("events", nlohmann::json::array())) {
            clip->events.push_back({event.at("time").get<float>(), event.at("name").get<std::string>()});
        }
        found->second = std::move(clip);
    }
}

std::shared_ptr<Model> Read(const std::string& name, std::string& problem) {
    const auto file = Files::Read(Files::Assets() / "models" / (name + ".glb"));
    if (!file) {
        problem = "there is no such file";
        return nullptr;
    }
    auto model = GltfReader::Read(*file, name, problem);
    if (!model || model->clips.empty()) return model;
    constexpr const char* Notes = "models/people.json";
    try {
        ReadClipNotes(*model, DataFile::Load(Notes).value("clips", nlohmann::json::object()));
    } catch (const nlohmann::json::exception& error) {
        // Bad notes aren't fatal: the model is still returned, and clips handled before the error
        // keep their notes.
        DataFile::Complain(Notes, "clips", error.what());
    }
    return model;
}

std::shared_ptr<const Model> ReadOrStandIn(const std::string& name) {
    std::string problem;
    if (auto model = Read(name, problem)) return model;
    Log::Error("models/" + name + ".glb: " + problem);
    auto standIn = std::make_shared<Model>();
    standIn->name = name;
    standIn->first = MagentaBox();
    standIn->meshes.emplace(name, standIn->first);
    return standIn;
}

}  // namespace

std::shared_ptr<const Model> Model::Load(const std::string& name) {
    // Never deleted, so it outlasts other statics while the program shuts down.
    static auto* loaded = new AssetCache<Model>;
    return loaded->Get(name, [&name] { return ReadOrStandIn(name); });
}

std::shared_ptr<const Mesh> Model::LoadMesh(std::string_view path) {
    const auto slash = path.find('/');
    const auto model = Load(std::string(path.substr(0, slash)));
    // Without a slash, the substr above took the whole path as the model's name. A file without
    // meshes has no first one.
    if (slash == std::string_view::npos) return model->first ? model->first : MagentaBox();
    const auto found = model->meshes.find(path.substr(slash + 1));
    if (found != model->meshes.end()) return found->second;
    // The stand-in of a broken file was reported already.
    static std::map<std::string, bool, std::less<>> reported;
    // emplace succeeds only the first time, so a path that is asked for again and again is logged
    // once.
    if (reported.emplace(path, true).second) Log::Error("there is no mesh " + std::string(path));
    return MagentaBox();
}

}  // namespace Engine
