/*
 * Hangs two wide-open hands and four logs on one grip, and lists the logs in
 * VisualCarriablesHandler. The list runs from the lower pair to the upper pair, so its order is
 * also the order in which the heap is built up.
 */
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

    // Thick also spaces the heap: the upper logs lie only 0.85 and 0.9 of it higher, so they sink
    // into the gaps between the others.
    constexpr float Thick = 0.11f, HandsApart = 0.62f;
    auto& grip = AddGrip(item, {0, -0.295f, 0.80f}, {}, 2.5f);
    AddHeldModel(grip, "hands/right_wide", {HandsApart / 2, 0.02f, -0.05f}, {0, 0, 90});
    AddHeldModel(grip, "hands/left_wide", {-HandsApart / 2, 0.02f, -0.05f}, {0, 0, -90});
    auto& pile = item.Add<Trekmont::WieldableSystem::VisualCarriablesHandler>();
    // The upper two lie between the hands.
    for (const auto& [place, length] : {std::pair{Engine::Vec3(0, 0, 0), 0.72f},
                                        {{0.02f, 0.01f, Thick}, 0.70f},
                                        {{0.01f, 0.85f * Thick, Thick / 2}, 0.48f},
                                        {{-0.02f, 0.9f * Thick, Thick * 1.5f}, 0.50f}}) {
        // Moved down by half a thickness, so a place at height 0 has the log's top, not its
        // middle, at 0.055 below plus 0.055.
        auto& log = AddHeldModel(grip, "tree/log", place - Engine::Vec3(0, Thick / 2, 0));
        // Metres become scale here: a length of 0.72 gives 0.6 along x, and 0.11 gives about 0.46
        // across.
        log.SetLocalScale({length / 1.2f, Thick / 0.24f, Thick / 0.24f});
        pile.m_VisualObjects.emplace_back(log);
    }
});

}  // namespace Velmora::Held
