#include "content/camp/held/Held.h"
#include "content/parts/HeldParts.h"
#include "engine/scene/SceneObject.h"
#include "framework/Events/TMQEventHandler.h"
#include "framework/Wieldables/VisualCarriablesHandler.h"
#include "framework/Wieldables/Wieldable.h"

namespace Velmora::Held {

using namespace HeldParts;

const Engine::Template Logs("Held logs", [](Engine::SceneObject& item) {
    item.Add<Trekmont::TMQEventHandler>().Declare({"On Equip", "On Holster"});
    item.Add<Trekmont::WieldableSystem::Wieldable>().m_Holstering.Duration = 0.3f;

    constexpr float Thick = 0.13f;
    auto& grip = AddGrip(item, {-0.10f, -0.44f, 0.92f}, {-8, -58, 0}, 2.5f);
    AddHand(grip, Hand::Right, Forearm::Level, {0.05f, 0.13f, -0.27f}, {0, 0, 90});
    AddHand(grip, Hand::Left, Forearm::Level, {-0.06f, 0.12f, 0.08f}, {0, 180, 90});
    auto& pile = item.Add<Trekmont::WieldableSystem::VisualCarriablesHandler>();
    for (const Engine::Vec3 place : {Engine::Vec3(0, 0, 0),
                                     {0.04f, 0.02f, -Thick},
                                     {-0.03f, 0.85f * Thick, -Thick / 2},
                                     {0.05f, 0.9f * Thick, -Thick * 1.5f}}) {
        auto& log = AddHeldModel(grip, "tree/log", place, {place.x * 500, 0, 0});
        log.SetLocalScale({0.6f, Thick / 0.24f, Thick / 0.24f});
        pile.m_VisualObjects.emplace_back(log);
    }
});

}  // namespace Velmora::Held
