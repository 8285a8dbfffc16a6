#include "content/camp/held/Held.h"
#include "content/parts/HeldParts.h"
#include "engine/scene/SceneObject.h"
#include "framework/Events/TMQEventHandler.h"
#include "framework/Wieldables/Wieldable.h"

namespace Velmora::Held {

using namespace HeldParts;

const Engine::Template SurvivalBook("Held book", [](Engine::SceneObject& item) {
    item.Add<Trekmont::TMQEventHandler>().Declare({"On Equip", "On Holster"});
    item.Add<Trekmont::WieldableSystem::Wieldable>().m_Holstering.Duration = 0.25f;
    AddHeldModel(AddGrip(item, {0, -0.24f, 0.50f}, {-50, 0, 0}), "tools/survival_book", {}, {0, 180, 0});
});

}  // namespace Velmora::Held
