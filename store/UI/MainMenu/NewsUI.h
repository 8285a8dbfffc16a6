#pragma once

#include <memory>

#include "engine/scene/Component.h"
#include "framework/Input/Focus.h"

namespace Engine {
class Button;
class Template;
}  // namespace Engine

namespace Velmora::Data {
class NewsDataScriptableObject;
}  // namespace Velmora::Data

namespace Velmora::UI {

class NewsUI_Template;

/// The news: two banners at the side, and the list between them.
class NewsUI : public Engine::Component {
public:
    std::shared_ptr<const Data::NewsDataScriptableObject> mewsDataScriptableObject;
    Engine::Ref<const Engine::Template> middleNewsTemplatePrefab;
    Engine::Ref<Engine::SceneObject> content;
    Engine::Ref<Engine::SceneObject> newsParent;
    Engine::Ref<NewsUI_Template> leftFrame1, leftFrame2;
    Engine::Ref<Engine::Button> openButton, exitButton;

    void Open();
    void Exit();

    void OnWake() override;
    void OnStart() override;

private:
    Trekmont::Focus::Hold focus;
};

}  // namespace Velmora::UI
