#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Velmora::Game::ProductPaint::UI {

/// Brings a whole design in from a file, and writes one out.
class ImportExportCustomizedTexture : public Engine::Component {
public:
    Engine::Ref<Engine::Button> importButton, exportButton;

    void ImportImage();
    void SaveTexture();

    void OnWake() override;
};

}  // namespace Velmora::Game::ProductPaint::UI
