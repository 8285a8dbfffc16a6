#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

/// Lets its object grow tall and shrink again.
class CustomScaleAnimation : public Engine::Component {
public:
    float startYScale = 0;
    float endYScale = 1;
    float upDuration = 4;
    float downDuration = 8;
    bool loop = true;  // otherwise it only grows

    void OnStart() override { SetHeight(startYScale); }
    void OnFrame() override;

private:
    void SetHeight(float scale);

    float timer = 0;
    bool scalingUp = true;
};

}  // namespace Trekmont
