#pragma once

#include <optional>

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"
#include "engine/ui/Rect.h"

namespace Engine {
class Label;
}  // namespace Engine

namespace Velmora::UI {

/// Shows what a customer or a worker has to say, one message at a time. Of several that would lie over each other, only
/// the one before the player is seen.
class CustomerSpeechBubble : public Engine::Component {
public:
    static constexpr int WakePriority = 10;  // and with it the late frame: after the view has turned

    Engine::Ref<Engine::Label> speechText;
    Engine::Ref<Engine::Rect> speechTextParent;  // the bubble itself; as wide as its text
    Engine::Ref<Engine::Rect> tail;              // points to who speaks
    float activeTime = 12;                       // seconds that a message stays

    bool IsActive() const { return isActive; }
    void ShowMessage(const Engine::Wording& message);
    /// What was said isn't so any more.
    void TakeBack() { Show(false); }
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;
    void OnLateFrame() override;

private:
    void Show(bool value);
    void FitText();
    std::optional<Engine::Area> StayInPicture();
    bool GivesWay(const Engine::Area& wanted) const;
    void BeSeen(std::optional<Engine::Area> where);

    std::optional<Engine::Area> seen;  // where on the screen, in pixels
    float distance = 0;                // from the player, in metres; longer for who isn't looked at
    bool isActive = false;
    double endTime = 0;
    Engine::Vec3 place{0};  // over the head
};

}  // namespace Velmora::UI
