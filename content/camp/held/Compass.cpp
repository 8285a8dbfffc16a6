/*
 * Builds the held compass: a palm and a case that stay fixed in the grip, and a needle on a child
 * of its own that the compass module is given to turn.
 */
#include "content/camp/held/Held.h"
#include "content/parts/HeldParts.h"
#include "engine/scene/SceneObject.h"
#include "framework/Events/TMQEventHandler.h"
#include "framework/Wieldables/FPCompassModule.h"
#include "framework/Wieldables/Wieldable.h"

namespace Velmora::Held {

using namespace HeldParts;

const Engine::Template Compass("Held compass", [](Engine::SceneObject& item) {
    item.Add<Trekmont::TMQEventHandler>().Declare({"On Equip", "On Holster"});
    MakeDrawable(item.Add<Trekmont::WieldableSystem::Wieldable>());

    auto& grip = AddGrip(item, {-0.015f, -0.125f, 0.44f}, {-42, 0, 0}, 0.5f);
    AddHeldModel(grip, "tools/compass");
    AddHeldModel(grip, "hands/palm", {0, 0.024f, 0});
    // The needle's fixed half turn sits on the model below, so turning the rose does not overwrite
    // it.
    auto& rose = grip.AddChild("rose");
    rose.SetLocalPosition({0, 0.023f, 0});
    AddHeldModel(rose, "tools/compass_needle", {}, {0, 180, 0});
    item.Add<Trekmont::WieldableSystem::FPCompassModule>().m_CompassRose = rose;
});

}  // namespace Velmora::Held
