/*
 * Shows a carried load as four log models in one grip, each also listed with the handler for
 * visible carriables.
 */
#include "content/camp/held/Held.h"
#include "content/camp/held/HeldParts.h"
#include "engine/scene/SceneObject.h"
#include "framework/Events/NamedEvents.h"
#include "framework/Wieldables/VisualCarriablesHandler.h"
#include "framework/Wieldables/Wieldable.h"

namespace Velmora::Held {

using namespace HeldParts;

const Engine::Template Beams("Carried beams", [](Engine::SceneObject& item) {
    item.Add<Trekmont::NamedEvents>().Declare({"On Equip", "On Holster"});
    item.Add<Trekmont::WieldableSystem::Wieldable>().m_Holstering.Duration = 0.3f;

    auto& grip = AddGrip(item, {0, -0.39f, 0.82f}, {0, 8, 0}, 6);
    auto& beams = item.Add<Trekmont::WieldableSystem::VisualCarriablesHandler>();
    constexpr float Thick = 0.135f;
    // Two logs lie side by side, the third in the hollow between them (y 0.115, z 0.0675), the
    // fourth above the first (y 0.23). Lower logs come first, so a shorter run of the list is
    // still a pile.
    for (const auto& [y, z] :
         {std::pair{0.0f, 0.0f}, {0.0f, Thick}, {Thick * 0.85f, Thick / 2}, {Thick * 1.7f, 0.0f}}) {
        auto& beam = AddHeldModel(grip, "tree/log", {0, y, z});
        beam.SetLocalScale(0.55f);
        beams.m_VisualObjects.emplace_back(beam);
    }
});

}  // namespace Velmora::Held
