/*
 * Lets the player take the garment that hangs on a hanger. Whether the hanger is full is read from
 * its child objects, while the description, the outline and the taking use the remembered product.
 * Adding and taking a garment both end in SetProduct, which brings the text, the interaction, the
 * collider and the room's carry button in line.
 */
#include "store/Game/FittingRoom/FittingRoomAsk.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Products/ProductPoses.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Game/Products/ProductsInteractable.h"
#include "store/Utility/ProductsLocalizationUtility.h"

namespace Velmora::Game {

void FittingRoomAsk::OnStart() {
    Interactable::OnStart();
    SetInteractionText({"VelmoraGeneralTable", "TakeTheDress"});
}

int FittingRoomAsk::ProductCount() const { return static_cast<int>(Owner().ChildCount()); }
bool FittingRoomAsk::HangarIsFull() const { return ProductCount() > 0; }

void FittingRoomAsk::UpdateReach() {
    if (auto* reach = Owner().Get<Engine::BoxCollider>()) reach->SetEnabled(HangarIsFull());
}

void FittingRoomAsk::OnAddedProduct(ProductsInfo& product) {
    // Must come before SetProduct, whose UpdateReach counts the hanger's children.
    product.MoveTo(ProductPlace::Hanger, &Owner());  // the player aims at the hanger instead
    // Faces a quarter turn away from the hanger, about the vertical axis.
    product.Owner().SetPose(Owner().Position(), Engine::FromEuler(Owner().Euler() + Engine::Vec3(0, 90, 0)));
    if (product.skinnedMeshRenderer) product.skinnedMeshRenderer->ChangeTo(ProductPoses::Hung, 0);
    product.ShowPacket(false);  // a product from a saved game's basket is packed
    SetProduct(&product);
}

void FittingRoomAsk::SetProduct(ProductsInfo* product) {
    currentProductsInfo = product;
    // Without a product the old description stays, but the interaction is switched off below.
    if (product) SetDescriptionText(Utility::ProductsLocalizationUtility::GetDressName(product->Product()));
    SetInteractionEnabled(product != nullptr);
    UpdateReach();
    // The room can't be packed, as that would destroy the clothes in it.
    auto* room = Owner().GetInParents<Placeable>();
    if (room) room->SetDisableCarryButtonOnPlaceableStart(*this, product != nullptr);
}

void FittingRoomAsk::OnHoverStart(Trekmont::ICharacter& character) {
    Interactable::OnHoverStart(character);
    // The next garment switches the interaction on again, through SetProduct.
    if (!HangarIsFull()) SetInteractionEnabled(false);
    else if (currentProductsInfo) currentProductsInfo->ShowOutline(true);
}

void FittingRoomAsk::OnHoverEnd(Trekmont::ICharacter& character) {
    Interactable::OnHoverEnd(character);
    if (currentProductsInfo) currentProductsInfo->ShowOutline(false);
}

void FittingRoomAsk::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    // The hanger is cleared only if the garment was really collected; otherwise it stays and can
    // be tried again. It must have left the hanger by then, or UpdateReach would still count it
    // and keep the collider on.
    if (currentProductsInfo && currentProductsInfo->productInteractable->CollectProduct(character)) SetProduct(nullptr);
}

}  // namespace Velmora::Game
