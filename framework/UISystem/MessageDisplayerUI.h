#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/text/Wording.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class CanvasGroup;
class Label;
}  // namespace Engine

namespace Trekmont::UISystem {

/// Short messages on the screen. Anybody may push one; without a player's screen nothing happens. Where there are
/// several places for them, they come to the one that was shown last. Its object's children are the toasts, used in
/// turn.
class MessageDisplayerUI : public PlayerUIBehaviour {
public:
    SoundPlayer warningSound;
    // For FadeMessage.
    float m_FadeDelay = 3;     // seconds
    float m_FadeSpeed = 0.3f;  // of the alpha, a second

    static void PushMessageByStringMessage(const Engine::Wording& message, bool playWarningSound);
    /// By its number in the table of messages.
    static void PushMessageByLocalizationIndex(int messageLocalizationIndex, bool playWarningSound);

    /// The message no longer holds: it disappears at once, if it is still there.
    static void Dismiss(const Engine::Wording& message);
    /// For a page that opens: older messages would lie over it.
    static void DismissAll() {
        if (instance) instance->Clear();
    }

    /// 1 while there is one to read, less as it fades.
    static float Shown();
    /// Messages wait until the result is released: there is something else to read first.
    [[nodiscard]] static std::shared_ptr<const void> HoldBack();

    /// Removes what is on the screen, at once.
    void Clear();
    /// For a scene's own messages; the toasts go by themselves.
    Engine::Sequence FadeMessage(Engine::Ref<Engine::CanvasGroup> group);

    void OnEnable() override { instance = this; }
    void OnAttachment() override;
    void OnDetachment() override { m_MessageTemplates.clear(); }

private:
    struct MessageTemplateData {
        Engine::Ref<Engine::SceneObject> Root;
        Engine::Ref<Engine::Label> Text;
        Engine::Ref<Engine::CanvasGroup> CanvasGroup;
    };
    void Internal_PushMessage(const Engine::Wording& message);
    void Warn();
    static void Hide(const MessageTemplateData& toast);
    const MessageTemplateData* FindShown(const std::string& text) const;
    /// A message that is still shown isn't shown twice.
    const MessageTemplateData& GetMessageTemplate(const std::string& text);

    static Engine::Sequence Later(std::function<void()> show);
    static bool Wait() { return FadeScreenUI::CoversView() || !held.expired(); }

    inline static Engine::Ref<MessageDisplayerUI> instance;
    inline static std::weak_ptr<const void> held;
    std::vector<MessageTemplateData> m_MessageTemplates;
    int m_CurrentIndex = -1;
    float m_WarnedAt = -1;
};

}  // namespace Trekmont::UISystem
