/*
 * Runs a dog that a player with the skill may keep. An empty name marks him as a stray, and this
 * one string decides the text shown on him, what using him does and whether he follows; it is also
 * all that is saved. Using a stray leads through the question and the name page to Adopt. Each
 * frame then makes him give way, follow his owner and swing his legs by the speed he really has.
 */
#include "legacy/Game/Pets/Dog.h"

#include <cmath>

#include "engine/navigation/NavAgent.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/People/NavmeshMovement.h"
#include "legacy/Game/Pets/SelectPetNameUI.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "legacy/Game/UI/QuestionUI.h"
#include "legacy/Utility/NavmeshExtensions.h"

namespace Hollwick {

using Engine::Time;

void Dog::OnStart() {
    Interactable::OnStart();
    agent = Owner().Get<Engine::NavAgent>();
    movement = Owner().Get<NavmeshMovement>();
    ShowName();
}

void Dog::ShowName() {
    SetInteractionText(IsPlayers() ? Engine::Wording("PlayerTable", "Stroke", {name})
                                   : Engine::Wording("PlayerTable", "Take the dog along"));
}

void Dog::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    if (IsPlayers()) return BeGlad();
    if (!SkillTree::MayUse(&SkillTree::SkillHolder::petSkill)) return;
    QuestionUI::Instance->OpenQuestionUI({"PlayerTable", "Keep this dog"}).OnApprove([this] {
        SelectPetNameUI::Instance->Ask([this](const std::string& given) { Adopt(given); });
    });
}

void Dog::Adopt(const std::string& newName) {
    name = newName;
    ShowName();
    BeGlad();
    SkillTree::AddNewSkillPoint(SkillPointType::DogDomestication);
}

void Dog::LoadMembers(const Engine::ValueList& members) {
    // Sets the name directly instead of through Adopt, so that loading neither earns the skill
    // point again nor makes him bark. An empty name leaves him a stray.
    name = members.at(0).As<std::string>();
    ShowName();
}

void Dog::OnFrame() {
    const auto* player = Trekmont::Player::LocalPlayer();
    if (player) GiveWay(player->Owner());
    if (IsPlayers() && player) Follow(player->Owner());
    Trot();
}

/// Lets the player walk through him, so that he never blocks a doorway.
void Dog::GiveWay(const Engine::SceneObject& player) {
    constexpr float Touching = 1;
    auto& reach = *Owner().Get<Engine::Collider>();
    const bool isInTheWay = glm::distance(player.Position(), Owner().Position()) < Touching;
    if (reach.IsTrigger() != isInTheWay) reach.SetTrigger(isInTheWay);
}

/// After a ride, or where he can't walk, he catches up at once.
void Dog::Follow(const Engine::SceneObject& player) {
    constexpr float Lost = 16, Around = 2;
    const float near = PlayerCar::Driven ? 3.8f : 2.2f;  // behind the car, not inside it
    const float distance = glm::distance(player.Position(), Owner().Position());
    // There are three zones on foot: at 17 m he is moved at once, at 10 m he walks, and within 2.2
    // m he gets no new target.
    if (distance > Lost) Velmora::NavmeshExtensions::TeleportToRandomNewPosition(*agent, player, Around, Around);
    else if (distance > near) movement->MoveTarget(player, near);
}

void Dog::Trot() {
    constexpr float Step = 0.55f, Swing = 32, Slow = 0.6f;
    constexpr float Turn = glm::two_pi<float>();
    const float speed = glm::length(agent->Velocity());
    // Counting metres rather than seconds keeps the legs in step with the ground: one full swing
    // takes 0.55 m at any speed.
    stride += speed * Time::Delta();
    // Below 0.6 m/s the swing shrinks, so that the legs are straight when he stands. At 0.3 m/s
    // they reach 16 instead of 32.
    const float swing = Swing * std::min(speed / Slow, 1.0f) * std::sin(stride / Step * Turn);
    for (std::size_t i = 0; i < legs.size(); ++i) {
        const bool isFirstPair = i == 0 || i == 3;  // diagonally opposite legs move together
        legs[i]->SetLocalEuler({isFirstPair ? swing : -swing, 0, 0});
    }
    const bool isGlad = Time::Now() < gladUntil;
    tail->SetLocalEuler({0, 0, std::sin(Time::Now() * (isGlad ? 22.0f : 5.0f)) * (isGlad ? 34.0f : 10.0f)});
}

void Dog::BeGlad() {
    constexpr float Seconds = 2.5f, Leap = 0.12f;
    gladUntil = Time::Now() + Seconds;
    bark.PlayAtPosition(Owner().Position());
    // He may be stroked again during a leap; if the old one went on, two tweens would move the
    // body at once.
    Engine::Tween::KillAll(*body);
    Engine::Tween::JumpLocal(*body, Engine::Vec3(0), Leap, 2, 0.6f);
}

}  // namespace Hollwick
