#include "store/UI/Notifications/NotificationTemplateUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"

namespace Velmora::UI {

using Engine::Tween;

void NotificationTemplateUI::Show(const Engine::Wording& text, std::string_view icon) {
    constexpr float Stays = 8;
    meesageText->SetText(text);
    if (!icon.empty()) messageIcon->icon = icon;
    Owner().SetActive(true);
    Tween::KillAll(*this);  // it may be leaving
    float& alpha = canvasGroup->alpha;
    alpha = 1;
    Tween::Value(
        *this, [&alpha] { return alpha; }, [&alpha](float value) { alpha = value; }, 0,
        Engine::Theme::GetSize("duration.toastOut"))
        .SetDelay(Stays)
        .OnComplete([this] { Owner().SetActive(false); });
}

}  // namespace Velmora::UI
