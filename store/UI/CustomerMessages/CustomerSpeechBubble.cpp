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

void CustomerSpeechBubble::OnLateFrame() {
    if (isActive) StayInPicture();
}

/// Who stands right before the player would fill the screen with a word, or say it above the screen.
void CustomerSpeechBubble::StayInPicture() {
    constexpr float Near = 2;       // metres; nearer than that it grows no more
    constexpr float Lowest = 0.5f;  // below its place; further down nobody would know whose it is
    constexpr Vec2 Margin{8, 84};   // the top bar is there
    auto& board = Owner();
    board.SetLocalPosition(place);
    const auto home = board.Position();
    const auto middle = Camera::WorldToScreen(home);
    if (!middle) return;
    const float scale = std::min(1.0f, middle->z / Near);
    board.SetLocalScale(Vec3(scale));

    const auto& eye = Camera::Main()->Owner();
    const float metre = Camera::WorldToScreen(home + eye.Right())->x - middle->x;  // in pixels
    const Vec2 half = speechTextParent->size * board.Get<Canvas>()->worldScale * scale * metre * 0.5f;
    const Vec2 least = half + Margin * Canvas::Scale();
    const Vec2 most = glm::max(least, Engine::Application::ScreenPixels() - least);
    const Vec2 inside = glm::clamp(Vec2(*middle), least, most) - Vec2(*middle);
    const Vec2 move = glm::clamp(inside, Vec2(-half.x, 0), Vec2(half.x, Lowest * metre)) / metre;
    board.SetPosition(home + eye.Right() * move.x - eye.Up() * move.y);
}

}  // namespace Velmora::UI
