#pragma once

#include <array>
#include <memory>

#include "engine/scene/Component.h"

namespace Engine {
class Material;
}

namespace Hollwick {

/// The board before a house that is on offer.
class SaleSign : public Engine::Component {
public:
    enum class Board { Sale, Rent, Sold };
    std::array<std::shared_ptr<Engine::Material>, 3> boards;

    void Show(Board board);
    void Hide();
};

}  // namespace Hollwick
