#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Casino {

class ChipManager;
class GhostStack;
class SceneRoulette;
class WinSequence;

/// The roulette table's screen: what lies on the cloth, and what the player can do.
class RouletteUI : public Engine::Component {
public:
    Engine::Ref<SceneRoulette> table;
    Engine::Ref<ChipManager> chips;
    Engine::Ref<WinSequence> winSequience;
    Engine::Ref<GhostStack> ghost;
    Engine::Ref<Engine::Label> textBet, textBalance;
    Engine::Ref<Engine::Button> clearButton, undoButton, rebetButton, rollButton;

    void OnWake() override;
    void OnEnable() override { Refresh(); }

private:
    void Refresh();
    void UpdateLocalPlayerText() const;
};

}  // namespace Casino
