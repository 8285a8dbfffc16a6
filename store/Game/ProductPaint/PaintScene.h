#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/core/Ref.h"
#include "engine/render/Light.h"
#include "framework/Input/Focus.h"
#include "store/Game/ProductPaint/SelectedPaintType.h"
#include "store/ScriptableObjects/Products/PersonType.h"
#include "store/ScriptableObjects/Products/ProductsType.h"

namespace Engine {
class Camera;
class Canvas;
class Material;
class Template;
class Texture;
}  // namespace Engine
namespace Trekmont::UISystem {
class PanelUI;
}
namespace Velmora::Data::ProductPaint {
struct PaintableShoppingBagData;
}
namespace Velmora::Data::Products {
class ProductScriptableObjects;
}

namespace Velmora::Game::ProductPaint {

class PaintSceneManken;
class PaintablePreviewModelController;
class PaintableShoppingBag;
class PaintedPicture;
class PaintingHand;

/// The studio where the player paints. It is opened from the computer, and covers the shop until a design is bought or
/// the player leaves.
class PaintScene : public Engine::Component {
public:
    inline static Engine::Ref<PaintScene> Instance;
    /// Tells the screen that opened the studio that it is closed.
    using Closed = std::function<void()>;

    Engine::Ref<Engine::SceneObject> parent;  // the room, active only while painting or taking a photo
    Engine::Ref<Engine::Canvas> screen;       // shown while painting; hides all canvases behind it
    Engine::Ref<Engine::SceneObject> dressSpawnPoint, shoppingBagSpawnPoint;  // turntables for the model
    Engine::Ref<const Engine::Template> malePaintableMankenPrefab, femalePaintableMankenPrefab;
    Engine::Ref<Engine::Camera> virtualCamera;
    Engine::Ref<Engine::Camera> photoCamera;  // takes the design's picture for the computer
    Engine::Ref<PaintingHand> hand;
    Engine::Ref<Trekmont::UISystem::PanelUI> leaveQuestion;  // asked before a painting is lost

    void ActiveProductPaintAre(int slotIndex, Closed closed);
    void ActiveWorkerTshirtPaintAre(PersonType person, Closed closed);
    void ActiveShoppingBagArea(Closed closed);
    /// Closes the studio without buying.
    void DisablePaintArea();
    /// Asks first if the painting hasn't been bought.
    void Leave();
    /// Calls `goOn`, which loses the painting. Asks first if the painting hasn't been bought.
    void AskBeforeLosing(std::function<void()> goOn);
    /// The same question, when the player closes the game. Returns false if there is nothing to ask.
    bool AskBeforeClosing();
    bool IsAskingBeforeClosing() const;
    /// The player has agreed.
    void DiscardPainting() { whenDiscarded(); }
    bool IsActive() const { return isActive; }

    /// Set while something else uses the back key, such as a file dialog.
    bool StopExitButton = false;

    /// The current painting, for export; none while the studio is closed.
    std::shared_ptr<const Engine::Texture> Picture() const;
    /// Replaces the painting. The player can undo this, and nothing is saved before he buys it.
    void LoadModelTexture(const Engine::Texture& picture);

    /// A mannequin in the staff's shirt, the designed one or else the plain one. None without a screen.
    std::shared_ptr<const Engine::Texture> PhotographUniform(PersonType wearer);

    SelectedPaintType PaintType() const { return selectedPaintType; }
    /// After payment: saves the design and leaves.
    void BuyPaintTexture();

    /// Where the screen has room for the model: distance to the right of the middle, and width, in screen heights.
    float middle = 0, width = 1;

    // --- models to paint on: new cloth each time ---
    /// Does nothing for a garment that isn't offered.
    void StartNewDesign(ProductsType productType, PersonType personType, int selectedColorIndex);
    void StartNewShoppingBagDesign(const Data::ProductPaint::PaintableShoppingBagData& bag, int colour);
    const Data::Products::ProductScriptableObjects* SelectedProductScriptableObject() const {
        return selectedProduct.get();
    }
    int SelectedColour() const { return selectedColorMatIndex; }
    const Data::ProductPaint::PaintableShoppingBagData* SelectedBag() const { return selectedBag; }
    int SelectedSlotDataIndex() const { return selectedSlotDataIndex; }

    void OnWake() override;
    void OnFrame() override;
    void OnLateFrame() override;
    void OnDestroy() override;

private:
    using Product = std::shared_ptr<const Data::Products::ProductScriptableObjects>;
    void Open(SelectedPaintType type, Closed whenClosed);
    void ShowRoom(bool shown);
    void CoverScreens();
    void UncoverScreens();
    /// Replaces the last model.
    Engine::SceneObject& Spawn(const Engine::Template& prefab, Engine::SceneObject& point);
    void SpawnManken(ProductsType productType, PersonType personType);
    /// In the plain uniform.
    void SpawnWorker(PersonType person);
    void SpawnShoppingBag(const Engine::Template& bag);
    void Wear(const Product& product, int colour);
    void ShowModel(PaintablePreviewModelController& newModel);
    /// Shows an earlier design, as soon as it is read.
    void Show(PaintedPicture& picture);
    void SaveDesign();
    /// Shows only what is on the turntable, with a transparent background.
    std::shared_ptr<const Engine::Texture> Photograph(const Engine::SceneObject& subject);
    /// The distance from which the whole model is visible, with that much room around it.
    float DistanceOf(const Engine::Camera& camera, float room) const;
    void UpdateVirtualCameraFov(float share);  // moves the camera; its field of view stays
    void UpdatePhotoCameraPosition();

    Trekmont::Focus::Hold focus;
    bool isActive = false;
    std::function<void()> whenDiscarded;  // what the player wanted when he was asked
    bool isGameClosing = false;           // whether that was to close the game
    SelectedPaintType selectedPaintType = SelectedPaintType::ProductPaint;
    Closed closed;
    // Restored on closing.
    Engine::Lighting shopLight;
    std::vector<Engine::Ref<Engine::Canvas>> covered;

    // One of the two, and the model on it that is painted.
    Engine::Ref<PaintSceneManken> CurrenManken;
    Engine::Ref<PaintableShoppingBag> CurrentShoppingBag;
    Engine::Ref<PaintablePreviewModelController> model;
    int selectedSlotDataIndex = 0;
    Product selectedProduct;
    int selectedColorMatIndex = 0;
    PersonType selectedWorkerPaintPersonType = PersonType::Man;
    const Data::ProductPaint::PaintableShoppingBagData* selectedBag = nullptr;
};

}  // namespace Velmora::Game::ProductPaint
