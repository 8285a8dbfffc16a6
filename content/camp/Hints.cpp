#include "content/camp/Hints.h"

#include "content/camp/CampPlan.h"
#include "content/camp/SpringShoes.h"
#include "content/people/Sign.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/TutorialMessage.h"
#include "framework/_Core/Player.h"

namespace Velmora {
namespace {

using Engine::Vec3;

Trekmont::UISystem::TutorialMessage& Write(Engine::Scene& scene, const char* entry, Vec3 place, float readableFrom) {
    auto& hint = AddSign(scene.Add(entry), "words", 0, {700, 120});
    hint.SetPosition(place);
    hint.Get<Engine::Canvas>()->maxSizeDistance = 2.5f;  // for a player who runs through it before it fades
    auto& bubble = Engine::Ui::Row(hint, "bubble", 0);
    bubble.Get<Engine::Rect>()->At({0.5f, 0.5f}).Sized(0, 120);
    bubble.Get<Engine::Stack>()->fits = true;
    bubble.Get<Engine::Stack>()->Padding(24);
    bubble.Add<Engine::Box>().style = {.fill = Engine::Theme::GetColour("scrim"), .radius = 30};
    Engine::Ui::AddLabel(bubble, "text", {"General1", entry}, 40, "textOnDark").align = Engine::Align::Centre;
    auto& message = hint.Add<Trekmont::UISystem::TutorialMessage>();
    message.m_Ground = bubble.Add<Engine::CanvasGroup>();
    message.m_MaxDistance = readableFrom;
    message.m_MinDistance = 1.8f;
    // Further aside, things at the sides, the top and the foot of the screen would cover it.
    message.m_MaxAside = 12;
    message.m_MaxUpOrDown = 12;
    message.m_TransitionSpeed = 3;
    return message;
}

bool WearsSpringShoes() {
    const auto* player = Trekmont::Player::LocalPlayer();
    const auto* shoes = player ? player->Owner().Get<SpringShoes>() : nullptr;
    return shoes && shoes->AreWorn();
}

}  // namespace

void AddHints(Engine::Scene& scene) {
    Write(scene, "Hint fire", {CampPlan::Fire.x, 1.55f, CampPlan::Fire.y}, 4.5f);
    Write(scene, "Hint range", {-10.1f, 1.2f, -1.9f}, 9);
    Write(scene, "Hint shoes", {2.5f, 1.2f, 0.9f}, 3).m_IsHeeded = WearsSpringShoes;
}

}  // namespace Velmora
