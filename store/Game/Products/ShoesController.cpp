/*
 * Moves a pair of shoes between its box and the points of a display slot. Placing runs as a timed
 * sequence that glides the box into the slot, opens the lid and puts the shoes out; loading puts
 * them there at once. Waking records where the shoes lie in the box, and ShoesMoveStartPos brings
 * them back there. Both ways handle left before right, so recorded places and slot points match by
 * index.
 */
#include "store/Game/Products/ShoesController.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/LidTweens.h"
#include "store/Game/Products/ProductsInfo.h"

namespace Velmora::Game {

using Engine::Ease;
using Engine::Seconds;
using Engine::Sequence;
using Engine::Tween;
using Engine::Vec3;

void ShoesController::OnWake() {
    productsInfo = Owner().GetInParents<ProductsInfo>();
    for (int i = 0; const auto& shoe : {leftShoes, rightShoes})
        start[i++] = {shoe.object->LocalPosition(), shoe.object->LocalEuler(), shoe.model->LocalScale()};
}

void ShoesController::ShoesMoveToShoesShelf(PlaceableInteractInfo& slot) { StartSequence(MoveOut(slot, false)); }

void ShoesController::ShoesMoveToShoesMannequin(PlaceableInteractInfo& slot) { StartSequence(MoveOut(slot, true)); }

void ShoesController::LoadShoesToShoesShelf(int productsIndex) {
    // Only the first product of a slot shows its shoes; those behind it stay boxed.
    if (productsIndex == 0) PutOut(*productsInfo->placeableInteractInfo, Way::None);
}

void ShoesController::LoadShoesToMannequin() { PutOut(*productsInfo->placeableInteractInfo, Way::None); }

// The slot is passed as a Ref, because it can disappear while the sequence waits.
Sequence ShoesController::MoveOut(Engine::Ref<PlaceableInteractInfo> slot, bool isMannequin) {
    co_await Seconds(0.01f);
    // Checked after each wait: the product may have been taken away meanwhile, and must not be
    // pulled back.
    if (!slot || !slot->Holds(*productsInfo)) co_return;
    auto& box = productsInfo->Owner();
    // Uses the product's tween id, so that a MoveTo stops the box on its way.
    Tween::MoveLocal(box, Vec3(0), 0.3f).SetEase(Ease::Linear).SetId(productsInfo->InstanceId());
    box.SetLocalEuler(Vec3(0));
    // With a second box in the slot the count is 2, and its shoes stay inside.
    if (slot->PlacedProductsCount() != 1) co_return;

    co_await Seconds(0.2f);
    if (!slot || !slot->Holds(*productsInfo)) co_return;
    StartSequence(OpeningCap());
    PutOut(*slot, isMannequin ? Way::Jump : Way::Straight);
    if (!isMannequin) co_return;

    // The jump takes 0.2 seconds, so the box vanishes only after the shoes have landed on the
    // mannequin.
    co_await Seconds(0.3f);
    if (slot && slot->Holds(*productsInfo)) productsInfo->ShowPacket(false);
}

void ShoesController::PutOut(PlaceableInteractInfo& slot, Way way) {
    constexpr float Duration = 0.2f;
    const auto& points = *slot.placePointList.at(0);
    if (points.Child(0).Get<ProductsInfo>()) return;  // there is only room for the box
    for (int i = 0; const auto& shoe : {leftShoes, rightShoes}) {
        const auto& point = points.Child(i++);
        auto& object = *shoe.object;
        object.SetActive(true);
        object.SetRotation(point.Rotation());
        // In the box the model may have another scale, which ShoesMoveStartPos restores.
        shoe.model->SetLocalScale(1);
        if (way == Way::None) {
            object.SetPosition(point.Position());
            continue;
        }
        auto move = way == Way::Jump ? Tween::Jump(object, point.Position(), 0.2f, 1, Duration)
                                     : Tween::Move(object, point.Position(), Duration);
        move.SetEase(Ease::Linear);
    }
}

void ShoesController::ShoesMoveStartPos() {
    for (int i = 0; const auto& shoe : {leftShoes, rightShoes}) {
        const auto& place = start[i++];
        auto& object = *shoe.object;
        // The tweens from PutOut have no id, so they are stopped through the object. Otherwise
        // they could still drag the shoe to the shelf.
        Tween::KillAll(object);
        Tween::MoveLocal(object, place.position, 0.1f).SetEase(Ease::Linear);
        object.SetLocalEuler(place.euler);
        shoe.model->SetLocalScale(place.scale);
        // Hidden at once, while the tween still brings it back; PutOut activates it again.
        object.SetActive(false);
    }
}

Sequence ShoesController::OpeningCap() const {
    constexpr LidTweens::Swing Lid{.open = {-145, 0, 0}, .shut = {0, 0, 0}, .duration = 0.2f, .untilShutting = 0.2f};
    return LidTweens::OpenAndShut(capPivot, Lid);
}

}  // namespace Velmora::Game
