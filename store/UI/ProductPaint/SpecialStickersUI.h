#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game::ProductPaint::UI {

class StickersUI;

/// Lets the player import his own stickers.
class SpecialStickersUI : public Engine::Component {
public:
    static constexpr std::size_t MostStickers = 30;
    Engine::Ref<StickersUI> stickers;

    void ImportImage();

    void OnWake() override;
};

}  // namespace Velmora::Game::ProductPaint::UI
