#include "store/UI/CustomerMessages/CustomerSpeechBubble.h"

#include <algorithm>

#include "engine/app/Application.h"
#include "engine/core/Random.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "framework/Input/Focus.h"

namespace Velmora::UI {

using Engine::Camera;
using Engine::Canvas;
using Engine::Vec2;
using Engine::Vec3;

void CustomerSpeechBubble::OnWake() { place = Owner().LocalPosition(); }

void CustomerSpeechBubble::Show(bool value) {
    isActive = value;
    speechTextParent->Owner().SetActive(value);
}

void CustomerSpeechBubble::ShowMessage(const Engine::Wording& message) {
    const std::string face = Engine::Random::Range(0.0f, 1.0f) <= 0.5f ? "face-sad" : "face-puzzled";
    const std::string sprite = "<color=#FFFFFF><size=50><sprite=" + face + "></size></color>";
    speechText->SetText(message + "  " + sprite);
    FitText();
    endTime = Engine::Time::Now() + activeTime;
    Show(true);
}

void CustomerSpeechBubble::FitText() {
    constexpr float Margins = 40;
    speechTextParent->size.x = speechText->PreferredSize().x + Margins;
}

void CustomerSpeechBubble::OnFrame() {
    if (!isActive) return;
    if (Engine::Time::Now() >= endTime) return Show(false);
    FitText();  // the player may choose another language meanwhile
}

/// Over a screen, such as the sign's editor, nobody can tell whose words they are.
void CustomerSpeechBubble::OnLateFrame() {
    if (isActive) Owner().Get<Canvas>()->SetEnabled(!Trekmont::Focus::IsPaused() && StayInPicture());
}

/// Who stands right before the player would fill the screen with a word, or say it beside the screen; and from the far
/// end of the shop nobody could read it. False when he can't be seen himself.
bool CustomerSpeechBubble::StayInPicture() {
    constexpr float Near = 3.3f, Far = 5;  // metres: beyond either it keeps its size on the screen
    constexpr Vec2 Margin{8, 84};          // the top bar is there
    constexpr Vec2 Experience{210, 120};   // shows below its left end, often just as somebody complains
    auto& board = Owner();
    board.SetLocalPosition(place);
    const auto home = board.Position();
    const auto head = Camera::WorldToScreen(home);
    if (!head) return false;
    const auto& eye = Camera::Main()->Owner();
    const float metre = Camera::WorldToScreen(home + eye.Right())->x - head->x;  // in pixels
    const Vec2 screen = Engine::Application::ScreenPixels();
    const float feet = head->y + place.y * metre;
    if (head->x < 0 || head->x > screen.x || head->y > screen.y || feet < 0) return false;

    const float scale = std::max(std::min(1.0f, head->z / Near), head->z / Far);
    board.SetLocalScale(Vec3(scale));
    const Vec2 half = speechTextParent->size * board.Get<Canvas>()->worldScale * scale * metre * 0.5f;
    Vec2 least = half + Margin * Canvas::Scale();
    const Vec2 most = glm::max(least, screen - least);
    const Vec2 clear = half + Experience * Canvas::Scale();
    if (head->y < clear.y) least.x = std::min(clear.x, most.x);
    const Vec2 move = (glm::clamp(Vec2(*head), least, most) - Vec2(*head)) / metre;
    board.SetPosition(home + eye.Right() * move.x - eye.Up() * move.y);
    return true;
}

}  // namespace Velmora::UI
