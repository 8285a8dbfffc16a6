/*
 * Builds a column in the top right corner, fills it with three notices and lists them in a
 * NotificationUI. The notices are made beforehand, inactive and without text, so one has to be
 * filled in and activated before it is seen. Pointer events are not blocked by the column or by
 * its notices.
 */
#include "content/screens/CornerNotices.h"

#include "content/screens/HudParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/UISystem/ReservedScreenArea.h"
#include "store/UI/Notifications/NotificationTemplateUI.h"
#include "store/UI/Notifications/NotificationUI.h"

namespace Velmora {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Ui;

namespace {

UI::NotificationTemplateUI& AddNotice(SceneObject& column) {
    auto& bubble = AddBubble(column, "notice", "hud");
    bubble.Get<Rect>()->Sized(0, 48);
    auto& group = bubble.Add<Engine::CanvasGroup>();
    group.blocksPointer = false;
    auto& notice = bubble.Add<UI::NotificationTemplateUI>();
    notice.canvasGroup = group;
    notice.messageIcon = Ui::AddIcon(bubble, "icon", "info", 24, "accent");
    notice.meesageText = Ui::AddLabel(bubble, "text", "", 17, "textOnDark");
    notice.meesageText->italic = true;
    bubble.SetActive(false);
    return notice;
}

}  // namespace

SceneObject& AddCornerNotices(SceneObject& page, float below) {
    // The loop below makes this many notices, so it is also the number of templates the
    // NotificationUI gets here.
    constexpr int Most = 3;
    auto& column = Ui::Column(page, "notices", 8);
    // Offsets count upwards from the anchor, hence the minus: with `below` at 100 the column hangs
    // 100 under the edge.
    column.Get<Rect>()->At({1, 1}, {-Engine::Theme::GetSize("space.screenEdge"), -below}).Sized(460, 0);
    column.Get<Stack>()->across = Stack::Place::End;
    column.Get<Stack>()->fits = true;
    column.Add<Engine::CanvasGroup>().blocksPointer = false;
    column.Add<Trekmont::UISystem::PanelUI>().m_ShowOnStart = true;
    column.Add<Trekmont::UISystem::ReservedScreenArea>();
    auto& notices = column.Add<UI::NotificationUI>();
    for (int i = 0; i < Most; ++i) notices.leftTopNotificationTemplates.emplace_back(AddNotice(column));
    return column;
}

}  // namespace Velmora
