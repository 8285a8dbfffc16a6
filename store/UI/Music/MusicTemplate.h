/*
 * Declares a row for one track. Its buttons get their handlers from whoever makes the row, which
 * also tells it when to change its look.
 */
#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Velmora::Data {
struct MusicData;
}

namespace Velmora::Game::Music::UI {

/// A track in the list.
class MusicTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Button> playButton, pauseButton;
    Engine::Ref<Engine::Label> musicNameText;
    Engine::Ref<Engine::Image> note;
    // Null until Init, and not owned. MusicUI compares this address to find the current track's
    // row.
    const Data::MusicData* MusicData = nullptr;

    void Init(const Data::MusicData& track);
    void Show(bool playing);
};

}  // namespace Velmora::Game::Music::UI
