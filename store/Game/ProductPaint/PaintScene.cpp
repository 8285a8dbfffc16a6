/*
 * Runs the room where the player paints a garment, a staff shirt or a shopping bag. The three
 * methods that start painting put a model on a turntable, load the earlier picture onto it and
 * then call Open, which takes the focus, swaps the light and hides the screens behind. While the
 * room is open, the camera follows the hand's zoom and height each frame. Buying saves the design
 * first; leaving asks first if there is something to undo; both end in DisablePaintArea.
 * PhotographUniform borrows the room for a moment, without focus or screen.
 */
#include "store/Game/ProductPaint/PaintScene.h"

#include <algorithm>

#include "engine/app/Application.h"
#include "engine/core/SmoothingFactor.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Renderer.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"
#include "framework/UISystem/PanelUI.h"
#include "store/Game/ProductPaint/PaintSceneManken.h"
#include "store/Game/ProductPaint/PaintablePreviewModelController.h"
#include "store/Game/ProductPaint/PaintableShoppingBag.h"
#include "store/Game/ProductPaint/PaintedProductDatasHolder.h"
#include "store/Game/ProductPaint/PaintingHand.h"
#include "store/Game/ProductPaint/ProductDesignSlotsHolder.h"
#include "store/Game/ProductPaint/ProductPaintsManager.h"
#include "store/ScriptableObjects/ProductPaint/ProductPaintSettingsScriptableObject.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"

namespace Velmora::Game::ProductPaint {

using Engine::Material;
using Engine::Vec3;
using Trekmont::Focus;

namespace {

ProductPaintsManager& Designs() { return *ProductPaintsManager::Instance; }

const auto& Offers() { return *Designs().productPaintSettingsScriptableObject; }

/// Half the picture's height at a distance of one metre.
float SlopeOf(const Engine::Camera& camera) {
    // The field of view is horizontal: at 90 degrees half the width at one metre is 1, and half
    // the height 0.5625.
    constexpr float PictureHeight = 9.0f / 16;  // of its width
    return std::tan(glm::radians(camera.fieldOfView / 2)) * PictureHeight;
}

/// Even and white, so that colours on the cloth look as chosen.
Engine::Lighting StudioLight() {
    auto light = Engine::Lighting::Studio();
    light.sun = {0.62f, 0.60f, 0.57f};
    light.skyUp = {0.80f, 0.78f, 0.78f};
    light.skyDown = {0.62f, 0.57f, 0.58f};
    return light;
}

}  // namespace

void PaintScene::OnWake() {
    // Room and screen are hidden to match isActive, which starts as false.
    Instance = this;
    parent->SetActive(false);
    screen->Owner().SetActive(false);
}

/// The player may go to the main menu from here, and what lay behind the studio may outlive the shop.
void PaintScene::OnDestroy() {
    if (!isActive) return;
    // Light and canvases are put back directly, without ShowRoom, and the screen that opened the
    // studio isn't told.
    Engine::Lighting::Current() = shopLight;
    UncoverScreens();
    ProductPaintsManager::OnPaintSceneClose();
}

void PaintScene::OnFrame() {
    if (!isActive) return;
    CoverScreens();
    constexpr float Pace = 10;
    // Unscaled time keeps the camera gliding while the studio holds the focus in Pause mode.
    UpdateVirtualCameraFov(Engine::SmoothingFactor(Pace, Engine::Time::UnscaledDelta()));
}

/// Overrides the light of the time of day.
void PaintScene::OnLateFrame() {
    if (isActive) Engine::Lighting::Current() = StudioLight();
}

// --- coming and going ---------------------------------------------------------------------------------------------

void PaintScene::ActiveProductPaintAre(int slotIndex, Closed whenClosed) {
    selectedSlotDataIndex = slotIndex;
    const auto& slot =
        *Designs().productDesignSlotDatas->productDesignSlotDataList.at(static_cast<std::size_t>(slotIndex));
    const auto design = Designs().paintDatasHolder->GetPaintByID(slot.lastPaintSpecialID);
    // Anything missing, be it the painting, its record or its garment, leads to a new design: a
    // man's T-shirt in colour 1.
    if (slot.IsPainted() && design && design->ProductScriptableObjectInstanced) {
        // The model has to be there before Show, which paints on the one that is current when it
        // is called.
        Wear(design->ProductScriptableObjectInstanced, design->colorMatIndex);
        Show(design->base64);
    } else {
        constexpr int FirstColour = 1;
        StartNewDesign(ProductsType::Tshirt, PersonType::Man, FirstColour);
    }
    Open(SelectedPaintType::ProductPaint, std::move(whenClosed));
}

void PaintScene::ActiveWorkerTshirtPaintAre(PersonType person, Closed whenClosed) {
    selectedWorkerPaintPersonType = person;
    SpawnWorker(person);
    Show(Designs().paintDatasHolder->WorkerPaintOf(person).base64);
    Open(SelectedPaintType::WorkerTshirtPaint, std::move(whenClosed));
}

void PaintScene::ActiveShoppingBagArea(Closed whenClosed) {
    auto& bag = *Designs().paintDatasHolder->shoppingBagPaintData;
    // A bag that was never painted starts in colour 1, whatever index its record holds.
    const int colour = bag.base64.IsEmpty() ? 1 : bag.colorMatIndex;
    StartNewShoppingBagDesign(*Offers().GetShoppingBagByID(bag.shoppingBagPrefabID), colour);
    Show(bag.base64);
    Open(SelectedPaintType::ShoppingBagPaint, std::move(whenClosed));
}

void PaintScene::Open(SelectedPaintType type, Closed whenClosed) {
    selectedPaintType = type;
    closed = std::move(whenClosed);
    // Going back asks to leave rather than closing at once, except while StopExitButton is set.
    focus = Focus::Take(Focus::Mode::Pause, {}, [this] {
        if (!StopExitButton) Leave();
    });
    ShowRoom(true);
    screen->Owner().SetActive(true);
    CoverScreens();
    // A share of 1 puts the camera in place at once, with no glide from where the last model left
    // it. This reads the model's mesh, so a model must be shown before Open is called.
    UpdateVirtualCameraFov(1);
    ProductPaintsManager::OnPaintSceneOpen();
}

void PaintScene::ShowRoom(bool shown) {
    // A second call with the same value does nothing. Without this check, opening twice would
    // store the studio's light as the shop's.
    if (std::exchange(isActive, shown) == shown) return;
    // The same swap serves both ways: on opening it stores the shop's light, on closing it puts it
    // back.
    std::swap(shopLight, Engine::Lighting::Current());
    if (shown) Engine::Lighting::Current() = StudioLight();
    parent->SetActive(shown);
    if (!shown) UncoverScreens();
}

/// Includes screens that open while the player paints, such as the day's report: they wait for him.
void PaintScene::CoverScreens() {
    for (auto* canvas : Engine::Canvas::Shown(Engine::Canvas::Space::Screen)) {
        // The studio's own canvas has this order, so it stays, as does everything above it.
        if (canvas->order >= screen->order) continue;
        canvas->SetEnabled(false);
        covered.emplace_back(*canvas);
    }
}

void PaintScene::UncoverScreens() {
    // The list is emptied first, so each canvas is enabled once; those destroyed in the meantime
    // are skipped.
    for (const auto& canvas : std::exchange(covered, {}))
        if (canvas) canvas->SetEnabled(true);
}

void PaintScene::Leave() {
    AskBeforeLosing([this] { DisablePaintArea(); });
}

void PaintScene::AskBeforeLosing(std::function<void()> goOn) {
    // Cleared for each new question, so that an earlier attempt to close the game isn't taken for
    // the reason of this one.
    isGameClosing = false;
    // Kept until DiscardPainting calls it: at once if there is nothing to undo, otherwise when the
    // player agrees.
    whenDiscarded = std::move(goOn);
    if (hand->CanUndo()) leaveQuestion->Show(true);
    else DiscardPainting();
}

bool PaintScene::AskBeforeClosing() {
    // False leaves the closing to the caller. True means that the question is shown and that its
    // consent closes the game.
    if (!isActive || !hand->CanUndo()) return false;
    AskBeforeLosing([this] {
        DisablePaintArea();
        Engine::Application::Close(true);
    });
    // Must follow AskBeforeLosing, which resets it.
    isGameClosing = true;
    return true;
}

bool PaintScene::IsAskingBeforeClosing() const { return isGameClosing && leaveQuestion->IsVisible(); }

void PaintScene::DisablePaintArea() {
    if (!isActive) return;
    focus = {};
    leaveQuestion->Show(false);
    ShowRoom(false);
    screen->Owner().SetActive(false);
    hand->SetModel(nullptr);
    // Taken out of the member before the call, so it runs once, and a new one set during the call
    // isn't lost.
    if (const auto tell = std::exchange(closed, nullptr)) tell();
    ProductPaintsManager::OnPaintSceneClose();
}

// --- the model ----------------------------------------------------------------------------------------------------

void PaintScene::StartNewDesign(ProductsType productType, PersonType personType, int selectedColorIndex) {
    const auto& garments = Designs().basePaintableProductsScriptableObjecet->allProductsDataList;
    const auto found = std::ranges::find_if(garments, [&](const auto& garment) {
        return garment->productData.productsType == productType && garment->productData.personType == personType;
    });
    // If no garment matches, the current model and selection stay.
    if (found != garments.end()) Wear(*found, selectedColorIndex);
}

void PaintScene::Wear(const Product& product, int colour) {
    const auto& data = product->productData;
    // Checked before anything changes, so a garment that isn't offered leaves the studio as it
    // was.
    if (!Offers().Find(data.personType, data.productsType)) return;
    selectedProduct = product;
    selectedColorMatIndex = colour;
    SpawnManken(data.productsType, data.personType);
    CurrenManken->SetColorMaterial(colour, data.personType, data.productsType);
    ShowModel(*CurrenManken->SelectedModel());
}

Engine::SceneObject& PaintScene::Spawn(const Engine::Template& prefab, Engine::SceneObject& point) {
    // Only one model stands in the room, so both kinds are removed and both references cleared;
    // the caller then sets the one it has made.
    if (CurrenManken) CurrenManken->Owner().Destroy();
    if (CurrentShoppingBag) CurrentShoppingBag->Owner().Destroy();
    CurrenManken = nullptr;
    CurrentShoppingBag = nullptr;
    auto& object = prefab.Make({}, Engine::NoRotation, &point);
    // Sets the model on the turntable's origin, whatever pose it was made with.
    object.SetLocalPosition(Vec3(0));
    object.SetLocalRotation(Engine::NoRotation);
    return object;
}

void PaintScene::SpawnManken(ProductsType productType, PersonType personType) {
    const auto& prefab = *(personType == PersonType::Man ? malePaintableMankenPrefab : femalePaintableMankenPrefab);
    CurrenManken = Spawn(prefab, *dressSpawnPoint).Get<PaintSceneManken>();
    CurrenManken->SetupManken(productType);
}

void PaintScene::SpawnWorker(PersonType person) {
    const bool isMan = person == PersonType::Man;
    SpawnManken(ProductsType::Tshirt, person);
    // The plain shirt goes on first. An earlier design is painted over it by Show, or replaces it
    // in PhotographUniform.
    CurrenManken->SetMaterial(*(isMan ? Offers().maleWorkerTshirtMaterial : Offers().femaleWorkerTshirtMaterial));
    CurrenManken->WearStaffTrousers();
    ShowModel(*CurrenManken->SelectedModel());
}

void PaintScene::StartNewShoppingBagDesign(const Data::ProductPaint::PaintableShoppingBagData& bag, int colour) {
    // Only the address is kept, until SaveDesign reads it, so the bag's data has to live that
    // long.
    selectedBag = &bag;
    selectedColorMatIndex = colour;
    SpawnShoppingBag(*bag.prefab);
    CurrentShoppingBag->SetMaterial(*Offers().shoppingBagColorMaterialList.at(static_cast<std::size_t>(colour)));
    ShowModel(*CurrentShoppingBag->paintableModelController);
    // Comes after ShowModel, which turns every new model to 0.
    hand->TurnTo(-20);  // from the front it would look flat
}

void PaintScene::SpawnShoppingBag(const Engine::Template& bag) {
    CurrentShoppingBag = Spawn(bag, *shoppingBagSpawnPoint).Get<PaintableShoppingBag>();
}

void PaintScene::ShowModel(PaintablePreviewModelController& newModel) {
    // Set first, because placing the photo camera reads the new model's mesh.
    model = newModel;
    hand->SetModel(&newModel);
    hand->TurnTo(0);
    UpdatePhotoCameraPosition();
}

void PaintScene::UpdatePhotoCameraPosition() {
    constexpr float Room = 1.1f;
    const float middleOfModel = model->Renderer().mesh->bounds.Centre().y;
    photoCamera->Owner().SetLocalPosition({0, middleOfModel, DistanceOf(*photoCamera, Room)});
}

float PaintScene::DistanceOf(const Engine::Camera& camera, float room) const {
    const auto size = model->Renderer().mesh->bounds.Size();
    // The larger of width and height, with its margin, must fit the picture's height; half the
    // depth is added because the front is nearer than the centre. A size of 0.8, room 1.1, slope
    // 0.25 and depth 0.2 give 0.44 / 0.25 + 0.1 = 1.86.
    return std::max(size.x, size.y) * room / 2 / SlopeOf(camera) + size.z / 2;
}

/// Moves the camera as near as the player wants it, with the model centred in the free part of the screen.
void PaintScene::UpdateVirtualCameraFov(float share) {
    constexpr float Room = 1.45f;
    const auto bounds = model->Renderer().mesh->bounds;
    // The distance at which the side farther from the turning axis still fits the free width. That
    // width is in screen heights, so half of it at distance d is width * slope * d.
    const float sides = std::max(-bounds.min.x, bounds.max.x) / SlopeOf(*virtualCamera) / width + bounds.Size().z / 2;
    const float zoom = hand->Zoom(), distance = std::max(DistanceOf(*virtualCamera, Room), sides) / zoom;
    // How far the hand's height can shift the view: a quarter of the model's height at zoom 1,
    // half of it from zoom 1.5 on, when the edges would otherwise be out of reach.
    const float reach = bounds.Size().y / 2 * std::min(1.0f, zoom - 0.5f);
    // A screen is 2 * slope * distance high at the model, which turns middle into metres: 0.25 at
    // slope 0.25 and distance 2 moves the camera by 0.25, to the negative side so that the model
    // appears to the right.
    const Vec3 wanted(-middle * 2 * SlopeOf(*virtualCamera) * distance, bounds.Centre().y + hand->Height() * reach,
                      -distance);
    auto& eye = virtualCamera->Owner();
    eye.SetLocalPosition(glm::mix(eye.LocalPosition(), wanted, share));
}

void PaintScene::Show(PaintedPicture& picture) {
    // The picture may be read later. The model is captured itself, so a late picture can't land on
    // a model that has since replaced it.
    picture.WhenRead([model = model](const PaintedPicture::Texture& read) {
        if (model && read) model->Canvas().StartFrom(*read);
    });
}

std::shared_ptr<const Engine::Texture> PaintScene::Picture() const {
    return isActive && model ? model->Canvas().Picture() : nullptr;
}

void PaintScene::LoadModelTexture(const Engine::Texture& picture) { hand->Load(picture); }

// --- buying -------------------------------------------------------------------------------------------------------

void PaintScene::BuyPaintTexture() {
    if (!isActive) return;
    // Saving needs the room still open: the photo is taken in it, and Picture returns nothing once
    // it is closed.
    SaveDesign();
    DisablePaintArea();
}

void PaintScene::SaveDesign() {
    const auto& painted = model->Renderer().OwnMaterial();
    switch (selectedPaintType) {
        case SelectedPaintType::ProductPaint: {
            // Without a screen, the cloth itself is the picture.
            const auto photo = Photograph(model->Renderer().Owner());
            Designs().SaveProductDesign(selectedSlotDataIndex, *selectedProduct, selectedColorMatIndex, painted,
                                        photo ? *photo : *Picture());
            break;
        }
        case SelectedPaintType::WorkerTshirtPaint:
            Designs().SaveWorkerDesign(selectedWorkerPaintPersonType, painted);
            break;
        case SelectedPaintType::ShoppingBagPaint:
            Designs().SaveShoppingBagDesign(*selectedBag, selectedColorMatIndex, painted);
            break;
    }
}

std::shared_ptr<const Engine::Texture> PaintScene::Photograph(const Engine::SceneObject& subject) {
    constexpr int Side = 512;
    std::vector<Engine::MeshRenderer*> others;
    // Whatever is the subject or lies below it stays visible.
    for (auto* renderer : parent->GetAllInChildren<Engine::MeshRenderer>())
        if (&renderer->Owner() != &subject && !renderer->Owner().IsBelow(subject)) others.push_back(renderer);
    for (auto* renderer : others) renderer->SetEnabled(false);
    const auto photo = Engine::Renderer::Photograph(*photoCamera, Side, Side, Engine::Lighting::Current());
    // Has to follow the photo, or the room would stay invisible to the player.
    for (auto* renderer : others) renderer->SetEnabled(true);
    return photo;
}

std::shared_ptr<const Engine::Texture> PaintScene::PhotographUniform(PersonType wearer) {
    constexpr float Room = 2;
    // While the player paints, the worker would replace his model, so there is no photo then.
    if (isActive) return nullptr;
    // Also brings the studio's light, which Photograph uses.
    ShowRoom(true);
    SpawnWorker(wearer);
    const auto uniform = Designs().GetWorkerMaterial(wearer);
    // Without a designed uniform that has a texture, the plain one from SpawnWorker stays.
    if (uniform && uniform->texture) model->Renderer().SetSharedMaterial(uniform);
    auto& camera = photoCamera->Owner();
    // The distance is measured by the shirt, but the whole mannequin is to be seen, hence room 2
    // instead of 1.1. The height set by ShowModel is kept.
    camera.SetLocalPosition({0, camera.LocalPosition().y, DistanceOf(*photoCamera, Room)});
    auto photo = Photograph(CurrenManken->Owner());
    ShowRoom(false);
    // The worker stays on the turntable until the next Spawn, but the hand lets go of it.
    hand->SetModel(nullptr);
    return photo;
}

}  // namespace Velmora::Game::ProductPaint
