#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

/// Writes the name of a street on its sign: the text is on the same object.
class StreetIdentifier : public Engine::Component {
public:
    int id = 0;

    void OnStart() override;
};

}  // namespace Hollwick
