#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Tunewell {

/// Hides what a weak device can do without. Put it on an object that it doesn't hide.
class QualityUpdater : public Engine::Component {
public:
    bool closeOnLow = false;
    bool closeOnMedium = false;
    std::vector<Engine::Ref<Engine::SceneObject>> objects;

    void CloseActive();

    void OnEnable() override;
    void OnStart() override { CloseActive(); }

private:
    void SetObjectsActive(bool value);
};

}  // namespace Tunewell
