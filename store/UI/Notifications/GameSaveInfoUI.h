#pragma once

#include "engine/scene/Component.h"

namespace Velmora::UI {

/// Shows its object's first child while the game is being saved, and for a moment after.
class GameSaveInfoUI : public Engine::Component {
public:
    void OnEnable() override;

private:
    void SaveStart();
    void SaveEnd();

    Engine::SequenceHandle hiding;
};

}  // namespace Velmora::UI
