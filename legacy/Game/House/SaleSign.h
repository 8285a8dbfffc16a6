#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"

namespace Engine {
class Material;
class SolidText;
}  // namespace Engine

namespace Hollwick {

/// A board with words on it, as before a house that is on offer, in the player's language.
class SaleSign : public Engine::Component {
public:
    enum class Board { Sale, Rent, Sold };
    struct Look {
        std::shared_ptr<Engine::Material> printed;  // as the town has them; none: it is always written
        std::shared_ptr<Engine::Material> blank;    // to write on in any other language
        Engine::Wording words;
    };
    std::vector<Look> boards;  // in this order, as many as it needs
    std::vector<Engine::Ref<Engine::SolidText>> sides;

    void Show(Board board);
    void Hide();
    /// What no board is printed with.
    void Write(Engine::Wording words);

    void OnEnable() override;

private:
    void Paint() const;

    Board shown = Board::Sale;
};

}  // namespace Hollwick
