#pragma once

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"

namespace Engine {
class Image;
class Label;
}  // namespace Engine

namespace Casino {

/// Tells for a moment what comes back from a bet, the stake included, or that it is lost. Only who sits there sees it.
class CasinoUIManager : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> uiGroup;
    Engine::Ref<Engine::Label> moneyText;
    Engine::Ref<Engine::Image> changeImage;  // an arrow
    Engine::Colour winColor, loseColor;

    void ShowMoneyStatur(int money);

    void OnDisable() override;

private:
    Engine::Sequence ScaleDown();
    Engine::SequenceHandle shown;
};

}  // namespace Casino
