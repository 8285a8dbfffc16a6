#pragma once

#include "engine/core/Colour.h"
#include "engine/scene/Component.h"

namespace Engine {
class Image;
class Label;
}  // namespace Engine

namespace Casino {

/// Shows for a moment what comes back from a bet, including the stake, or that it is lost. Only while the player sits
/// there.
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
