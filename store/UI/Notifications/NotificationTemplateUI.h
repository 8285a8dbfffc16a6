#pragma once

#include <string_view>

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"

namespace Engine {
class CanvasGroup;
class Image;
class Label;
}  // namespace Engine

namespace Velmora::UI {

/// A notice in the corner. It disappears after a while, but not while the night or a page covers it.
class NotificationTemplateUI : public Engine::Component {
public:
    Engine::Ref<Engine::Label> meesageText;
    Engine::Ref<Engine::Image> messageIcon;
    Engine::Ref<Engine::CanvasGroup> canvasGroup;

    /// Without an icon it keeps its last one.
    void Show(const Engine::Wording& text, std::string_view icon);
    /// Whether that text is visible there now.
    bool Says(const Engine::Wording& text) const;

    void OnFrame() override;

private:
    void Leave();

    float secondsLeft = 0;
};

}  // namespace Velmora::UI
