#include "store/UI/KeyboardUI/ActionKeys.h"

#include <algorithm>
#include <utility>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Ui.h"
#include "engine/ui/Widgets.h"
#include "store/UI/KeyboardUI/KeyCap.h"

namespace Velmora {

using Engine::ControlStyle;
using Engine::Theme;
using Engine::Vec2;

namespace {

constexpr float Gap = 12;

Vec2 ThemeSize(const std::string& name) { return {Theme::GetSize(name + ".0"), Theme::GetSize(name + ".1")}; }

bool ReadsFromRight() { return Engine::Localisation::Selected().rightToLeft; }

float Edge() { return Theme::GetSize("space.screenEdge"); }

bool IsOffered(const ActionKeys::Key& key) { return key.button->Owner().ActiveSelf(); }

/// From the corner of the hints, which is on the right for languages written from right to left.
void PutFromCorner(Engine::Rect& rect, Vec2 place) {
    if (ReadsFromRight()) rect.At({1, 0}, {-place.x, place.y});
    else rect.At({0, 0}, place);
}

/// The order of the hints: what isn't always possible comes first.
ActionKeys::Hint TurnOf(const ActionKeys::Key& key) {
    using enum ActionKeys::Hint;
    return key.hint == Always || key.hint == Moving ? key.hint : Column;
}

/// Shows the parts of the button that fit the device: a hint has a flat background, and no icon.
void Wear(Engine::Button& button, bool forThumb) {
    auto& object = button.Owner();
    object.Get<Engine::Box>()->SetEnabled(forThumb);
    object.Find("ground")->SetActive(false);
    object.Find("icon")->SetActive(forThumb);
    object.Find("label")->SetActive(true);
    object.Get<Engine::Stack>()->fits = false;
    object.Get<Engine::Stack>()->reversed = false;
    object.Get<Engine::Rect>()->size = Vec2(0);
}

/// Makes it invisible, while its key still works.
void Hide(Engine::Button& button, Vec2 place) {
    auto& object = button.Owner();
    for (const auto* part : {"key", "ground", "icon", "label"}) object.Find(part)->SetActive(false);
    object.Get<KeyCap>()->hidden = true;
    object.Get<Engine::Stack>()->fits = false;
    PutFromCorner(object.Get<Engine::Rect>()->Sized(6, 6), place);
}

/// Returns its height.
float PutHint(Engine::Button& button, bool leads, Vec2 place) {
    auto& object = button.Owner();
    button.style = ControlStyle::Action;
    const float height = leads ? 52 : 42;
    auto& ground = *object.Find("ground")->Get<Engine::Box>();
    ground.Owner().SetActive(true);
    ground.style = {.fill = leads ? Theme::GetColour("hud") : Theme::GetColour("surfaceDark").WithAlpha(0.72f),
                    .radius = leads ? 16.0f : 13.0f};
    if (button.IsSelected()) {
        ground.style.border = Theme::GetColour("selectedOnDark");
        ground.style.borderWidth = Theme::GetSize("border.thin");
    }
    auto& cap = *object.Get<KeyCap>();
    cap.hidden = false;
    cap.leads = leads;
    object.Find("icon")->SetActive(false);
    auto& label = Engine::Ui::LabelOf(object);
    label.Owner().SetActive(true);
    label.Owner().Get<Engine::Rect>()->size = Vec2(0);
    label.fontSize = leads ? 22 : 18;
    label.smallestSize = 0;
    label.wraps = false;
    auto& stack = *object.Get<Engine::Stack>();
    stack.axis = Engine::Stack::Axis::Row;
    stack.spacing = 10;
    stack.left = leads ? 7 : 5;
    stack.right = leads ? 20 : 14;
    stack.fits = true;
    stack.reversed = ReadsFromRight();
    if (stack.reversed) std::swap(stack.left, stack.right);
    auto& rect = *object.Get<Engine::Rect>();
    PutFromCorner(rect, place);
    rect.size.y = height;
    return height;
}

/// Puts the hint into the opposite corner. It may have two lines.
void PutOpposite(Engine::Button& button, float width) {
    PutHint(button, false, {width, 0});
    auto& rect = *button.Owner().Get<Engine::Rect>();
    rect.pivot.x = 1 - rect.pivot.x;
    rect.size.y = Engine::Ui::LabelOf(button).PreferredSize().y + 20;
}

/// The most important of the visible keys.
const ActionKeys::Key* Foremost(const std::vector<ActionKeys::Key>& keys) {
    const ActionKeys::Key* foremost = nullptr;
    for (const auto& key : keys) {
        const bool canLead = key.leads != ActionKeys::NeverLeads && IsOffered(key);
        if (canLead && (!foremost || key.leads < foremost->leads)) foremost = &key;
    }
    return foremost;
}

/// Also works while it is hidden.
bool IsTapped(const Engine::Button& button) {
    const auto& rect = *button.Owner().Get<Engine::Rect>();
    return std::ranges::any_of(Engine::Input::Pointers(), [&rect](const Engine::Pointer& finger) {
        const auto point = finger.down || finger.wentDown ? rect.FromScreen(finger.position) : std::nullopt;
        return point && rect.LayoutArea().Contains(*point);
    });
}

}  // namespace

/// Keeps a used button in the corner, or the second tap on "Take" would hit "Place it", and put back what the first one
/// took.
const ActionKeys::Key* ActionKeys::ChooseLead() {
    // A used button disappears for a moment and comes back, unless that was the last piece. A player who keeps tapping
    // doesn't mean the button that would replace it.
    constexpr float OneMoreTap = 0.6f;
    const float now = Engine::Time::UnscaledNow();
    if (leading && leading->IsPressed()) {
        kept = leading;
        pressedAt = now;
    }
    // A held tool is always offered. If the player hasn't used it for a while and now looks at something, he means
    // that.
    constexpr float Rest = 2;
    const Key* first = Foremost(keys);
    const auto before = std::exchange(foremost, first ? first->button : Engine::Ref<Engine::Button>());
    if (kept && before == kept && foremost != kept && now > pressedAt + Rest) kept = nullptr;
    if (kept && (kept->Owner().ActiveSelf() || IsTapped(*kept))) keptAt = now;
    if (kept && now > keptAt + OneMoreTap) kept = nullptr;
    for (const auto& key : keys)
        if (kept && kept == key.button && key.leads != NeverLeads && IsOffered(key)) return &key;
    return forThumbs && kept ? nullptr : first;
}

void ActionKeys::Place(bool thumbs) {
    forThumbs = thumbs;
    if (thumbs) Owner().Get<Engine::Rect>()->At({1, 0}, {-Edge(), 28}).Sized(0, 0);
    for (const auto& key : keys) Wear(*key.button, thumbs);
}

void ActionKeys::OnLateFrame() {
    if (forThumbs != Engine::Input::UsesTouch()) Place(!forThumbs);
    const Key* lead = ChooseLead();
    leading = lead ? lead->button : nullptr;
    if (forThumbs) LayForThumbs(lead);
    else LayAsHints(lead);
}

void ActionKeys::LayForThumbs(const Key* lead) {
    const Vec2 corner = ThemeSize("size.actionLead"), small = ThemeSize("size.actionKey");
    float above = corner.y + Gap;
    // In languages written from right to left, the pause button may be on the left.
    const Vec2 side(pauseButton && pauseButton->anchorMin.x == 0 ? 0 : 1, 1);
    // While the corner is kept free, the next key for it waits above the others, or it would push them from under a
    // finger.
    const Key* next = lead ? nullptr : Foremost(keys);
    if (next && (next->fromTop > 0 || next->cell != Vec2(0))) next = nullptr;
    const auto put = [&](const Key& key) {
        if (&key == lead) {
            Put(*key.button, Shape::Lead, {1, 0}, Vec2(0));
        } else if (key.fromTop > 0) {
            Put(*key.button, Shape::Side, side, {Edge(), key.fromTop});
        } else if (key.cell == Vec2(0)) {
            Put(*key.button, Shape::Wide, {1, 0}, {0, above});
            above += 60 + Gap;
        } else {
            const Vec2 cell = key.cell - Vec2(1, 0);
            Put(*key.button, Shape::Small, {1, 0}, Vec2(corner.x + Gap, 0) + cell * (small + Gap));
        }
    };
    // A key whose hint has a corner of its own is lowest: it keeps its place while others come and go.
    for (const bool stays : {true, false}) {
        for (const auto& key : keys) {
            if (IsOffered(key) && &key != next && (key.hint == Hint::Right) == stays) put(key);
        }
    }
    if (next) Put(*next->button, Shape::Wide, {1, 0}, {0, above});
}

/// The most important key is nearest to the corner, unless it is shown at the crosshair.
void ActionKeys::LayAsHints(const Key* lead) {
    PutFromCorner(*Owner().Get<Engine::Rect>(), {Edge(), 24});
    constexpr int Most = 7;
    constexpr float HintGap = 6;
    const auto prompted =
        std::ranges::find_if(keys, [](auto& key) { return key.hint == Hint::Prompt && IsOffered(key); });
    if (prompted != keys.end() || (lead && lead->hint == Hint::Beside)) lead = nullptr;
    const float width = Owner().Parent()->Get<Engine::Rect>()->LayoutSize().x - 2 * Edge();
    float height = 0;
    int shown = 0, hidden = 0;
    const auto hide = [&](const Key& key, Vec2 corner) {
        Hide(*key.button, corner + Vec2(8 * hidden++, -14));  // each in its own place, in the margin
    };
    const auto add = [&](const Key& key) {
        // A key at the side of the screen isn't in this corner.
        const Vec2 corner = key.fromTop > 0 ? Vec2(Edge(), 24) : Vec2(0);
        if (shown++ < Most) {
            height += PutHint(*key.button, &key == lead, corner + Vec2(0, height)) + HintGap;
        } else {
            hide(key, corner);
        }
    };
    if (lead) add(*lead);
    for (const auto turn : {Hint::Column, Hint::Always, Hint::Moving}) {
        for (const auto& key : keys) {
            if (!IsOffered(key) || &key == lead || TurnOf(key) != turn) continue;
            const bool isPrompted = prompted != keys.end() && &key == &*prompted;
            if (isPrompted || key.hint == Hint::Beside) hide(key, Vec2(0));
            else if (key.hint == Hint::Right) PutOpposite(*key.button, width);
            else add(key);
        }
    }
}

void ActionKeys::Put(Engine::Button& button, Shape shape, Vec2 anchor, Vec2 fromCorner) {
    auto& object = button.Owner();
    auto& rect = *object.Get<Engine::Rect>();
    const bool leads = shape == Shape::Lead;
    const Vec2 corner = ThemeSize("size.actionLead");
    const Vec2 size = leads                  ? corner
                      : shape == Shape::Wide ? Vec2(corner.x, 60)
                      : shape == Shape::Side ? Vec2(84, 80)
                                             : ThemeSize("size.actionKey");
    // Placed by its middle, so that a press shrinks it towards there.
    rect.At(anchor);
    rect.pivot = Vec2(0.5f);
    rect.anchoredPosition = (fromCorner + size / 2.0f) * (Vec2(1) - 2.0f * anchor);
    constexpr float Padding = 8, TwoLines = 50;
    auto& label = Engine::Ui::LabelOf(object);
    label.fontSize = leads ? 22 : 17;
    if (leads && label.PreferredWithin(size.x - 2 * Padding).y > TwoLines) label.fontSize = 17;
    auto& stack = *object.Get<Engine::Stack>();
    stack.reversed = shape == Shape::Wide && ReadsFromRight();
    if (rect.size == size) return;

    rect.size = size;
    button.style = leads ? ControlStyle::ActionLead : ControlStyle::Action;
    stack.axis = shape == Shape::Wide ? Engine::Stack::Axis::Row : Engine::Stack::Axis::Column;
    stack.spacing = 5;
    stack.left = stack.right = Padding;
    const float icon = leads ? 46 : shape == Shape::Wide ? 24 : 32;
    object.Find("icon")->Get<Engine::Rect>()->Sized(icon, icon);
    label.smallestSize = 14;  // keeps long words away from the edges
    label.wraps = true;
    label.Owner().Get<Engine::Rect>()->size = shape == Shape::Wide ? Vec2(78, 44) : Vec2(0);
}

}  // namespace Velmora
