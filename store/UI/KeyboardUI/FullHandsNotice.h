#pragma once

#include "engine/scene/Component.h"

namespace Velmora::UI {

/// Answers who wants to use something, or to close the day, with his hands full.
class FullHandsNotice : public Engine::Component {
public:
    void OnFrame() override;
};

}  // namespace Velmora::UI
