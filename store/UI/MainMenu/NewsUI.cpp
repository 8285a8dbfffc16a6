/*
 * Fills the news list and the two banners once from the data, and opens and closes the panel.
 * Opening takes the focus in pause mode and closing gives it back. The exit button and the focus's
 * callback both end in Exit, so the hold and the panel's visibility change together.
 */
#include "store/UI/MainMenu/NewsUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/RightToLeftMirror.h"
#include "store/ScriptableObjects/News/NewsDataScriptableObject.h"
#include "store/UI/MainMenu/NewsUI_Template.h"

namespace Velmora::UI {

using Trekmont::Focus;
using Trekmont::UISystem::RightToLeftMirror;

void NewsUI::OnWake() {
    openButton->OnClick.Add(this, &NewsUI::Open);
    exitButton->OnClick.Add(this, &NewsUI::Exit);
}

void NewsUI::OnStart() {
    const auto& data = *mewsDataScriptableObject;
    for (const auto& news : data.middleNewsList) {
        auto& item = *RightToLeftMirror::Make(*middleNewsTemplatePrefab, *content).Get<NewsUI_Template>();
        news.icon.ShowIn(*item.icon);
        item.ShowTag(news.newsType);
        item.ShowHeader(news);
        item.ShowBody(news);
    }
    // Pairs each frame with a pointer to its news, which avoids copying the data. Banners get an
    // icon, a tag and a header, but no body.
    for (const auto& [frame, news] : {std::pair{leftFrame1, &data.frameBanner1}, {leftFrame2, &data.frameBanner2}}) {
        news->icon.ShowIn(*frame->icon);
        frame->ShowTag(news->newsType);
        frame->ShowHeader(*news);
    }
}

void NewsUI::Open() {
    focus = Focus::Take(Focus::Mode::Pause, {}, [this] { Exit(); });
    newsParent->SetActive(true);
}

void NewsUI::Exit() {
    // Replacing the hold with an empty one ends the pause.
    focus = {};
    newsParent->SetActive(false);
}

}  // namespace Velmora::UI
