#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Arranges its object's children in a row, to inspect them.
class ProductsSortingEditor : public Engine::Component {
public:
    void ProductsSorting();
};

}  // namespace Velmora
