/*
 * Shows short messages on a fixed set of toasts, the children of this object. The static push
 * functions go through the current instance, and put a message off while Wait says so.
 * Internal_PushMessage picks a toast, fills it and starts the tweens that bring it in and take it
 * away; the last of them deactivates the root, which frees the toast for another message. The text
 * shown also serves to recognise a message, so lookups must use the same slanted and shaped form.
 */
#include "framework/UISystem/MessageDisplayerUI.h"

#include <algorithm>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Sequence.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Theme.h"
#include "framework/UISystem/PlayerUIBehavioursManager.h"

namespace Trekmont::UISystem {

using Engine::Theme;
using Engine::Tween;

namespace {

Engine::Wording Slanted(const Engine::Wording& message) { return "<i>" + message + "</i>"; }

/// Keeps clear of the text at the crosshair, and at the side also of a sign in front of the player.
void BreakLines(Engine::Label& text, Engine::Rect& frame, Engine::Rect& root) {
    constexpr float Narrowest = 235, Widest = 360, Margin = 12;
    // A frame anchored at the left edge has less room. On a canvas 1280 wide it gets 640 - 405 =
    // 235, and any other gets 640 - 240 = 400, cut to 360.
    const float fromMiddle = frame.anchorMin.x == 0 ? 405 : 240;
    const float room = std::clamp(Engine::Canvas::ScreenSize().x / 2 - fromMiddle, Narrowest, Widest);
    text.wraps = text.PreferredSize().x > room;
    const auto size = text.wraps ? text.PreferredWithin(room) : Engine::Vec2(0);
    text.Owner().Get<Engine::Rect>()->size = size;
    // Wrapped text 70 high gives 82. Text on one line has size 0 here, so the frame gets the least
    // height, 52.
    frame.size.y = root.size.y = std::max(52.0f, size.y + Margin);
}

}  // namespace

void MessageDisplayerUI::PushMessageByStringMessage(const Engine::Wording& message, bool playWarningSound) {
    if (!instance || instance->m_MessageTemplates.empty()) return;
    const auto show = [message, playWarningSound] {
        instance->Internal_PushMessage(message);
        if (playWarningSound) instance->Warn();
    };
    // This displayer itself may be gone by then, and another one shows the message.
    if (Wait()) instance->Owner().GetInParents<PlayerUIBehavioursManager>()->StartSequence(Later(show));
    else show();
}

/// A key that is held may push the same warning ten times a second.
void MessageDisplayerUI::Warn() {
    constexpr float Pause = 0.2f;
    const float now = Engine::Time::UnscaledNow();
    // The time is stored even when no sound plays. Pushes 0.1 s apart therefore sound once, and
    // again only after a gap of more than 0.2 s. Unscaled time keeps this independent of the
    // game's speed.
    if (now - std::exchange(m_WarnedAt, now) > Pause) warningSound.Play2D();
}

/// Messages that come at night, or while a game loads, wait until the player can see again.
Engine::Sequence MessageDisplayerUI::Later(std::function<void()> show) {
    co_await Engine::While(&MessageDisplayerUI::Wait);
    show();
}

std::shared_ptr<const void> MessageDisplayerUI::HoldBack() {
    // Callers share one token. It is only watched from here, so it expires when the last of them
    // lets go of it.
    auto hold = held.lock();
    if (!hold) held = hold = std::make_shared<bool>();
    return hold;
}

void MessageDisplayerUI::PushMessageByLocalizationIndex(int messageLocalizationIndex, bool playWarningSound) {
    constexpr int AntiqueFound = 90;
    const auto entry = "Message" + std::to_string(messageLocalizationIndex);
    const Engine::Wording message = messageLocalizationIndex == AntiqueFound
                                        ? Engine::Wording("General4", "AntequiNotification")
                                        : Engine::Wording("MessageDisplayerTable", entry);
    PushMessageByStringMessage(message, playWarningSound);
}

void MessageDisplayerUI::Dismiss(const Engine::Wording& message) {
    // Slanted and shaped just as when it was pushed, or the comparison with the label's text would
    // fail.
    const auto* toast = instance ? instance->FindShown(Slanted(message).Shaped()) : nullptr;
    if (toast) Hide(*toast);
}

float MessageDisplayerUI::Shown() {
    float most = 0;
    if (!instance) return most;
    // Inactive toasts are left out, because Hide doesn't reset their alpha.
    for (const auto& toast : instance->m_MessageTemplates)
        if (toast.Root->ActiveSelf()) most = std::max(most, toast.CanvasGroup->alpha);
    return most;
}

void MessageDisplayerUI::Clear() {
    for (const auto& toast : m_MessageTemplates) Hide(toast);
}

Engine::Sequence MessageDisplayerUI::FadeMessage(Engine::Ref<Engine::CanvasGroup> group) {
    co_await Engine::Seconds(m_FadeDelay);
    while (group && group->alpha > 0) {
        group->alpha = std::max(0.0f, group->alpha - m_FadeSpeed * Engine::Time::Delta());
        co_await Engine::NextFrame();
    }
}

void MessageDisplayerUI::Hide(const MessageTemplateData& toast) {
    // The tweens run on the label's parent. Left alive, they would go on changing a toast that may
    // soon hold another message.
    Tween::KillAll(*toast.Text->Owner().Parent());
    toast.Root->SetActive(false);
}

void MessageDisplayerUI::OnAttachment() {
    m_MessageTemplates.clear();
    for (std::size_t i = 0; i < Owner().ChildCount(); ++i) {
        auto& root = Owner().Child(i);
        // Toasts that aren't in use are inactive, and have to be found too.
        auto* group = root.GetInChildren<Engine::CanvasGroup>(Engine::Inactive::Include);
        group->alpha = 0;
        m_MessageTemplates.push_back({root, root.GetInChildren<Engine::Label>(Engine::Inactive::Include), group});
    }
}

const MessageDisplayerUI::MessageTemplateData* MessageDisplayerUI::FindShown(const std::string& text) const {
    for (const auto& toast : m_MessageTemplates) {
        if (toast.Root->ActiveSelf() && toast.Text->Text() == text) return &toast;
    }
    return nullptr;
}

const MessageDisplayerUI::MessageTemplateData& MessageDisplayerUI::GetMessageTemplate(const std::string& text) {
    // The same text goes back to the toast that already shows it, instead of filling a second one.
    if (const auto* same = FindShown(text)) return *same;
    const int previous = m_CurrentIndex++;
    for (const auto& toast : m_MessageTemplates) {
        if (!toast.Root->ActiveSelf()) return toast;
    }
    // With all toasts in use, they are replaced in turn: with 3 of them, a previous count of 4
    // takes index 1. The list must not be empty, which the push function checks beforehand.
    return m_MessageTemplates.at(std::max(previous, 0) % m_MessageTemplates.size());
}

void MessageDisplayerUI::Internal_PushMessage(const Engine::Wording& message) {
    const auto text = Slanted(message);
    // Has to be asked before SetText below, after which the toast would find its own new text.
    const bool stands = FindShown(text.Shaped());
    const auto toast = GetMessageTemplate(text.Shaped());
    auto& frame = *toast.Text->Owner().Parent();
    auto& place = *frame.Get<Engine::Rect>();
    Tween::KillAll(frame);  // what it showed before must not take this message away early

    // Changes the order of the children only; m_MessageTemplates keeps its own, so its indices
    // still fit.
    toast.Root->SetSiblingIndex(Owner().ChildCount() - 1);
    toast.Text->SetText(text);
    BreakLines(*toast.Text, place, *toast.Root->Get<Engine::Rect>());
    // The toast may have been taken over halfway through fading out.
    toast.CanvasGroup->alpha = 1;
    if (!stands) {  // a message that keeps coming would never get to its place
        place.anchoredPosition.x = 0;
        frame.SetLocalScale(0.5f);
    }
    toast.Root->SetActive(true);

    const float stay = Theme::GetSize("duration.toastStay"), leave = Theme::GetSize("duration.toastOut");
    // Slides towards the middle of the screen from where it is: to 50 for a frame anchored at 0,
    // to -50 for one at 1, and nowhere for one at 0.5.
    Tween::Value(
        frame, [&place] { return place.anchoredPosition.x; }, [&place](float x) { place.anchoredPosition.x = x; },
        100 * (0.5f - place.anchorMin.x), 0.4f);
    Tween::Scale(frame, Engine::Vec3(1), Theme::GetSize("duration.toastIn")).SetEase(Theme::GetEase("toastIn"));
    // Waits for the stay, counted from this push, so a repeated message stays up for its full time
    // again.
    Tween::Scale(frame, Engine::Vec3(0), leave).SetEase(Theme::GetEase("toastOut")).SetDelay(stay);
    // Fades along with the shrinking. Deactivating the root at the end is what lets
    // GetMessageTemplate hand this toast out as free.
    Tween::Value(
        frame, [group = toast.CanvasGroup] { return group->alpha; },
        [group = toast.CanvasGroup](float alpha) { group->alpha = alpha; }, 0, leave)
        .SetDelay(stay)
        .OnComplete([root = toast.Root] { root->SetActive(false); });
}

}  // namespace Trekmont::UISystem
