#pragma once

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"

namespace Engine {
class Label;
class Rect;
}  // namespace Engine

namespace Velmora::UI {

/// Shows what a customer or a worker has to say, one message at a time.
class CustomerSpeechBubble : public Engine::Component {
public:
    static constexpr int WakePriority = 10;  // and with it the late frame: after the view has turned

    Engine::Ref<Engine::Label> speechText;
    Engine::Ref<Engine::Rect> speechTextParent;  // the bubble itself; as wide as its text
    float activeTime = 12;                       // seconds that a message stays

    bool IsActive() const { return isActive; }
    void ShowMessage(const Engine::Wording& message);
    void OnWake() override;
    void OnFrame() override;
    void OnLateFrame() override;

private:
    void Show(bool value);
    void FitText();
    bool StayInPicture();

    bool isActive = false;
    double endTime = 0;
    Engine::Vec3 place{0};  // over the head
};

}  // namespace Velmora::UI
