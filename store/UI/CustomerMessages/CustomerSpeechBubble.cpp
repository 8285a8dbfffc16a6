#include "store/UI/CustomerMessages/CustomerSpeechBubble.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <vector>

#include "engine/app/Application.h"
#include "engine/core/Random.h"
#include "engine/core/Static.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "framework/Input/Focus.h"
#include "framework/UISystem/PositionAtScreenPoint.h"
#include "framework/UISystem/ReservedScreenArea.h"

namespace Velmora::UI {

using Engine::Camera;
using Engine::Canvas;
using Engine::Vec2;
using Engine::Vec3;

namespace {

Engine::Static<std::vector<Engine::Ref<CustomerSpeechBubble>>> present;

/// Above somebody else's head, the words would seem to be that person's. This also applies if only the speaker's hair
/// is visible behind him.
bool IsHidden(Engine::SceneObject& speaker, Vec3 bubble, Vec3 eye) {
    using namespace Engine::Layers;
    constexpr float Face = 0.35f, Chest = 0.75f;  // metres below the bubble
    return std::ranges::any_of(std::array{Face, Chest}, [&](float below) {
        const Vec3 way = bubble - Engine::Up * below - eye;
        const auto between =
            Engine::Physics::RaycastAll(eye, Engine::Normalized(way), glm::length(way), Engine::MaskOf(Wall, People));
        return std::ranges::any_of(between, [&](const auto& hit) { return &hit.object->Root() != &speaker.Root(); });
    });
}

}  // namespace

void CustomerSpeechBubble::OnWake() { place = Owner().LocalPosition(); }

void CustomerSpeechBubble::OnEnable() { present->emplace_back(*this); }

void CustomerSpeechBubble::OnDisable() {
    std::erase(*present, this);
    seen.reset();
}

void CustomerSpeechBubble::Show(bool value) {
    isActive = value;
    if (!value) seen.reset();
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
    FitText();  // the player may change the language
}

/// Hidden behind screens such as the sign's editor, where nobody could tell who is speaking.
void CustomerSpeechBubble::OnLateFrame() {
    if (!isActive) return;
    const auto wanted = Trekmont::Focus::IsPaused() ? std::nullopt : StayInPicture();
    BeSeen(wanted && !GivesWay(*wanted) ? wanted : std::nullopt);
    if (!seen) return;
    for (const auto& other : *present)
        if (other->seen && other->GivesWay(*other->seen)) other->BeSeen(std::nullopt);
}

void CustomerSpeechBubble::BeSeen(std::optional<Engine::Area> where) {
    seen = where;
    Owner().Get<Canvas>()->SetEnabled(seen.has_value());
}

/// A visible bubble stays until another is clearly nearer: otherwise two of them would alternate with the slightest
/// movement.
bool CustomerSpeechBubble::GivesWay(const Engine::Area& wanted) const {
    const float nearer = seen ? 0 : 0.3f, gap = seen ? 0 : 12 * Canvas::Scale();
    return std::ranges::any_of(*present, [&](const auto& other) {
        if (other == this || !other->seen || other->distance >= distance + nearer) return false;
        const Vec2 overlap = glm::min(wanted.max, other->seen->max) - glm::max(wanted.min, other->seen->min);
        return std::min(overlap.x, overlap.y) > -gap;
    });
}

/// Keeps the bubble on the screen and readable: close up it would fill the screen, and from the far end of the shop it
/// would be too small. None if the speaker himself can't be seen.
std::optional<Engine::Area> CustomerSpeechBubble::StayInPicture() {
    constexpr float Near = 3.3f, Far = 5;  // metres: outside this range its size on the screen is constant
    constexpr float Aside = 8;             // metres added to the distance for each screen height beside the middle
    auto& board = Owner();
    board.SetLocalPosition(place);
    const auto home = board.Position();
    const auto head = Camera::WorldToScreen(home);
    if (!head) return std::nullopt;
    const auto& eye = Camera::Main()->Owner();
    const float metre = Trekmont::UISystem::PixelsPerMetre(home);
    const Vec2 screen = Engine::Application::ScreenPixels();
    const float feet = head->y + place.y * metre;
    if (head->x < 0 || head->x > screen.x || head->y > screen.y || feet < 0) return std::nullopt;
    if (IsHidden(board, home, eye.Position())) return std::nullopt;

    const float scale = std::max(std::min(1.0f, head->z / Near), head->z / Far);
    board.SetLocalScale(Vec3(scale));
    const float unit = board.Get<Canvas>()->worldScale * scale * metre;
    const Vec2 size = speechTextParent->size * unit;
    const auto free = Trekmont::UISystem::ReservedScreenArea::NearestFree(*head, size);
    if (!free) return std::nullopt;
    const Vec2 middle = *free, move = (middle - Vec2(*head)) / metre;
    const float straight = std::max((speechTextParent->size.x - speechTextParent->size.y - tail->size.x) / 2, 0.0f);
    tail->anchoredPosition.x = std::clamp((head->x - middle.x) / unit, -straight, straight);
    board.SetPosition(home + eye.Right() * move.x - eye.Up() * move.y);
    board.SetRotation(eye.Rotation());  // otherwise its letters lean when the player looks down
    distance = head->z + Aside * std::abs(head->x - screen.x / 2) / screen.y;
    return Engine::Area{middle - size * 0.5f, middle + size * 0.5f};
}

}  // namespace Velmora::UI
