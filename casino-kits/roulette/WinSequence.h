#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
class Template;
}  // namespace Engine

namespace Casino {

class CasinoUIManager;

/// The last fifteen numbers, and what the latest one paid.
class WinSequence : public Engine::Component {
public:
    const Engine::Template* historyPrefab = nullptr;
    Engine::Ref<Engine::SceneObject> historyContent;  // hidden until there is a number
    Engine::Ref<Engine::SceneObject> resultPanel;     // the latest one, until the next spin
    Engine::Ref<Engine::Label> resultText;
    Engine::Ref<Engine::SceneObject> winPanel;  // beside it: what it won
    Engine::Ref<Engine::Label> winText;
    Engine::Ref<CasinoUIManager> casinoUIManager;

    void ShowResult(int result, int totalWin, int totalBet) const;
    void HideWin() const;
    void HideResult() const;
};

}  // namespace Casino
