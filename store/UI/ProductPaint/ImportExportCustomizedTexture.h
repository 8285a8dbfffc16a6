#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Velmora::Game::ProductPaint::UI {

/// Imports a whole design from a file, and exports one.
class ImportExportCustomizedTexture : public Engine::Component {
public:
    Engine::Ref<Engine::Button> importButton, exportButton;

    void ImportImage();
    void SaveTexture();

    void OnWake() override;
};

}  // namespace Velmora::Game::ProductPaint::UI
