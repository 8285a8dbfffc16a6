/*
 * Plays a timed wave and lets people in view answer it. Taking the hand out or choosing an
 * expression starts the sequence, which first triggers the answers and then closes the wheel's
 * tool. People who answer turn to the player, wave and turn back.
 */
#include "legacy/Game/Hand/HiHand.h"

#include <cmath>

#include "engine/animation/Animator.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Tween.h"
#include "framework/_Core/ICharacter.h"
#include "legacy/Game/HandWheel/HandWheelUI_Input.h"
#include "legacy/Game/People/Talkable.h"

namespace Hollwick {

void HiHand::OnEnable() { WhileEnabled(HandWheelUI_Input::OnExpressionUIButtonSelected, this, &HiHand::OpenCleanPos); }

void HiHand::OnEquip() {
    Wieldable::OnEquip();
    OpenCleanPos();
}

void HiHand::OpenCleanPos() {
    // A wave still running would otherwise end the new one too early.
    StopAllSequences();
    StartSequence(Wave());
}

Engine::Sequence HiHand::Wave() {
    Announce("On Wave");
    co_await Engine::Seconds(answerSeconds);
    GetAnswer();
    // With the default times the answer comes after 0.7 seconds and the end 0.9 seconds later, at
    // 1.6.
    co_await Engine::Seconds(waveSeconds - answerSeconds);
    End();
}

void HiHand::OnHolster(float holsterSpeed) {
    Wieldable::OnHolster(holsterSpeed);
    End();
}

void HiHand::End() {
    auto& tools = *HandWheelUI_Input::Instance;
    // When another tool has replaced the wave, Held already names that one, and it must stay.
    if (tools.Held() == HandTool::Expression) tools.CloseAll();
}

void HiHand::GetAnswer() const {
    constexpr float Seen = 0.8f;  // cosine of the angle from the middle of the view
    constexpr float Turn = 0.35f, Waves = 2;
    const auto& eyes = *Character()->ViewTransform();
    for (auto* person : Engine::Scenes::FindAll<Talkable>()) {
        auto& body = person->Owner();
        const auto way = body.PointToWorld({0, 1.5f, 0}) - eyes.Position();
        const float distance = glm::length(way);
        auto* animator = body.Get<Engine::Animator>();
        // Comparing with Seen * distance avoids a division, so a distance of 0 does no harm. At a
        // distance of 5, the part along the view must be at least 4, which means within about 37
        // degrees.
        if (distance > reach || glm::dot(way, eyes.Forward()) < Seen * distance) continue;
        if (!animator || animator->GetBool("Walk") || animator->State() == "Wave" || person->IsTalking()) continue;
        auto& before = person->rotationBefore;
        // A direction already stored is kept; otherwise a person still turned to the player would
        // take that as his usual direction.
        if (!before) before = body.Rotation();
        // The way is reversed to point at the player, and its height is ignored so that the body
        // stays upright.
        Engine::Tween::Rotate(body, Engine::FromEuler({0, glm::degrees(std::atan2(-way.x, -way.z)), 0}), Turn);
        animator->SetTrigger("Wave");
        Engine::Tween::After(*person, Waves - Turn, [person, animator, back = *before] {
            if (person->IsTalking()) return;
            // Someone who has walked off has a new direction, so the old one is dropped instead of
            // restored.
            if (animator->GetBool("Walk")) return person->rotationBefore.reset();
            Engine::Tween::Rotate(person->Owner(), back, Turn).OnComplete([person] { person->rotationBefore.reset(); });
        });
    }
}

}  // namespace Hollwick
