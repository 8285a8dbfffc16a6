#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Prepares the text of the label on its object for languages that are written from right to left.
class ReverseHelper : public Engine::Component {
public:
    bool activeOnStart = false;

    /// Call it after each change of the label's text.
    void RTL();

    void OnStart() override;
};

}  // namespace Velmora
