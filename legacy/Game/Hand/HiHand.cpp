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
    StopAllSequences();
    StartSequence(Wave());
}

Engine::Sequence HiHand::Wave() {
    Announce("On Wave");
    co_await Engine::Seconds(answerSeconds);
    GetAnswer();
    co_await Engine::Seconds(waveSeconds - answerSeconds);
    auto& tools = *HandWheelUI_Input::Instance;
    if (tools.Held() == HandTool::Expression) tools.CloseAll();
}

void HiHand::GetAnswer() const {
    constexpr float Seen = 0.8f;  // cosine of the angle from the middle of the view
    constexpr float Turn = 0.35f;
    const auto& eyes = *Character()->ViewTransform();
    for (const auto* person : Engine::Scenes::FindAll<Talkable>()) {
        auto& body = person->Owner();
        const auto way = body.PointToWorld({0, 1.5f, 0}) - eyes.Position();
        const float distance = glm::length(way);
        auto* animator = body.Get<Engine::Animator>();
        if (!animator || animator->GetBool("Walk") || person->IsTalking() || distance > reach) continue;
        if (glm::dot(way, eyes.Forward()) < Seen * distance) continue;
        Engine::Tween::Rotate(body, Engine::FromEuler({0, glm::degrees(std::atan2(-way.x, -way.z)), 0}), Turn);
        animator->SetTrigger("Wave");
    }
}

}  // namespace Hollwick
