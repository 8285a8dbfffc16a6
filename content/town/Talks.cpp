/*
 * Sets up talking in the town. AddTalks makes one manager for the scene and two cameras that start
 * switched off and are handed to their controllers. The functions for people build on each other:
 * a standing person is a talking one, and a talking one is a walking one with more components.
 */
#include "content/town/Talks.h"

#include <string>

#include "content/people/PersonLook.h"
#include "content/town/WideView.h"
#include "engine/animation/Animator.h"
#include "engine/render/Camera.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scenes.h"
#include "legacy/Game/City/VirtualCameraController.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/Dialogue/DialogueSystemEvents.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/Dialogue/TalkPortrait.h"
#include "legacy/Game/People/PlayerCamChange.h"
#include "legacy/Game/People/StepsAsideForCars.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Velmora {

void AddTalks(Engine::Scene& scene) {
    auto& object = scene.Add("talks");
    object.Add<Hollwick::DialogueManager>().files = {"town", "houses"};
    auto& view = object.AddChild("talk view").Add<Engine::Camera>();
    view.priority = 10;
    view.blendIn = 0.5f;
    view.Owner().Add<WideView>().neededWidth = 1.33f;  // the person stands at the side
    view.Owner().SetActive(false);
    object.Add<Hollwick::PlayerCamChange>().peopleTalkCamera = view;
    auto& elsewhere = object.AddChild("virtual camera").Add<Engine::Camera>();
    // One below the talk view's 10, so the two don't compete on equal terms.
    elsewhere.priority = 9;
    elsewhere.Owner().SetActive(false);
    object.Add<Hollwick::VirtualCameraController>().vCam1 = elsewhere;
}

void AddTalkingPerson(Engine::SceneObject& object, int look) {
    AddWalkingPerson(object, look);
    // Needs the animator that AddWalkingPerson has brought, so the call above must stay first.
    object.Get<Engine::Animator>()->states = StaffMovements();
    object.Add<OutlinableZumo>();
    object.Add<Hollwick::DialogueSystemEvents>();
    object.Add<Hollwick::DialogueSystemTrigger>();
    // The look also names the picture: look 7 loads ui/people/7.png, which has to exist for each
    // look that can talk.
    object.Add<Hollwick::TalkPortrait>().texture = Engine::Texture::Load("ui/people/" + std::to_string(look) + ".png");
}

void AddStandingPerson(Engine::SceneObject& object, int look) {
    AddTalkingPerson(object, look);
    object.Add<Hollwick::StepsAsideForCars>();
}

}  // namespace Velmora
