#include "store/UI/Notifications/NotificationTemplateUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"

namespace Velmora::UI {

void NotificationTemplateUI::Show(const Engine::Wording& text, std::string_view icon) {
    meesageText->SetText(text);
    if (!icon.empty()) messageIcon->icon = icon;
    Owner().SetActive(true);
}

}  // namespace Velmora::UI
