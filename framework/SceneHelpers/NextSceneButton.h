#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

/// Makes the button on its object lead to the next scene.
class NextSceneButton : public Engine::Component {
public:
    /// Does nothing in the last one.
    static void OnButtonClick();

    void OnStart() override;
};

}  // namespace Trekmont
