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

/// A board with words in the player's language, such as the sign in front of a house on offer.
class SaleSign : public Engine::Component {
public:
    enum class Board { Sale, Rent, Sold };
    struct Look {
        std::shared_ptr<Engine::Material> printed;  // with the town's own words; none: the words are always written
        std::shared_ptr<Engine::Material> blank;    // for words in other languages
        Engine::Wording words;
    };
    std::vector<Look> boards;  // by Board; a sign may have only the first ones
    std::vector<Engine::Ref<Engine::SolidText>> sides;

    void Show(Board board);
    void Hide();
    /// For words that no board is printed with.
    void Write(Engine::Wording words);

    void OnEnable() override;

private:
    void Paint() const;

    Board shown = Board::Sale;
};

}  // namespace Hollwick
