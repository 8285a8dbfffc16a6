#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Box;
class Button;
class Label;
}  // namespace Engine
namespace Trekmont::UISystem {
class CardRow;
}
namespace Velmora::Game {
struct Areas;
}

namespace Velmora::Game::Computer::UI {

/// An area of the shop or the storage room: the player's, for sale, or locked.
class OfficeUpgradeContentItem : public Engine::Component {
public:
    enum class State { Unlocked, ForSale, Locked };

    Engine::Ref<Trekmont::UISystem::CardRow> row;
    Engine::Ref<Engine::Box> numberBg;
    Engine::Ref<Engine::Label> numberText, sizeText, priceText;
    Engine::Ref<Engine::Button> adsFreeButton;
    Engine::Ref<Engine::SceneObject> unlockedTick;

    void Show(int number, const Areas& area, State state, bool isLevelTooLow, bool isOffered);
};

}  // namespace Velmora::Game::Computer::UI
