/*
 * Builds the templates for litter that can be picked out by its type, and the smoke they name as
 * their smokePrefab. Rubbish() makes all of them on its first call and afterwards hands out
 * references to the same ones. RubbishSmoke() gives the puff alone.
 */
#include "content/town/Rubbish.h"

#include <deque>
#include <string>

#include "content/furniture/Props.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/Material.h"
#include "engine/render/Model.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Effects/ParticleBurst.h"
#include "legacy/Game/Rycle/Trash.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Template;
using Hollwick::TrashType;

struct Kind {
    const char* model;
    TrashType type;
};
// The order of the rows matters: Rubbish() uses the number of a TrashType as the place in this
// list, while the Trash gets the type written in the row. Both must agree, and every type that is
// asked for needs its row.
constexpr Kind Kinds[] = {{"rubbish/bottle", TrashType::Glass},
                          {"rubbish/can", TrashType::Metal},
                          {"rubbish/paper", TrashType::Paper},
                          {"rubbish/cup", TrashType::Plastic}};

const Template Smoke("Rubbish smoke", [](SceneObject& object) {
    auto& puff = object.Add<Trekmont::ParticleBurst>();
    puff.m_Mesh = Engine::Model::LoadMesh("woodland/rock_0");
    puff.m_Material = std::make_shared<Engine::Material>("smoke");
    puff.m_Material->tint = {0.93f, 0.90f, 0.86f, 0.6f};
    puff.m_Size = 0.14f;
    puff.m_Speed = 0.9f;
    puff.m_Gravity = -1;
    puff.m_Duration = 0.2f;
});

}  // namespace

const Template& RubbishSmoke() { return Smoke; }

const Template& Rubbish(TrashType type) {
    static const auto made = [] {
        // A deque grows without moving its elements, so a Template need not be movable.
        std::deque<Template> all;
        for (const auto& [model, kind] : Kinds) {
            all.emplace_back(std::string("Rubbish ") + model, [model, kind](SceneObject& object) {
                AddModel(object, model);
                MakeSolid(object, false);
                object.Add<Engine::Rigidbody>().SetMass(0.2f);
                MakeUsable(object);
                auto& trash = object.Add<Hollwick::Trash>();
                trash.trashType = kind;
                trash.smokePrefab = Smoke;
                trash.SetInteractionText({"General1", "Trash"});
            });
        }
        return all;
    }();
    return made[static_cast<std::size_t>(type)];
}

}  // namespace Velmora
