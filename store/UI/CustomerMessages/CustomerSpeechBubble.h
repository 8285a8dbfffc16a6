#pragma once

#include <optional>

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"
#include "engine/ui/Rect.h"

namespace Engine {
class Label;
}  // namespace Engine

namespace Velmora::UI {

/// Shows what a customer or a worker says, one message at a time. If several would overlap, only the one nearest to the
/// player's view is shown.
class CustomerSpeechBubble : public Engine::Component {
public:
    static constexpr int WakePriority = 10;  // makes OnLateFrame run after the view has turned

    Engine::Ref<Engine::Label> speechText;
    Engine::Ref<Engine::Rect> speechTextParent;  // the bubble itself; as wide as its text
    Engine::Ref<Engine::Rect> tail;              // points to the speaker
    float activeTime = 12;                       // seconds that a message stays

    bool IsActive() const { return isActive; }
    void ShowMessage(const Engine::Wording& message);
    /// Removes a message that is no longer true.
    void Hide() { Show(false); }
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

    std::optional<Engine::Area> seen;  // area on the screen, in pixels
    float distance = 0;                // from the player, in metres; increases away from the middle of the view
    bool isActive = false;
    double endTime = 0;
    Engine::Vec3 place{0};  // over the head
};

}  // namespace Velmora::UI
