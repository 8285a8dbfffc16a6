/*
 * Reads the looks of people from a JSON file the first time one is asked for, and dresses scene
 * objects in them. All looks share one list, and the rest of the program refers to a look by its
 * position there. The three functions that add a person build on one another: plain figure, then
 * collider, then walking. Which movements the figure can make is a separate matter, since the
 * Animator gets only its model here.
 */
#include "content/people/PersonLook.h"

#include <algorithm>
#include <map>
#include <nlohmann/json.hpp>
#include <string>
#include <vector>

#include "content/furniture/GroundShade.h"
#include "engine/animation/Animator.h"
#include "engine/animation/AnimatorStates.h"
#include "engine/core/Random.h"
#include "engine/navigation/NavAgent.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/scene/SceneObject.h"
#include "engine/storage/DataFile.h"
#include "framework/Camera/HidesWhenCameraInside.h"
#include "framework/Movement/Walker.h"

namespace Velmora {
namespace {

using Engine::Colour;
using Engine::Material;

// The model is both what the Animator loads and the first half of each mesh path, as in
// "man/top_shirt".
struct Look {
    struct Part {
        std::string mesh;
        std::shared_ptr<Material> material;
    };
    std::string model;
    std::vector<Part> parts;
};

// A missing "sex", "parts" or part "name" throws out of here, and Book() then drops the whole
// entry and complains. Colours may be left out, for each has a default.
Look ReadLook(const nlohmann::json& entry) {
    const auto colour = [](const nlohmann::json& from, const char* name, const char* otherwise) {
        return Colour::FromHex(from.value(name, otherwise));
    };
    Look look;
    look.model = entry.at("sex");
    for (const auto& part : entry.at("parts")) {
        const std::string name = part.at("name");
        auto material = std::make_shared<Material>(name);
        // Main and second colour belong to the part, while skin and hair come from the whole
        // entry, so that head, hands and hair of one person match.
        material->slots = {colour(part, "main", "#FFFFFF"), colour(part, "second", "#FFFFFF"),
                           colour(entry, "skin", "#E5AF8E"), colour(entry, "hair", "#5B3B2B")};
        look.parts.push_back({look.model + "/" + name, std::move(material)});
    }
    return look;
}

/// For a missing or damaged file: somebody has to live here all the same.
nlohmann::json Everyman() {
    return nlohmann::json::parse(R"({"sex": "man", "parts": [{"name": "head"}, {"name": "hair_quiff"},
        {"name": "top_shirt"}, {"name": "bottom_trousers"}, {"name": "shoes_sneakers"}]})");
}

struct LookBook {
    std::vector<Look> looks;  // anybody's, then those of people known in the town, and of people out for a walk
    int anybodys = 0;
    std::vector<int> strollers;
    // The transparent std::less<> lets LookOf() search with a string_view without making a string
    // first.
    std::map<std::string, int, std::less<>> known;
};

// Read once and constant afterwards, so references and positions taken from it stay valid for as
// long as the program runs.
const LookBook& Book() {
    static const auto book = [] {
        constexpr const char* File = "models/people.json";
        LookBook read;
        const auto people = Engine::DataFile::Load(File);
        const auto add = [&read](const nlohmann::json& entry) {
            try {
                read.looks.push_back(ReadLook(entry));
            } catch (const nlohmann::json::exception& error) {
                Engine::DataFile::Complain(File, "looks", error.what());
            }
        };
        for (const auto& entry : people.value("looks", nlohmann::json::array())) add(entry);
        // LookAt() divides by the number of looks, so the list must never stay empty.
        if (read.looks.empty()) add(Everyman());
        // Counted before the known people and strollers are appended. With 12 ordinary looks this
        // is 12, and a number picked from 0 to 11 can't give a passer-by the lawyer's face.
        read.anybodys = static_cast<int>(read.looks.size());
        const auto known = people.value("known", nlohmann::json::object());
        for (const auto& [who, entry] : known.items()) {
            read.known[who] = static_cast<int>(read.looks.size());
            add(entry);
        }
        for (const auto& entry : people.value("strollers", nlohmann::json::array())) {
            read.strollers.push_back(static_cast<int>(read.looks.size()));
            add(entry);
        }
        return read;
    }();
    return book;
}

// Wraps round instead of failing: with 20 looks in the whole book, 23 gives look 3.
const Look& LookAt(int index) { return Book().looks[static_cast<std::size_t>(index) % Book().looks.size()]; }

}  // namespace

int PersonLookCount() { return Book().anybodys; }

bool IsWomansLook(int look) { return LookAt(look).model == "woman"; }

const std::vector<int>& StrollerLooks() { return Book().strollers; }

// An unknown name gets look 0, the first of the ordinary ones, so the result can't tell whether
// the name was found.
int LookOf(std::string_view who) {
    const auto found = Book().known.find(who);
    return found == Book().known.end() ? 0 : found->second;
}

std::shared_ptr<const Material> TopOf(int look) {
    // Without this, LookAt() would wrap a negative number round to somebody's real look.
    if (look < 0) return nullptr;
    const auto& parts = LookAt(look).parts;
    // Goes by the material's name, which ReadLook() sets to the part's name; a top must therefore
    // be called "top_" something in the data.
    const auto top =
        std::ranges::find_if(parts, [](const auto& part) { return part.material->name.starts_with("top_"); });
    return top == parts.end() ? nullptr : top->material;
}

std::shared_ptr<const Engine::AnimatorStates> ShopperMovements() {
    static const auto states = [] {
        auto made = std::make_shared<Engine::AnimatorStates>();
        made->Add("Idle", "Idle");
        made->Add("Walk", "Walk").While("Walk").SpeedFrom("Pace");
        made->Add("Search", "Search").While("Search");
        // State, clip and trigger share one name, so each reach needs a clip called exactly that.
        for (const auto* take : {"TakeDown", "TakeMid", "TakeUp", "TakeHigh"})
            made->Add(take, take).On(take).Then("Idle");
        return made;
    }();
    return states;
}

std::shared_ptr<const Engine::AnimatorStates> StaffMovements() {
    static const auto states = [] {
        // Works on a copy: the shoppers' states are shared, and must not learn to sit or type.
        auto made = std::make_shared<Engine::AnimatorStates>(*ShopperMovements());
        made->Add("Sit", "Sit").While("Sit");
        made->Add("Type", "Type").While("Type");
        made->Add("Bed", "Idle").While("Bed");  // upright: his place turns him when he lies down
        made->Add("Wave", "Wave").On("Wave").Then("Idle");
        return made;
    }();
    return states;
}

// Each part becomes a child with its own renderer, but its material is the one in the book, shared
// by everybody with that look.
void AddPerson(Engine::SceneObject& object, int index) {
    auto& animator = object.Add<Engine::Animator>();
    const auto& look = LookAt(index);
    animator.model = Engine::Model::Load(look.model);
    for (const auto& part : look.parts) {
        auto& renderer = object.AddChild(part.mesh).Add<Engine::MeshRenderer>();
        renderer.mesh = Engine::Model::LoadMesh(part.mesh);
        renderer.SetSharedMaterial(part.material);
    }
    AddGroundShade(object, {}, {0.42f, 0, 0.34f});
    object.Add<Trekmont::HidesWhenCameraInside>();
}

void AddSolidPerson(Engine::SceneObject& object, int look) {
    AddPerson(object, look);
    object.SetLayer(Engine::Layers::People);
    auto& body = object.Add<Engine::CapsuleCollider>();
    body.SetRadius(0.2f);
    body.SetHeight(1.7f);
    // Half the height, so that the capsule's lower end is at the object's origin, where the feet
    // are.
    body.SetCentre({0, 0.85f, 0});
}

void AddWalkingPerson(Engine::SceneObject& object, int look) {
    AddSolidPerson(object, look);
    // Drawn anew for each person, so people who set out together drift apart.
    object.Add<Engine::NavAgent>().speed = Engine::Random::Range(1.05f, 1.35f);
    object.Add<Trekmont::Walker>();
}

}  // namespace Velmora
