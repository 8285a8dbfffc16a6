#pragma once

#include <memory>
#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
class LongList;
class Slider;
class Texture;
}  // namespace Engine
namespace Velmora::Game::ProductPaint {
class ImportedStickersData;
class PaintingHand;
}  // namespace Velmora::Game::ProductPaint

namespace Velmora::Game::ProductPaint::UI {

/// The game's stickers, and those that the player imported. The sliders also change the last one on the model.
class StickersUI : public Engine::Component {
public:
    Engine::Ref<PaintingHand> hand;
    Engine::Ref<Engine::Button> readyMadeButton, ownButton;
    Engine::Ref<Engine::Button> importButton;  // among the player's own stickers
    Engine::Ref<Engine::LongList> list;
    Engine::Ref<Engine::Slider> rotationSlider;  // degrees, clockwise
    Engine::Ref<Engine::Slider> sizeSlider;      // millimetres

    /// Reloads the player's own stickers, and selects the newest.
    void ShowImported();

    void OnWake() override;
    void OnEnable() override { LoadStickers(); }

private:
    using Picture = std::shared_ptr<const Engine::Texture>;
    struct Entry {
        Picture picture;
        std::shared_ptr<const ImportedStickersData> ImportedStickerData{};  // none for the game's own
    };
    void Show(bool own);
    void LoadStickers();
    void Fill(Engine::SceneObject& row, int entry);
    void OnStickerSelected(std::size_t entry);
    void RemoveButtonClick(const ImportedStickersData& sticker);

    bool showsOwn = false;
    std::vector<Entry> entries;
};

}  // namespace Velmora::Game::ProductPaint::UI
