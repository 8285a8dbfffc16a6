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

/// One notice in the corner. It leaves by itself after a while; behind the night or a page it waits to be read.
class NotificationTemplateUI : public Engine::Component {
public:
    Engine::Ref<Engine::Label> meesageText;
    Engine::Ref<Engine::Image> messageIcon;
    Engine::Ref<Engine::CanvasGroup> canvasGroup;

    /// Without an icon it keeps the one that it has.
    void Show(const Engine::Wording& text, std::string_view icon);
    /// It can be read there now.
    bool Says(const Engine::Wording& text) const;

    void OnFrame() override;

private:
    void Leave();

    float secondsLeft = 0;
};

}  // namespace Velmora::UI
