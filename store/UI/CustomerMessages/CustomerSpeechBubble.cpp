#include "store/UI/CustomerMessages/CustomerSpeechBubble.h"

#include "engine/core/Random.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/storage/Preferences.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "legacy/Utility/ReverseHelperZumo.h"
#include "store/UI/MainMenu/MainMenuUI.h"

namespace Velmora::UI {

void CustomerSpeechBubble::Show(bool value) {
    isActive = value;
    speechTextParent->Owner().SetActive(value);
}

void CustomerSpeechBubble::ShowMessage(const std::string& message) {
    constexpr float Margins = 40;
    const std::string face = Engine::Random::Range(0.0f, 1.0f) <= 0.5f ? "face-sad" : "face-puzzled";
    const std::string sprite = "<color=#FFFFFF><size=50><sprite=" + face + "></size></color>";
    const std::string text = ReverseHelperZumo::RTL(message);
    const bool isArabic = Engine::Preferences::GetString(Trekmont::UISystem::MainMenuUI::LocalePreference) == "ar";
    speechText->SetText(isArabic ? sprite + " " + text : text + "  " + sprite);
    speechTextParent->size.x = speechText->PreferredSize().x + Margins;
    endTime = Engine::Time::Now() + activeTime;
    Show(true);
}

void CustomerSpeechBubble::OnFrame() {
    if (!isActive) return;
    if (Engine::Time::Now() >= endTime) return Show(false);
    const auto* camera = Engine::Camera::Main();
    if (!camera) return;
    const auto ahead = camera->Owner().Forward();
    Owner().SetRotation(Engine::LookRotation({ahead.x, 0, ahead.z}));
}

}  // namespace Velmora::UI
