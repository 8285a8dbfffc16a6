#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Lays what is below its object out in a row, to look at.
class ProductsSortingEditor : public Engine::Component {
public:
    void ProductsSorting();
};

}  // namespace Velmora
