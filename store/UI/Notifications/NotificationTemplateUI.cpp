/*
 * Runs one notice through its life: Show fills it and starts eight seconds, OnFrame counts them
 * down, and Leave fades it out and then deactivates its object. Show may interrupt this at any
 * point and starts it afresh.
 */
#include "store/UI/Notifications/NotificationTemplateUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"
#include "framework/Input/Focus.h"
#include "framework/UISystem/FadeScreenUI.h"

namespace Velmora::UI {

using Engine::Tween;

void NotificationTemplateUI::Show(const Engine::Wording& text, std::string_view icon) {
    meesageText->SetText(text);
    if (!icon.empty()) messageIcon->icon = icon;
    Owner().SetActive(true);
    // A fade left running would lower alpha again and finally deactivate the renewed notice.
    Tween::KillAll(*this);  // it may be disappearing
    canvasGroup->alpha = 1;
    secondsLeft = 8;
}

bool NotificationTemplateUI::Says(const Engine::Wording& text) const {
    // A notice that is fading out is still active, so it counts and can be revived by Show.
    return Owner().ActiveSelf() && meesageText->Text() == text.Shaped();
}

void NotificationTemplateUI::OnFrame() {
    // Once the time is up, the first test also keeps Leave from starting a new fade every frame.
    if (secondsLeft <= 0 || Trekmont::Focus::IsPaused() || Trekmont::UISystem::FadeScreenUI::CoversView()) return;
    secondsLeft -= Engine::Time::Delta();
    if (secondsLeft <= 0) Leave();
}

void NotificationTemplateUI::Leave() {
    float& alpha = canvasGroup->alpha;
    Tween::Value(
        *this, [&alpha] { return alpha; }, [&alpha](float value) { alpha = value; }, 0,
        Engine::Theme::GetSize("duration.toastOut"))
        .OnComplete([this] { Owner().SetActive(false); });
}

}  // namespace Velmora::UI
