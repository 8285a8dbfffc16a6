#include "store/UI/CustomerMessages/CustomerSpeechBubble.h"

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"

namespace Velmora::UI {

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

}  // namespace Velmora::UI
