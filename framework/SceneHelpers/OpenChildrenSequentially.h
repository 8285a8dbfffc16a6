#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

/// Its object's children appear one after the other.
class OpenChildrenSequentially : public Engine::Component {
public:
    float delayBetweenChildren = 1;

    void OnStart() override { StartSequence(Open()); }

private:
    Engine::Sequence Open();
};

}  // namespace Trekmont
