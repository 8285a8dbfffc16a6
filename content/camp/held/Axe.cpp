#include "content/camp/held/Held.h"
#include "content/camp/held/HeldParts.h"
#include "engine/scene/SceneObject.h"
#include "framework/Events/NamedEvents.h"
#include "framework/Wieldables/Wieldable.h"

namespace Velmora::Held {

using namespace HeldParts;

const Engine::Template Axe("Held axe", [](Engine::SceneObject& item) {
    item.Add<Trekmont::NamedEvents>().Declare({"On Equip", "On Holster"});
    auto& axe = item.Add<Trekmont::WieldableSystem::Wieldable>();
    axe.m_BaseWeight = 2;
    axe.m_Holstering.Duration = 0.3f;

    auto& grip = AddGrip(item, {0.345f, -0.208f, 0.80f}, {35, -33, -8});
    AddHeldModel(grip, "tools/axe");
    AddRightHand(grip, {0, 0.02f, 0});
    AddLeftHand(grip, {0, -0.105f, -0.014f});
});

}  // namespace Velmora::Held
