#pragma once

#include "engine/ui/Graphic.h"

namespace Velmora::Game::Music::UI {

/// Bars that dance while there is music.
class SoundBars : public Engine::Graphic {
public:
    void Play() { playing = true; }
    void Pause() { playing = false; }
    void Paint(Engine::Painter& painter, const Engine::Area& area) const override;
    void OnFrame() override;

private:
    float time = 1;
    bool playing = false;
};

}  // namespace Velmora::Game::Music::UI
