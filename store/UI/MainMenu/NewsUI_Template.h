/*
 * Declares one news item, whose tag, header and body are filled by separate calls, so that an
 * owner can leave some out.
 */
#pragma once

#include "engine/scene/Component.h"
#include "store/ScriptableObjects/News/NewsData.h"

namespace Engine {
class Image;
class Label;
}  // namespace Engine

namespace Velmora::UI {

/// One piece of news.
class NewsUI_Template : public Engine::Component {
public:
    Engine::Ref<Engine::Label> headerText;
    // Touched only by ShowBody, which NewsUI doesn't call for its banners.
    Engine::Ref<Engine::Label> bodyText;
    Engine::Ref<Engine::Image> icon;
    // At most one of these is active after ShowTag.
    Engine::Ref<Engine::SceneObject> newsTag, eventTag, upcomingTag;

    void ShowTag(Data::NewsType type);
    void ShowHeader(const Data::NewsData& news);
    void ShowBody(const Data::NewsData& news);
};

}  // namespace Velmora::UI
