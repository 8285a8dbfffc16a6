/*
 * Switches the owner's first child on two world events, and not the owner itself, which has to
 * stay enabled to hear the next one.
 */
#include "store/Game/Office/OfficeLightActivator.h"

#include "engine/scene/SceneObject.h"
#include "framework/World/WorldEvents.h"

namespace Velmora::Game {

using Trekmont::WorldManagement::WorldEvents;

void OfficeLightActivator::OnEnable() {
    WhileEnabled(WorldEvents::OfficeLightActiveEvent, [this] { Owner().Child(0).SetActive(true); });
    WhileEnabled(WorldEvents::OfficeLightCloseEvent, [this] { Owner().Child(0).SetActive(false); });
}

}  // namespace Velmora::Game
