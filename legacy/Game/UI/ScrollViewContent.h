#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Template;
}

namespace Hollwick {

struct ScrollViewContentSetting;
class ScrollViewContentTemplate;

/// Builds a short list of things to choose from, entry by entry. Derived classes receive the clicks.
class ScrollViewContent : public Engine::Component {
public:
    Engine::Ref<const Engine::Template> contentPrefab;  // with a ScrollViewContentTemplate
    Engine::Ref<Engine::SceneObject> contentTransform;

    const std::vector<Engine::Ref<ScrollViewContentTemplate>>& Templates() const { return templates; }
    /// Adds one entry at the end, then fills the one at that index.
    virtual void SpawnContentPrefabs(const ScrollViewContentSetting& setting, int templateIndex);
    /// Hides the parts that the setting leaves empty.
    virtual void UpdateTemplate(const ScrollViewContentSetting& setting, int templateIndex);
    virtual void ButtonClick(int /*templateIndex*/, int /*buttonIndex*/) {}

private:
    std::vector<Engine::Ref<ScrollViewContentTemplate>> templates;
};

}  // namespace Hollwick
