#pragma once

#include <functional>
#include <memory>

#include "engine/core/Ref.h"
#include "engine/scene/Component.h"
#include "store/Game/ProductPaint/SelectedPaintType.h"
#include "store/ScriptableObjects/Products/PersonType.h"
#include "store/ScriptableObjects/Products/ProductsType.h"

namespace Engine {
class Texture;
}

namespace Velmora::Game::ProductPaint {

/// The studio where the player paints. A screen of the computer opens it; it covers the shop until a design is bought
/// or the player leaves.
class PaintScene : public Engine::Component {
public:
    inline static Engine::Ref<PaintScene> Instance;
    /// Tells the screen that opened the studio that the player is back.
    using Closed = std::function<void()>;

    void ActiveProductPaintAre(int slotIndex, Closed closed);
    void ActiveWorkerTshirtPaintAre(PersonType person, Closed closed);
    void ActiveShoppingBagArea(Closed closed);
    /// Without buying.
    void DisablePaintArea();
    bool IsActive() const { return isActive; }

    /// Set while something else uses the back key, such as the choice of a file.
    bool StopExitButton = false;

    /// What is painted now, for files; none while the studio is closed.
    std::shared_ptr<const Engine::Texture> Picture() const;
    /// In place of what was painted. The player can take it back, and nothing is saved before he buys it.
    void LoadModelTexture(const Engine::Texture& picture);

private:
    bool isActive = false;
    SelectedPaintType selectedPaintType = SelectedPaintType::ProductPaint;
    Closed closed;
};

}  // namespace Velmora::Game::ProductPaint
