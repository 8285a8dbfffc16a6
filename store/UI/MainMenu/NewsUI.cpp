#include "store/UI/MainMenu/NewsUI.h"

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Ui.h"
#include "legacy/Utility/ReverseHelperZumo.h"
#include "store/ScriptableObjects/News/NewsDataScriptableObject.h"
#include "store/UI/MainMenu/NewsUI_Template.h"

namespace Velmora::UI {

void NewsUI::OnWake() {
    openButton->OnClick.Add(this, &NewsUI::Open);
    exitButton->OnClick.Add(this, &NewsUI::Exit);
}

void NewsUI::OnStart() {
    const auto& data = *mewsDataScriptableObject;
    for (const auto& news : data.middleNewsList) {
        auto& object = middleNewsTemplatePrefab->Make(content.Get());
        if (ReverseHelperZumo::IsRightToLeft()) Engine::Ui::Mirror(object);  // as the panel around it already is
        auto& item = *object.Get<NewsUI_Template>();
        news.icon.ShowIn(*item.icon);
        item.ShowTag(news.newsType);
        templates.push_back(item);
    }
    for (const auto& [frame, news] : {std::pair{leftFrame1, &data.frameBanner1}, {leftFrame2, &data.frameBanner2}}) {
        news->icon.ShowIn(*frame->icon);
        frame->ShowTag(news->newsType);
    }
    SetTexts();
}

void NewsUI::SetTexts() {
    const auto& data = *mewsDataScriptableObject;
    for (std::size_t i = 0; i < templates.size(); ++i) {
        templates[i]->ShowHeader(data.middleNewsList[i]);
        templates[i]->ShowBody(data.middleNewsList[i]);
    }
    leftFrame1->ShowHeader(data.frameBanner1);
    leftFrame2->ShowHeader(data.frameBanner2);
}

void NewsUI::Open() {
    isOpen = true;
    SetTexts();  // the language may have changed since
    newsParent->SetActive(true);
}

void NewsUI::Exit() {
    isOpen = false;
    newsParent->SetActive(false);
}

void NewsUI::OnFrame() {
    if (isOpen && Engine::Input::WentDown(Engine::KeyCode::Escape)) Exit();
}

}  // namespace Velmora::UI
