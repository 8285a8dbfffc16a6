#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
class Template;
}  // namespace Engine

namespace Casino {

/// The last fifteen numbers, and what the latest one brought.
class WinSequence : public Engine::Component {
public:
    const Engine::Template* historyPrefab = nullptr;
    Engine::Ref<Engine::SceneObject> historyContent;  // away until there is one
    Engine::Ref<Engine::SceneObject> winPanel;        // shown with what was won, and with the stake
    Engine::Ref<Engine::Label> winText;

    void ShowResult(int result, int totalWin, int totalBet) const;
    void HideWin() const;
};

}  // namespace Casino
