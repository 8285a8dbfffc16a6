/*
 * Builds the player as a template and passes its input on. Stick and look area report movements,
 * WalkingPlayer hands them to the FirstPersonController, and that moves the object. The NavAgent
 * is only told afterwards where the player is.
 */
#include "content/WalkingPlayer.h"

#include "engine/navigation/NavAgent.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/FirstPersonController.h"
#include "engine/physics/Layers.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/DesktopControls.h"
#include "engine/ui/LookArea.h"
#include "engine/ui/MoveStick.h"
#include "engine/ui/Ui.h"

namespace Velmora {

using Engine::SceneObject;

const Engine::Template WalkingPlayer::Recipe("WalkingPlayer", [](SceneObject& object) {
    constexpr float EyeHeight = 1.65f;
    object.SetLayer(Engine::Layers::Player);
    object.Add<Engine::CharacterController>().SetRadius(0.25f);
    auto& legs = object.Add<Engine::FirstPersonController>();
    auto& head = object.AddChild("head");
    head.SetLocalPosition({0, EyeHeight, 0});
    head.Add<Engine::Camera>();
    legs.head = head;
    auto& place = object.Add<Engine::NavAgent>();
    // The controller alone moves the player. An agent that did so too would work against it.
    place.updatePosition = place.updateRotation = false;

    auto& screen = object.AddChild("controls");
    screen.Add<Engine::Canvas>().order = -10;  // whatever else is shown lies in front
    // Invisible, but spread over the whole screen to take the looking gestures.
    auto& area = Engine::Ui::AddBox(screen, "look", {.fill = {0, 0, 0, 0}});
    area.Owner().Get<Engine::Rect>()->Fill();
    auto& player = object.Add<WalkingPlayer>();
    player.look = area.Owner().Add<Engine::LookArea>();
    player.stick = Engine::MoveStick::Add(screen, "move");
    auto& desktop = screen.Add<Engine::DesktopControls>();
    // Keys and mouse work through the same stick and look area, so WalkingPlayer needs no second
    // path for them.
    desktop.stick = player.stick;
    desktop.look = player.look;
});

void WalkingPlayer::OnEnable() {
    legs = Owner().Get<Engine::FirstPersonController>();
    place = Owner().Get<Engine::NavAgent>();
    // Only what the recipe has set by now gets connected.
    if (stick) WhileEnabled(stick->OnMoved, this, &WalkingPlayer::Move);
    if (look) WhileEnabled(look->OnLooked, this, &WalkingPlayer::Turn);
}

void WalkingPlayer::OnFrame() {
    if (place) place->SetNextPosition(Owner().Position());
}

void WalkingPlayer::Move(Engine::Vec2 way) {
    if (legs) legs->SetMove(way);
}

void WalkingPlayer::Turn(Engine::Vec2 degrees) {
    if (legs) legs->AddLook(degrees);
}

}  // namespace Velmora
