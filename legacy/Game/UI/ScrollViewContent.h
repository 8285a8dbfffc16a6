#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Hollwick {

struct ScrollViewContentSetting;
class ScrollViewContentTemplate;

/// Builds a short list of things to choose from, entry by entry. Whoever derives from it hears of the clicks.
class ScrollViewContent : public Engine::Component {
public:
    Engine::Ref<const Engine::Template> contentPrefab;  // with a ScrollViewContentTemplate
    Engine::Ref<Engine::SceneObject> contentTransform;

    const std::vector<Engine::Ref<ScrollViewContentTemplate>>& Templates() const { return templates; }
    /// One more at the end; then fills the one at that place.
    virtual void SpawnContentPrefabs(const ScrollViewContentSetting& setting, int templateIndex);
    /// What it says nothing about is hidden.
    virtual void UpdateTemplate(const ScrollViewContentSetting& setting, int templateIndex);
    virtual void ButtonClick(int /*templateIndex*/, int /*buttonIndex*/) {}

private:
    std::vector<Engine::Ref<ScrollViewContentTemplate>> templates;
};

}  // namespace Hollwick
